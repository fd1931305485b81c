/*
 * Checks that spaced-out capitals and Chinese text are found, while a harmless place name that
 * merely contains a rude word passes.
 */
namespace LocalServer.Tests;

public sealed class BlockedWordsTests
{
    [Theory]
    [InlineData("what a B I T C H", true)]
    [InlineData("你妈死了", true)]
    [InlineData("Penistone is nice", false)]
    public void TheServerKnowsTheWordsOfTheGame(string text, bool isBlocked) => Assert.Equal(isBlocked, BlockedWords.Finds(text));
}
