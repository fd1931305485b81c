/*
 * Checks how wins, defeats and unfinished levels change the player's level, coins, stars, lives,
 * streaks and difficulty. The tests work on the shared UserData instance: they set up a state,
 * call a booking method such as GameWin, BookWin, BookFail or CheckLastState, and compare the
 * values read back. Several call the same method twice, because a repeated call must not book the
 * same thing again or has to continue from the first.
 */
namespace Game.Tests;

/// <summary>What the end of a level changes for the player.</summary>
public sealed class LevelResultTests : GameTest
{
    private static UserData User => UserData.Instance;

    [Fact]
    public void AStageKeepsTheBoardThatWasDrawnForIt()
    {
        User.SetSelectLevel(User.maxlevel + 1);
        // Past the last level a board is drawn from 2 up to maxlevel; asking again must give the
        // same one, not a new draw.
        var board = User.GetBoardLevel();
        Assert.InRange(board, 2, User.maxlevel);
        Assert.Equal(board, User.GetBoardLevel());
    }

    /// <summary>
    /// Winning the last level leads one past it, to stage 1. From there the level stands still and
    /// the stage rises to 2. Either way the stage data of 17 is reset to 0.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 1)]
    [InlineData(1, 1, 2)]
    public void StagesFollowTheLastLevel(int pastLast, int pastLastAfter, int stageAfter)
    {
        User.SetSelectLevel(User.maxlevel + pastLast);
        User.SaveStageDataLevel(17);
        User.GameWin(100, 7, 3);
        Assert.Equal((pastLastAfter, stageAfter, 0), (User.GetSelectLevel() - User.maxlevel, User.GetSelectStageLevel(), User.GetStageDataLevel()));
        Assert.Equal((100, 7, 3), (User.GetCoin(), User.GetTaskWinCollcet(), User.GetStar()));
    }

    [Fact]
    public void TheLifeComesBackUnlessLivesAreFree()
    {
        // One life is taken first, since a full stock couldn't show whether a win gives one back:
        // 4 stays 4 while lives are free, then becomes 5.
        User.ReduceLife(notify: false);
        User.isLifeUnlimite = true;
        User.GameWin(0, 0, 0);
        Assert.Equal(4, User.GetLife());
        User.isLifeUnlimite = false;
        User.GameWin(0, 0, 0);
        Assert.Equal(5, User.GetLife());
    }

    [Fact]
    public void AGameOfAnEventOnlyGivesCoins()
    {
        User.SetSelectLevel(40);
        User.SaveWinningStreakNum(2);
        User.ReduceLife(notify: false);
        // With an event game set, level, life and stars stay as they were. Adding to the streak
        // and clearing it have no effect either, so it is still 2.
        User.mapEventGameID = 3;
        User.GameWin(20, 1, 3);
        User.AddWinningStreakNum();
        User.CleanWinningStreakNum();
        Assert.Equal((20, 40, 4, 0, 2), (User.GetCoin(), User.GetSelectLevel(), User.GetLife(), User.GetStar(), User.GetWinningStreakNum()));
    }

    [Fact]
    public void AFirstTryIsOneWithoutAFailureBefore()
    {
        User.SetSelectLevel(5);
        User.BookFail(movesLeft: 0);
        User.BookWin(10, 0, 1);
        // The win after a failure counts as a win and starts a streak, but isn't a first try. It
        // also ends the effect of that failure, so the next win is one.
        Assert.Equal((0, 1, 1), (User.GetFirstTryWins(), User.GetTotalLevelFailTimes(), User.GetLongestWinStreaks()));
        User.BookWin(10, 0, 1);
        Assert.Equal((1, 2, 2), (User.GetFirstTryWins(), User.GetTotalLevelWin(), User.GetLongestWinStreaks()));
    }

