/*
 * Takes a clew from RewardManager at a place, shows a number on it and checks that the same
 * object, hidden after its time, is handed out again.
 */
namespace Game.Tests;

/// <summary>A number pops up beside its place and falls back into it.</summary>
public sealed class TaskAddCountClewTests : GameTest
{
    [Fact]
    public void ItStaysForAMomentAndIsReadyForItsNextUse()
    {
        Start(ApplicationManager.HomeScene);
        var place = new Vector2(1, 2);
        var clew = Take();
        clew.InitData(7);
        Robot.Run(0.5f);
        Assert.Equal("7", clew.TxtCoun.Value);
        // From (1, 2) it has to rest at (0.5, 2.2), give or take rounding.
        Assert.InRange(Vector2.Distance(place + new Vector2(-0.5f, 0.2f), clew.Object.Position), 0, 0.001f);
        Robot.Run(0.8f);
        Assert.False(clew.Object.IsActive);
        Assert.Same(clew, Take());

        TaskAddCountClew Take() => RewardManager.Instance!.Take<TaskAddCountClew>("HomeUI/Task/TaskAddCountClew", place);
    }
}
