/*
 * Makes one match on a fixed board, just below and just at level 24, and checks the task's count
 * and the label that flies up for it.
 */
namespace Game.Tests;

/// <summary>What a level collects for the player's task, and how it is seen.</summary>
public sealed class TaskCollectTests : BoardTest
{
    private static readonly LevelText Four = new("""
        A B C D B
        B D A C D
        C A B A A
        """);

    [Theory]
    [InlineData(23, 0)]
    [InlineData(24, 4)]
    public void AMatchOfHeartsCountsAndRisesFromTheBoard(int level, int collected)
    {
        Progress.SelectLevel.Value = level;
        Lay(Four, number: level);
        // The swap turns the bottom row into C A A A A, a match of four, hence the count of 4 and
        // "+4".
        Swipe(1, 2, SwapType.TopToBottom);
        Robot.Run(0.5f);
        Assert.Equal(collected, GameTaskManager.Instance.CollectCount);
        var label = GameUI.Instance.FxParent.GetInChildren<TaskFlyObj>()?.TxtCount.Value;
        Assert.Equal(collected == 0 ? null : $"+{collected}", label);
        Robot.Run(1);
        Assert.Empty(GameUI.Instance.FxParent.Children);
    }
}