    [Fact]
    public void ALevelLeftInItsMiddleCountsOnce()
    {
        User.SetSelectLevel(31);
        User.AddWinningStreakNum();
        User.SetGameState(GameState.Playing);
        // The first check books the failure, ends the streak and uses up the Playing state, which
        // is why the second finds nothing.
        Assert.True(User.CheckLastState());
        Assert.False(User.CheckLastState());
        Assert.Equal((1, 0), (User.GetTotalLevelFailTimes(), User.GetWinningStreakNum()));
    }

    [Fact]
    public void AWinThatWasNotPaidIsPaidAtTheNextStart()
    {
        User.SetSelectLevel(4);
        User.SetGameState(GameState.Win);
        // False means that no level was left unfinished, yet this call still pays the open win.
        // The second call must not pay again, so the sums below are those of one win.
        Assert.False(User.CheckLastState());
        Assert.False(User.CheckLastState());
        Assert.Equal((5, 20, 10, 1, 0), (User.GetSelectLevel(), User.GetCoin(), User.GetStar(), User.GetTotalLevelWin(), User.GetTotalLevelFailTimes()));
    }

    [Fact]
    public void StreaksBeginWithTheirLevelAndEndAtFive()
    {
        User.SetSelectLevel(30);
        User.AddWinningStreakNum();
        User.SetSelectLevel(31);
        // The win added at level 30 doesn't count; streaks are kept from level 31.
        Assert.Equal(0, User.GetWinningStreakNum());
        for (var wins = 0; wins < 7; wins++) User.AddWinningStreakNum();
        Assert.Equal(5, User.GetWinningStreakNum());
    }

    /// <param name="after">Wins that still count after a lost level.</param>
    [Theory]
    [InlineData(7, false, 7)]
    [InlineData(10, true, 0)]
    public void TenWinsMakeLightBallsSuper(int wins, bool isSuper, int after)
    {
        for (var win = 0; win < wins; win++) User.AddSuperLBTotalWinCount();
        Assert.Equal(isSuper, GameEntry.isLightballSuper);
        User.BookFail(movesLeft: 0);
        Assert.False(GameEntry.isLightballSuper);
        // Clears the count just when ten wins had been reached: 7 stay 7 after a defeat, while 10
        // fall to 0.
        User.CleanSuperLBTotalWinCount();
        Assert.Equal(after, User.GetSuperLBTotalWinCount());
    }

    [Theory]
    [InlineData(40, 9, 10, 0.2f)]
    [InlineData(120, 0, 1, 10 / 11f)]
    public void FailuresMakeItEasier(int level, int fails, int failsAfter, float factor)
    {
        User.SetSelectLevel(level);
        RecordManager.SaveRecord("DynamicDifficultyData", "FialCount", fails);
        // A defeat with 10 moves left doesn't raise the count, one with 9 does.
        User.BookFail(movesLeft: 10);
        Assert.Equal(fails, User.GetDynamicDifficultyFailCount());
        User.BookFail(movesLeft: 9);
        Assert.Equal(failsAfter, User.GetDynamicDifficultyFailCount());
        // A lower factor stands for more help: 0.2 after ten failures at level 40, about 0.909
        // after one at level 120. Two wins bring it back to 1.
        Assert.Equal(factor, User.GetDynamicDifficulty(), 5);
        User.DynamicDifficultyGameWin();
        User.DynamicDifficultyGameWin();
        Assert.Equal(1, User.GetDynamicDifficulty());
    }

    [Fact]
    public void WholeDaysAwayMakeItEasier()
    {
        User.DynamicDifficultyGameEnter();
        Assert.Equal(0, User.GetDynamicDifficultyFailCount());
        var countDowns = CountDownTimerManager.Instance;
        // Moves the saved start 216000 seconds back, which is two and a half days, so that the
        // next entry finds the player long away.
        countDowns.SaveStartTime("DynamicDifficultyTime", TimeServices.Instance.GetTimeStampSeconds() - (int)(2.5 * 86400));
        countDowns.ClearAllCountDown();
        User.DynamicDifficultyGameEnter();
        User.DynamicDifficultyGameEnter();
        Assert.Equal(4, User.GetDynamicDifficultyFailCount());
    }
}
