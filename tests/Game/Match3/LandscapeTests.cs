/*
 * Checks that the table of chapters gives levels 1 to 850 a new country every twenty levels, and
 * that the game scene shows the one that belongs to its board. Past the last level the country
 * follows from the board drawn for the stage, not from the number of the stage.
 */
namespace Game.Tests;

/// <summary>The country behind the board.</summary>
public class LandscapeTests : GameTest
{
    [Fact]
    public void EveryTwentyLevelsLieInACountryOfTheirOwn()
    {
        var chapters = ChaptersRow.Rows.Where(static chapter => chapter.Level <= 850).ToList();
        // The starts run 1, 21, 41 and so on up to 1 + 42 * 20 = 841, the chapter that also holds
        // level 850.
        Assert.Equal(Enumerable.Range(0, 43).Select(static chapter => 1 + chapter * 20), chapters.Select(static chapter => chapter.Level));
        Assert.Distinct(chapters.Select(static chapter => (chapter.Land, chapter.Sky)));
        Assert.Equal([1, 1, 21, 841], ((int[])[1, 20, 21, 850]).Select(static level => ChaptersRow.Of(level).Level));

        // All that they are put together from can be made.
        foreach (var part in chapters.SelectMany(static chapter => (string[])[chapter.LandPath, chapter.SkyPath, .. chapter.SightPaths, chapter.WindPath]).Where(static path => path != "").Distinct())
            Assert.NotNull(Templates.Create(part)!.Get<CountryPart>());
    }

    [Fact]
    public void AStageLiesWhereItsBoardComesFromAndAFightInTheDark()
    {
        Progress.SelectLevel.Value = Progress.MaxLevel + 1;
        Assert.Equal(["Tulips", "Day"], Countries(board: 42));
        Assert.Equal(["Valley"], Countries(board: 2));

        Progress.SelectLevel.Value = 26;
        Assert.Empty(Countries(board: 0));
        Assert.True(LevelScene.Instance!.Night.IsActive);
    }

    private string[] Countries(int board)
    {
        Progress.StageDataLevel.Value = board;
        Start(ApplicationManager.GameScene);
        Robot.Run(0.5f);
        // Names come back in the order of this array, not in that of the scene, so expected lists
        // must keep to it.
        return [.. ((string[])["Valley", "Tulips", "Day"]).Where(name => Robot.Find(name) is not null)];
    }
}
