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
        Assert.Equal(board, LevelDataManage.GetBoardLevel());
    }

    [Theory]
    [InlineData(0, 1, 1)]
    [InlineData(1, 1, 2)]
    public void StagesFollowTheLastLevel(int pastLast, int pastLastAfter, int stageAfter)
    {
        Progress.SelectLevel.Value = Progress.MaxLevel + pastLast;
        Progress.StageDataLevel.Value = 17;
        LevelResult.GameWin(100, 7, 3);
        Assert.Equal((pastLastAfter, stageAfter, 0), (Progress.SelectLevel.Value - Progress.MaxLevel, Progress.SelectStageLevel.Value, Progress.StageDataLevel.Value));
        Assert.Equal((100, 7, 3), (Wallet.Coin.Value, TasksManager.TaskWinCollect.Value, Wallet.Star.Value));
    }

    [Fact]
    public void TheLifeComesBackUnlessLivesAreFree()
    {
        Lives.ReduceLife(notify: false);
        Lives.IsLifeUnlimited = true;
        LevelResult.GameWin(0, 0, 0);
        Assert.Equal(4, Lives.Life.Value);
        Lives.IsLifeUnlimited = false;
        LevelResult.GameWin(0, 0, 0);
        Assert.Equal(5, Lives.Life.Value);
    }

    [Fact]
    public void AGameOfAnEventOnlyGivesCoins()
    {
        Progress.SelectLevel.Value = 40;
        Streaks.ComboWin.Value = 2;
        Lives.ReduceLife(notify: false);
        Progress.MapEventGameID = 3;
        LevelResult.GameWin(20, 1, 3);
        Streaks.AddWinningStreakNum();
        Streaks.CleanWinningStreakNum();
        Assert.Equal((20, 40, 4, 0, 2), (Wallet.Coin.Value, Progress.SelectLevel.Value, Lives.Life.Value, Wallet.Star.Value, Streaks.GetWinningStreakNum()));
    }

    [Fact]
    public void AFirstTryIsOneWithoutAFailureBefore()
    {
        Progress.SelectLevel.Value = 5;
        LevelResult.BookFail(movesLeft: 0);
        LevelResult.BookWin(10, 0, 1);
        Assert.Equal((0, 1, 1), (LevelResult.FirstTryWins.Value, LevelResult.TotalLevelFail.Value, Streaks.LongestWinStreaks.Value));
        LevelResult.BookWin(10, 0, 1);
        Assert.Equal((1, 2, 2), (LevelResult.FirstTryWins.Value, LevelResult.TotalLevelWin.Value, Streaks.LongestWinStreaks.Value));
    }

    [Fact]
    public void ALevelLeftInItsMiddleCountsOnce()
    {
        Progress.SelectLevel.Value = 31;
        Streaks.AddWinningStreakNum();
        LevelResult.SetGameState(GameState.Playing);
        Assert.True(LevelResult.CheckLastState());
        Assert.False(LevelResult.CheckLastState());
        Assert.Equal((1, 0), (LevelResult.TotalLevelFail.Value, Streaks.GetWinningStreakNum()));
    }

    [Fact]
    public void AWinThatWasNotPaidIsPaidAtTheNextStart()
    {
        Progress.SelectLevel.Value = 4;
        LevelResult.SetGameState(GameState.Win);
        Assert.False(LevelResult.CheckLastState());
        Assert.False(LevelResult.CheckLastState());
        Assert.Equal((5, 20, 10, 1, 0), (Progress.SelectLevel.Value, Wallet.Coin.Value, Wallet.Star.Value, LevelResult.TotalLevelWin.Value, LevelResult.TotalLevelFail.Value));
    }

    [Fact]
    public void StreaksBeginWithTheirLevelAndEndAtFive()
    {
        Progress.SelectLevel.Value = 30;
        Streaks.AddWinningStreakNum();
        Progress.SelectLevel.Value = 31;
        Assert.Equal(0, Streaks.GetWinningStreakNum());
        for (var wins = 0; wins < 7; wins++) Streaks.AddWinningStreakNum();
        Assert.Equal(5, Streaks.GetWinningStreakNum());
    }

    /// <param name="after">Wins that still count after a lost level.</param>
    [Theory]
    [InlineData(7, false, 7)]
    [InlineData(10, true, 0)]
    public void TenWinsMakeLightBallsSuper(int wins, bool isSuper, int after)
    {
        for (var win = 0; win < wins; win++) Streaks.AddSuperLBTotalWinCount();
        Assert.Equal(isSuper, LightballSuperItem.IsLightballSuper);
        LevelResult.BookFail(movesLeft: 0);
        Assert.False(LightballSuperItem.IsLightballSuper);
        Streaks.CleanSuperLBTotalWinCount();
        Assert.Equal(after, Streaks.SuperLBTotalWinCount.Value);
    }

    [Theory]
    [InlineData(40, 9, 10, 0.2f)]
    [InlineData(120, 0, 1, 10 / 11f)]
    public void FailuresMakeItEasier(int level, int fails, int failsAfter, float factor)
    {
        Progress.SelectLevel.Value = level;
        RecordManager.SaveRecord("DynamicDifficultyData", "FialCount", fails);
        LevelResult.BookFail(movesLeft: 10);
        Assert.Equal(fails, Difficulty.FailCount.Value);
        LevelResult.BookFail(movesLeft: 9);
        Assert.Equal(failsAfter, Difficulty.FailCount.Value);
        Assert.Equal(factor, Difficulty.DynamicDifficulty.Value, 5);
        Difficulty.DynamicDifficultyGameWin();
        Difficulty.DynamicDifficultyGameWin();
        Assert.Equal(1, Difficulty.DynamicDifficulty.Value);
    }

    [Fact]
    public void WholeDaysAwayMakeItEasier()
    {
        Difficulty.DynamicDifficultyGameEnter();
        Assert.Equal(0, Difficulty.FailCount.Value);
        var countDowns = CountDownTimerManager.Instance;
        countDowns.SaveStartTime("DynamicDifficultyTime", TimeServices.Instance.GetTimeStampSeconds() - (int)(2.5 * 86400));
        countDowns.ClearAllCountDown();
        Difficulty.DynamicDifficultyGameEnter();
        Difficulty.DynamicDifficultyGameEnter();
        Assert.Equal(4, Difficulty.FailCount.Value);
    }
}
