/*
 * Writes one text in two languages and checks that differing placeholders are told with the right
 * line.
 */
namespace ContentBuilder.Tests;

public sealed class TextCheckTest
{
    /// <summary>
    /// Order and repetition do not count: the last case has {0} twice in English and turns the two
    /// around in Chinese, and passes.
    /// </summary>
    [Theory]
    [InlineData("{0} more moves | 再加步", "English has {0}, but Chinese nothing to fill in")]
    [InlineData("{0} of {1} | {0}之{2}", "English has {0} {1}, but Chinese {0} {2}")]
    [InlineData("You lose <color=#fff>{0}</color> | 失去{0}", "<color=#fff> {0}")]
    [InlineData("{0} {1}, {0} | {1}有{0}", null)]
    public void BothLanguagesHaveRoomForTheSameValues(string texts, string? told)
    {
        var folder = Directory.CreateTempSubdirectory("texts").FullName;
        File.WriteAllText(Path.Combine(folder, "a.txt"), $"# {{0}} | says | {{1}}\n\nkey | {texts}\n");
        var mistake = Record.Exception(() => TextCheck.Check(folder));
        Directory.Delete(folder, recursive: true);

        if (told is null) Assert.Null(mistake);
        else Assert.Contains(told, Assert.IsType<ContentException>(mistake).Message);
        Assert.Equal(told is null ? null : 3, (mistake as ContentException)?.Line);
    }
}
