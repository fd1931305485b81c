/*
 * Checks what LevelResult changes when a level ends: progress, coins, stars, lives, streaks,
 * statistics and difficulty. Most tests skip the board and use the helpers Win and Lose, which
 * call Begin and then report the end. Begin opens a level for exactly one result, and later
 * reports are ignored until it is called again. CheckLastState counts a level that was begun but
 * never ended as lost.
 */
namespace Game.Tests;

/// <summary>What the end of a level changes for the player.</summary>
public sealed class LevelResultTests : GameTest
{
    [Fact]
    public void AStageKeepsTheBoardThatWasDrawnForIt()
    {
        Progress.SelectLevel.Value = Progress.MaxLevel + 1;
        var board = LevelDataManage.GetBoardLevel();
        Assert.InRange(board, 2, Progress.MaxLevel);
        // The board is drawn at the first call, so a second call shows whether it was kept and not
        // drawn again.
        Assert.Equal(board, LevelDataManage.GetBoardLevel());
    }

    [Theory]
    [InlineData(0, 1, 1)]
    [InlineData(1, 1, 2)]
    public void StagesFollowTheLastLevel(int pastLast, int pastLastAfter, int stageAfter)
    {
        Progress.SelectLevel.Value = Progress.MaxLevel + pastLast;
        Progress.StageDataLevel.Value = 17;
        Win(coins: 100, stars: 3, pieces: 7);
        // From the last level the player moves one past it and reaches stage 1. From there the
        // level number stays and the stage rises to 2. In both cases the drawn board 17 is cleared
        // to 0, so that the next stage gets its own.
        Assert.Equal((pastLastAfter, stageAfter, 0), (Progress.SelectLevel.Value - Progress.MaxLevel, Progress.SelectStageLevel.Value, Progress.StageDataLevel.Value));
        Assert.Equal((100, 7, 3), (Wallet.Coin.Value, TasksManager.TaskWinCollect.Value, Wallet.Star.Value));
    }

    [Fact]
    public void TheLifeComesBackUnlessLivesAreFree()
    {
        // Takes one of five lives, as starting a level would. While lives are free the win leaves
        // the 4 alone, and afterwards it restores the fifth.
        Lives.ReduceLife(notify: false);
        Lives.IsLifeUnlimited = true;
        Win();
        Assert.Equal(4, Lives.Life.Value);
        Lives.IsLifeUnlimited = false;
        Win();
        Assert.Equal(5, Lives.Life.Value);
    }

    [Fact]
    public void AGameOfAnEventOnlyGivesCoins()
    {
        Progress.SelectLevel.Value = 40;
        Streaks.ComboWin.Value = 2;
        Lives.ReduceLife(notify: false);
        Progress.BeginMapEvent(3, level: 0);
        Win(coins: 20, stars: 3, pieces: 1);
        LevelResult.CheckLastState();
        // Only the 20 coins arrive. The level, the lost life, the stars and the streak of 2 stay
        // as they were, and looking at the last state adds no failure.
        Assert.Equal((20, 40, 4, 0, 2), (Wallet.Coin.Value, Progress.SelectLevel.Value, Lives.Life.Value, Wallet.Star.Value, Streaks.GetWinningStreakNum()));
    }

    /// <summary>A window may open twice, and the home screen looks again at what was left.</summary>
    [Fact]
    public void EachLevelEndsOnce()
    {
        var heard = "";
        // The listener reads the level while it is told of the win and still sees 1, so listeners
        // run before progress moves on to 2.
        LevelResult.Won.Add(win => heard += $"won {win.Title}, is {Progress.SelectLevel.Value}; ");
        LevelResult.Lost.Add(movesLeft => heard += $"lost with {movesLeft?.ToString() ?? "?"}; ");
        Win();
        // The level has already been won, so this pays none of its 5 coins, and the failure after
        // it is not counted either.
        LevelResult.Win(new LevelWin(5, 5));
        LevelResult.Fail(3);
        Lose(3);
        LevelResult.Fail(3);
        LevelResult.CheckLastState();
        LevelResult.Begin();
        // Finds a level begun without an end and counts it as lost with an unknown number of
        // moves, shown as "?". The second look finds nothing open.
        LevelResult.CheckLastState();
        LevelResult.CheckLastState();
        Assert.Equal("won Level 1, is 1; lost with 3; lost with ?; ", heard);
        Assert.Equal((2, 0, 1, 2), (Progress.SelectLevel.Value, Wallet.Coin.Value, LevelStatistics.TotalLevelWin.Value, LevelStatistics.TotalLevelFail.Value));
    }

