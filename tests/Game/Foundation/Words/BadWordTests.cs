/*
 * Tests the word filter from both sides: insults must be found however they are disguised, and
 * harmless texts must pass although they contain the same letters. Two tests reuse those theories
 * as plain methods, on combinations built in code and on the game's own texts. The rest check how
 * a word list is read, how matches are named and masked, and which characters are cleaned from
 * typed text.
 */
using System.Globalization;

namespace Game.Tests;

public sealed class BadWordTests : GameTest
{
    /// <summary>
    /// The rows cover the ways to disguise a word: capitals, separators, full-width letters,
    /// accents, invisible characters, repeated letters, digits or signs in place of letters, and
    /// words glued together with capitals marking the joints.
    /// </summary>
    [Theory]
    [InlineData("fuck you")]
    [InlineData("FUCK")]
    [InlineData("what a Bitch!")]
    [InlineData("you cunt")]
    [InlineData("Cunt")]
    [InlineData("you idiot, learn to play")]
    [InlineData("go and kill yourself")]
    [InlineData("Nigger")]
    [InlineData("xX_cunt_Xx")]
    [InlineData("F U C K")]
    [InlineData("f.u.c.k")]
    [InlineData("sh*t")]
    [InlineData("ＦＵＣＫ")]
    [InlineData("fück")]
    [InlineData("fu\u200bck")]
    [InlineData("s\u3164lut")]
    [InlineData("motherfuckers")]
    [InlineData("fuuuuck")]
    [InlineData("n1gg3r")]
    [InlineData("a$$hole")]
    [InlineData("nig gers")]
    [InlineData("xXAssHoleXx")]
    [InlineData("xxNiGgErxx")]
    [InlineData("WetBack")]
    [InlineData("TheRapist")]
    [InlineData("STFU2")]
    [InlineData("scunthorpecunt")]
    [InlineData("你这个傻逼")]
    [InlineData("傻 逼")]
    [InlineData("操你妈")]
    [InlineData("滚，贱人")]
    [InlineData("真是王八蛋")]
    public void InsultsAreBlocked(string text) => Assert.True(BadWordManagerZH.Instance.ContainsFilterWord(text));

    /// <summary>
    /// Null and empty texts pass. The others hold blocked letters inside a longer word or across
    /// the border of two words, so loosening the filter to catch more disguises is likely to break
    /// a row here.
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
    [InlineData("Who're you? Push it, the cap is hit!")]
    [InlineData("Mother feeds the hens; each *star* counts ***")]
    [InlineData("let's hit 100, it’s hit or miss, a 90s hit, a 5hit combo")]
    [InlineData("the pen is full, put it in pen 15 and dry its wet back")]
    [InlineData("ThePenIsMightier, RabbitChasers, GreatestBossHits, ThoseWhoRemain, UltraPistols")]
    [InlineData("Cassandra99, Josh17, Fish1Team, Harshit, Yamashita, smashit, nightwatch, restful")]
    [InlineData("妈妈逼我学习，服装逼真")]
    [InlineData("他很傻，逼我走")]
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

    [Fact]
    public void OtherLettersAndDigitsAroundAWordDoNotHideIt()
    {
        string[] words = ["nigger", "Faggot", "KIKE", "cunt", "Slut", "whore", "bitch", "twat", "shit", "asshole", "HeilHitler", "killyourself"];
        string[] around = ["", "x", "Xx", "88", "big", "Team"];
        // Tries 12 words with 6 beginnings and 6 endings, 432 texts in all.
        Assert.All(words.SelectMany(word => around.SelectMany(before => around.Select(after => before + word + after))), InsultsAreBlocked);
    }

    /// <summary>Also as the name of a team, which in English has no blanks.</summary>
    [Fact]
    public void WhatTheGameItselfSaysPasses()
    {
        // Climbs from the test's output folder to the one that holds the solution file. If no
        // folder has it, the parent ends up null and Path.Combine throws.
        var root = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(root, "Velbrook.slnx"))) root = Path.GetDirectoryName(root)!;
        (string Folder, string Files)[] sources = [("content/texts", "*.txt"), ("content/tables", "*Names.txt"), ("src/LocalServer/Data", "*.json")];
        string[] lines = [.. sources.SelectMany(source => Directory.GetFiles(Path.Combine(root, source.Folder), source.Files)).SelectMany(File.ReadLines)];
        // Without a lower limit, an empty set of files would let the test pass with nothing
        // checked.
        Assert.InRange(lines.Length, 1000, int.MaxValue);
        // Each line is checked as written and again in title case without blanks, where new words
        // could arise at the joints: "red barn" becomes "RedBarn".
        Assert.All(lines.Concat(lines.Select(static line => CultureInfo.InvariantCulture.TextInfo.ToTitleCase(line).Replace(" ", ""))), InnocentTextsPass);
    }

    [Fact]
    public void HeadingsOfAListAreNoWords()
    {
        // Numbered lines, a line ending in a colon and the title are headings. The last line
        // separates words by three kinds of comma, has an empty entry that is dropped, and ends in
        // a comment, so "e" is no word.
        var filter = WordFilter.Read("1、分类\r（三）其它\r\n 脏话： \n敏感词库\n\na，b,,c、d // e");
        // The text holds the letters backwards, yet they come back in the order of the list.
        Assert.Equal(["a", "b", "c", "d"], filter.FindWords("1分类（三）其它脏话：敏感词库 edcba"));
    }

    /// <summary>
    /// Matches do not overlap, so "aaa" becomes "**a". In "abc" the word "bc" is masked first
    /// because it is listed first, though "ab" is still named as matched. Dots inside a word are
    /// masked with it, while a blank keeps "a b" from matching, and the empty word after the comma
    /// is ignored.
    /// </summary>
    [Theory]
    [InlineData("xaby", "ab", "ab", "x**y")]
    [InlineData("a b", "ab,", "", "a b")]
    [InlineData("aaa", "aa", "aa", "**a")]
    [InlineData("abc, BC", "zz,bc,ab", "bc,ab", "a**, **")]
    [InlineData("you c.a.d!", "cad", "cad", "you *****!")]
    public void WordsAreNamedAndMaskedInTheOrderOfTheirList(string text, string list, string matched, string masked)
    {
        var words = list.Split(',');
        Assert.Equal(matched != "", BadWordManagerZH.ContainsFilterWord(text, words));
        Assert.Equal((matched, masked), (string.Join(',', BadWordManagerZH.GetMatchedWords(text, words)), BadWordManagerZH.ReplaceFilterWords(text, words, '*')));
    }

    /// <summary>
    /// Blanks around a removed emoji stay, hence the two in the first row. The sun sign is kept
    /// while the scissors go, and private-use or invisible characters are removed as well.
    /// </summary>
    [Theory]
    [InlineData("Hi 😀 there ✂", "Hi  there ")]
    [InlineData("农场 Farm 42 ☀", "农场 Farm 42 ☀")]
    [InlineData("a\uE000b\uFFFFc", "abc")]
    [InlineData("\u200b\u3164\u2800\u202e", "")]
    public void EmojiAreCleanedAway(string typed, string clean) => Assert.Equal(clean, GameEntry.FilterEmoji(typed));
}
