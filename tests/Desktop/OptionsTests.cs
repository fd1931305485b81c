/*
 * Checks how the command line is read: the values of good options, the message for each mistake,
 * and the refusal of places that cannot be written. Parse judges the words themselves, while the
 * places are tested by CheckPlaces.
 */
namespace Desktop.Tests;

public class OptionsTests
{
    [Fact]
    public void ReadsEveryOption()
    {
        // The level is given along with a developer folder, which it needs. The clock is missing
        // because it cannot go together with a server. Relative paths are expected to come back as
        // full ones.
        var options = Options.Parse(["--data", "progress", "--memory", "--run-for", "2.5", "--picture", "last.png", "--timing", "--developer", "tables", "--server", "server.json", "--level", "45"]);

        Assert.Equal(Path.GetFullPath("progress"), options.DataFolder);
        Assert.Equal(Path.GetFullPath("last.png"), options.Picture);
        Assert.Equal(Path.GetFullPath("tables"), options.DeveloperFolder);
        Assert.Equal(Path.GetFullPath("server.json"), options.ServerFile);
        Assert.Equal((2.5, 45), (options.RunFor, options.Level));
        Assert.True(options.InMemory && options.Timing && !options.Help);
    }

    [Fact]
    public void KeepsProgressInThePlayersOwnFolderUnlessToldOtherwise() =>
        Assert.True(Path.IsPathFullyQualified(Options.Parse([]).DataFolder));

    /// <summary>
    /// Each line is split at its spaces. A following option is not taken as the value of --data,
    /// but -1 is taken as that of --run-for and refused for its size.
    /// </summary>
    [Theory]
    [InlineData("--dta", "unknown option --dta")]
    [InlineData("extra", "unknown option extra")]
    [InlineData("--data", "--data needs a value")]
    [InlineData("--data --memory", "--data needs a value")]
    [InlineData("--level 45", "need --developer")]
    [InlineData("--clock 2027-03-06", "need --developer")]
    [InlineData("--developer tables --clock 2027-03-06 --server server.json", "--clock cannot")]
    [InlineData("--level low", "not low")]
    [InlineData("--clock late", "not late")]
    [InlineData("--run-for soon", "not soon")]
    [InlineData("--run-for -1", "not -1")]
    [InlineData("--run-for 0", "not 0")]
    public void SaysWhatIsWrong(string line, string message)
    {
        var fault = Assert.Throws<OptionException>(() => Options.Parse(line.Split(' ')));
        Assert.Contains(message, fault.Message);
    }

    [Fact]
    public void RefusesPlacesThatCannotBeWritten()
    {
        // A real file is made, since nothing can be created beneath a file, whatever rights the
        // user has. In the second case the data folder is a usable one, which leaves the picture
        // as the reason.
        var file = Path.GetTempFileName();
        try
        {
            Assert.Throws<OptionException>(() => Options.Parse(["--data", Path.Combine(file, "data")]).CheckPlaces());
            Assert.Throws<OptionException>(() =>
                Options.Parse(["--data", Path.GetTempPath(), "--picture", Path.Combine(file, "last.png")]).CheckPlaces());
        }
        finally
        {
            File.Delete(file);
        }
    }
}
