/*
 * Leaves a level by starting the game anew with the clock moved on, then wins the resumed level
 * and checks lives and the welcome at home. Leave, ComeBack and Win are called in that order:
 * Leave brings the player onto a board, ComeBack restarts without naming a scene and expects that
 * board again, and Win ends it.
 */
namespace Game.Tests;

/// <summary>Whoever closed the game in a level goes on with it later, as if they had stayed.</summary>
public sealed class ResumedLevelTests : GameTest
{
    private const int Level = 12;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheWinGivesBackTheLifeThatTheLevelTook(bool isFree)
    {
        Progress.SelectLevel.Value = Level;
        Lives.Life.Value = 3;
        if (isFree) RewardDataManager.Instance.SaveGetRewardData(new RewardCellData(RewardType.Life, 10, isTime: true), isRefresh: true);
        Leave();
        // Entering costs one of the three lives, unless free lives are running.
        Assert.Equal(isFree ? 3 : 2, Lives.Life.Value);
        ComeBack(TimeSpan.FromMinutes(12));
        // The free lives have run out after 12 minutes away. The win must remember how the level
        // was entered: it returns the life that was paid, 2 to 3, but adds none to the 3 of a free
        // start.
        Assert.False(Lives.IsLifeUnlimited);
        Win();
        Assert.Equal(3, Lives.Life.Value);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(4, true)]
    public void WhoWasAwayForLongIsWelcomedBackAtHome(int days, bool isWelcomed)
    {
        Progress.SelectLevel.Value = Level;
        Leave();
        ComeBack(TimeSpan.FromDays(days));
        Win();
        Robot.AwaitHome();
        Assert.Equal(isWelcomed, RoleEventManager.CurrEvent?.Kind == RoleEventType.Return);

        // Once is enough.
        RoleEventManager.DelRoleEvent(RoleEventManager.CurrEvent?.ID ?? 0);
        LevelEntry.Start([]);
        Robot.AwaitBoard();
        Win();
        Robot.AwaitHome();
        // Also holds when there is no event at all, because the kind is then null.
        Assert.NotEqual(RoleEventType.Return, RoleEventManager.CurrEvent?.Kind);
    }

    private void Leave()
    {
        Start(ApplicationManager.HomeScene);
        Robot.AwaitHome();
        LevelEntry.Start([]);
        Robot.AwaitBoard();
    }

    private void ComeBack(TimeSpan later)
    {
        Start(outside: new Outside { Travelled = later });
        Robot.AwaitBoard();
    }

    private void Win()
    {
        // Wins at once through the debug call, so the result doesn't depend on the pieces of the
        // board.
        GameGoalManager.Instance.DebugWin();
        Robot.RunUntil(static () => UIManager.GetUI<GameWinWindow>() is not null, "the win", 60);
        Robot.Run(1.5f);
        Robot.Tap("btnContinue");
        Robot.Run(1);
    }
}