    [Fact]
    public void AFirstTryIsOneWithoutAFailureBefore()
    {
        Progress.SelectLevel.Value = 5;
        Lose(movesLeft: 0);
        Win();
        // Level 5 was lost once before, so its win is no first try, though it starts a streak. The
        // next win belongs to a level without a failure and counts.
        Assert.Equal((0, 1, 1), (LevelStatistics.FirstTryWins.Value, LevelStatistics.TotalLevelFail.Value, Streaks.LongestWinStreaks.Value));
        Win();
        Assert.Equal((1, 2, 2), (LevelStatistics.FirstTryWins.Value, LevelStatistics.TotalLevelWin.Value, Streaks.LongestWinStreaks.Value));
    }

    /// <summary>Versions before this one noted the win, and paid it after its celebration.</summary>
    [Fact]
    public void AnOldWinThatWasNotPaidIsPaidAtTheNextStart()
    {
        Progress.SelectLevel.Value = 4;
        LevelResult.State.Value = GameState.Win;
        // The first start pays the noted win and moves on to level 5. The second shows that it is
        // paid only once.
        for (var start = 0; start < 2; start++)
        {
            Start(ApplicationManager.HomeScene);
            Robot.Run(1);
        }
        Assert.Equal((5, 20, 10, 1, 0), (Progress.SelectLevel.Value, Wallet.Coin.Value, Wallet.Star.Value, LevelStatistics.TotalLevelWin.Value, LevelStatistics.TotalLevelFail.Value));
    }

    [Fact]
    public void StreaksBeginWithTheirLevelAndEndAtFive()
    {
        Progress.SelectLevel.Value = 30;
        Win();
        // Winning level 30 does not count yet. The streak begins with level 31 and stays at five
        // although seven wins follow.
        Assert.Equal((31, 0), (Progress.SelectLevel.Value, Streaks.GetWinningStreakNum()));
        for (var wins = 0; wins < 7; wins++) Win();
        Assert.Equal(5, Streaks.GetWinningStreakNum());
        Lose(movesLeft: 20);
        Assert.Equal(0, Streaks.GetWinningStreakNum());
    }

    [Theory]
    [InlineData(40, 9, 10, 0.2f)]
    [InlineData(120, 0, 1, 10 / 11f)]
    public void FailuresMakeItEasier(int level, int fails, int failsAfter, float factor)
    {
        Progress.SelectLevel.Value = level;
        RecordManager.SaveRecord("DynamicDifficultyData", "FialCount", fails);
        // A loss with ten moves left does not count as a failure, while nine left does.
        Lose(movesLeft: 10);
        Assert.Equal(fails, Difficulty.FailCount.Value);
        Lose(movesLeft: 9);
        Assert.Equal(failsAfter, Difficulty.FailCount.Value);
        Assert.Equal(factor, Difficulty.DynamicDifficulty.Value, 5);
        Win();
        Win();
        // Two wins in a row bring the factor back to 1, whatever it had come to.
        Assert.Equal(1, Difficulty.DynamicDifficulty.Value);
    }

    [Fact]
    public void WholeDaysAwayMakeItEasier()
    {
        Difficulty.DynamicDifficultyGameEnter();
        Assert.Equal(0, Difficulty.FailCount.Value);
        var countDowns = CountDownTimerManager.Instance;
        // Puts the last visit 216000 seconds back, which is two and a half days. The count rises
        // from 0 to 4, and entering a second time adds nothing.
        countDowns.SaveStartTime("DynamicDifficultyTime", TimeServices.Instance.GetTimeStampSeconds() - (int)(2.5 * 86400));
        countDowns.ClearAllCountDown();
        Difficulty.DynamicDifficultyGameEnter();
        Difficulty.DynamicDifficultyGameEnter();
        Assert.Equal(4, Difficulty.FailCount.Value);
    }

    private static void Win(int coins = 0, int stars = 0, int pieces = 0)
    {
        // Without this the result would be ignored whenever an earlier level has already ended.
        LevelResult.Begin();
        LevelResult.Win(new LevelWin(coins, stars, pieces));
    }

    private static void Lose(int movesLeft)
    {
        LevelResult.Begin();
        LevelResult.Fail(movesLeft);
    }
}
