/*
 * Checks two windows that the home page opens unasked, the task's explanation and the offer of
 * another version, and when they stay away.
 */
using System.Text.Json.Nodes;

namespace Game.Tests;

/// <summary>What the home page tells by itself.</summary>
public sealed class NewsTests : GameTest
{
    [Fact]
    public void TheCollectionTaskIsExplainedOnceAndLeadsToALevel()
    {
        Progress.SelectLevel.Value = TasksManager.TaskOpenLevel;
        Start("Home");
        Robot.RunUntil(() => Robot.Sees("TaskCollectWindow"), "the task");
        Robot.Run(1);
        Robot.Tap("btnPlay");
        Robot.Run(1);
        Assert.True(Robot.Sees("GameStartWindow"));
        // The second start keeps the saved data, so the window must remember that it was shown.
        Start("Home");
        Robot.Run(4);
        Assert.False(Robot.Sees("TaskCollectWindow"));
    }

    /// <summary>
    /// Any difference counts, lower or higher: 0.9 is offered as well as 9.0. A developer's folder
    /// silences the offer.
    /// </summary>
    [Theory]
    [InlineData(ApplicationManager.Version, "", false)]
    [InlineData("0.9", "", true)]
    [InlineData("9.0", "", true)]
    [InlineData("9.0", "here", false)]
    public void AnotherVersionIsOfferedToPlayers(string version, string developerFolder, bool isOffered)
    {
        Start("Home", new DeveloperOutside(developerFolder));
        GameUpdateWindow.CheckVersion(new JsonObject { ["versionDesktop"] = version, ["updateDesktop"] = "https://velbrook.example/new" });
        Robot.Run(2);
        Assert.Equal(isOffered, Robot.Sees("GameUpdateWindow"));
    }
}
