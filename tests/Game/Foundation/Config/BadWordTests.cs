/*
 * Holds the word filter to both of its duties, blocking insults in English and Chinese and letting
 * harmless texts through, and checks the removal of emoji from typed text. The harmless texts are
 * chosen to hold insults inside longer words, so plain substring search would fail them.
 */
namespace Game.Tests;

public sealed class BadWordTests : GameTest
{
    [Theory]
    [InlineData("fuck you")]
    [InlineData("FUCK")]
    [InlineData("what a Bitch!")]
    [InlineData("you cunt")]
    [InlineData("Cunt")]
    [InlineData("you idiot, learn to play")]
    [InlineData("go and kill yourself")]
    [InlineData("你这个傻逼")]
    [InlineData("操你妈")]
    [InlineData("滚，贱人")]
    [InlineData("真是王八蛋")]
    public void InsultsAreBlocked(string text) => Assert.True(BadWordManagerZH.Instance.ContainsFilterWord(text));

    /// <summary>
    /// Chinese has no blanks between words, so an insult can arise across a border: 小鸡 and 巴掌 do it
    /// in the first Chinese line. Null and empty text count as harmless.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("Greetings from Scunthorpe, Penistone and Lightwater")]
    [InlineData("Charles Dickens, Alfred Hitchcock and Dr. Matsushita")]
    [InlineData("Mr. Slutsky asked Dick Van Dyke for a cocktail")]
    [InlineData("A classic assessment of grapes and saltwater by the therapist")]
    [InlineData("They snigger at the oxymoron; don't be niggardly with the fire retardant")]
    [InlineData("The cockerel and the pussycat scrape your basement, assassins!")]
    [InlineData("Shiitake and peacocks, document the Ashkenazi spices")]
    [InlineData("I hate this stupid level, damn")]
    [InlineData("牲畜生病了，要给小鸡巴掌大的一块饼")]
    [InlineData("今天给妈妈做爱心早餐")]
    [InlineData("你他妈妈做的饼很好吃")]
    [InlineData("生日你妈妈来吗")]
    [InlineData("大脑残留的记忆，废物利用，垃圾桶")]
    [InlineData("田野种花，翻滚蛋糕，预约炮弹")]
    [InlineData("角色情感丰富，男性交友，路口交通")]
    [InlineData("我想去死海旅游，买一支那样的笔")]
    [InlineData("人工弱智能，杂种玉米")]
    public void InnocentTextsPass(string? text) => Assert.False(BadWordManagerZH.Instance.ContainsFilterWord(text));

    [Theory]
    [InlineData("Hi 😀 there ✂", "Hi  there ")]
    [InlineData("农场 Farm 42 ☀", "农场 Farm 42 ☀")]
    [InlineData("a\uE000b\uFFFFc", "abc")]
    public void EmojiAreCleanedAway(string typed, string clean) => Assert.Equal(clean, GameEntry.FilterEmoji(typed));
}
