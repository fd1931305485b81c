/*
 * Follows players beyond the last level, whose wins count towards the marks of the champion award.
 * The constructor puts the player one past the last level and begins the award; tests then set the
 * counters directly, as they are shared static values, and win, claim or come home to see what
 * follows. Two tests pretend that the game was updated by recording a lower last level than it has
 * now. Those that need windows call ComeHome, which starts the game and waits for the home page.
 */
namespace Game.Tests;

/// <summary>What waits for players who have won every level.</summary>
public sealed class ChampionAwardTests : GameTest
{
    public ChampionAwardTests()
    {
        TasksManager.IsShowTaskWindow.Value = true;
        RecordManager.SaveRecord("Preferences", "ShowLikeGame", 1);
        // One past the last level is how the game knows that all of them are won.
        Progress.SelectLevel.Value = Progress.MaxLevel + 1;
        Award.Begin();
        KnownTreasures.Visit();
    }

    private static ActivitiesChampionAward Award => ActivitiesChampionAward.Instance;
    private static IReadOnlyList<ChampionAwardRow> Marks => ChampionAwardRow.Rows;

    [Fact]
    public void OnlyStagesCountAndOnlyUpToTheLastMark()
    {
        // Counts, as the player is already past the last level. The next win is the last level
        // itself and doesn't, so the count stays at 1.
        Win();
        Progress.SelectLevel.Value = Progress.MaxLevel;
        Win();
        Assert.Equal(1, ActivitiesChampionAward.ChampionCount.Value);
        // That was the last level: stages follow.
        ActivitiesChampionAward.ChampionCount.Value = ChampionAwardRow.MaxWinCount;
        Win();
        // At the last mark a win neither raises the count nor waits to be shown.
        Assert.Equal((ChampionAwardRow.MaxWinCount, 0), (ActivitiesChampionAward.ChampionCount.Value, WinCounts.Get(nameof(ActivitiesChampionAward))));
    }

    [Fact]
    public void NewLevelsPayTheChestsThatWereReachedOnceAndTellOfIt()
    {
        // Reaches the first three marks. The first is claimed by hand, so that only the second and
        // third are left to be paid.
        ActivitiesChampionAward.ChampionCount.Value = Marks[2].Count;
        Assert.True(Award.Claim(Marks[0]));
        var coins = Wallet.Coin.Value;
        // Now the game has one level more than the record knows, as after an update.
        RecordManager.SaveRecord("UserData", "MaxLevel", Progress.MaxLevel - 1);
        Award.Begin();
        // The second call must find nothing left to pay; otherwise the sum below would be too
        // high.
        Award.Begin();
        Assert.Equal((CoinsOf(Marks[1]) + CoinsOf(Marks[2]), 0), (Wallet.Coin.Value - coins, ActivitiesChampionAward.ChampionCount.Value));
        ComeHome();
        Robot.RunUntil(() => Robot.Sees("ChampionOverWindow"), "the end of the dive");
        Robot.Run(1);
        Robot.PressKey(Key.Escape);
        // No invitation, of which a visit brings one: it belongs to the last level.
        Robot.RunUntil(() => Robot.Sees("ChampionBeginWindow"), "the next one");
    }

    /// <summary>A player in the fortieth stage gets a version with thirty levels more.</summary>
    [Fact]
    public void WhoPlayedStagesGoesOnWithTheFirstNewLevel()
    {
        // The last level of the older version. Its follower, last + 1, is a stage for that version
        // and an ordinary level for this one.
        var last = Progress.MaxLevel - 30;
        RecordManager.SaveRecord("UserData", "MaxLevel", last);
        (Progress.SelectLevel.Value, Progress.SelectStageLevel.Value, Progress.StageDataLevel.Value) = (last + 1, 40, last - 5);
        ComeHome();
        // Title and board must both be those of the new level, though the player has stage 40 and
        // another board in the records, and the award has to hide.
        Assert.Equal((Texts.Get("txt_level", last + 1), last + 1, false), (Progress.GetLevelTitle(), LevelDataManage.GetBoardLevel(), ActivitiesChampionAward.CheckIsShow()));
        Win();
        // The win moves the level on and leaves the stage at 40, to be taken up again after the
        // new levels.
        Assert.Equal((last + 2, 40, 0), (Progress.SelectLevel.Value, Progress.SelectStageLevel.Value, ActivitiesChampionAward.ChampionCount.Value));
    }

    [Fact]
    public void TheLastChestBeginsTheNextDiveAlsoWhenTheWindowIsClosedAtOnce()
    {
        ActivitiesChampionAward.ChampionBegin.Value = true;
        ActivitiesChampionAward.ChampionCount.Value = ChampionAwardRow.MaxWinCount;
        // Leaves only the last chest, whose claim is what ends the dive.
        foreach (var mark in Marks.SkipLast(1)) Assert.True(Award.Claim(mark));
        // The window has shown the way down to the last mark but one, so the final stretch is
        // still ahead when it opens.
        ActivitiesChampionAward.ChampionShowCount.Value = Marks[^2].Count;
        ComeHome();
        Robot.Tap("Champion");
        // The claim button counts only once the mask is gone, which would catch the tap.
        Robot.RunUntil(() => Robot.Sees("dogRect") && !Robot.Sees("btnMask") && Robot.Sees("btnClaim"), "the bottom of the sea");
        var coins = Wallet.Coin.Value;
        Robot.Tap("btnClaim");
        // No time runs between the two taps, so coins and the new count may not depend on an
        // animation that the closing would cut short.
        Robot.Tap("btnClose");
        // Paid once: the count is back at 0 and a second claim of the same mark is refused.
        Assert.Equal((CoinsOf(Marks[^1]), 0, false), (Wallet.Coin.Value - coins, ActivitiesChampionAward.ChampionCount.Value, Award.Claim(Marks[^1])));
        Robot.Run(1.5f);
        Assert.True(Robot.Sees("ChampionBeginWindow"));
        Robot.Tap("btnContinue");
        Robot.Run(1);
        Assert.Equal("0", UIManager.GetUI<ChampionAwardWindow>()!.TxtCount.Value);
    }

    /// <summary>Each visit must not send it off once more.</summary>
    [Fact]
    public void AFishSwimsOneWayHoweverOftenTheSeaWasVisited()
    {
        ActivitiesChampionAward.ChampionBegin.Value = true;
        ComeHome();
        // If each opening started another swim on top of those still running, the fish would turn
        // far more often than one that swims a single way.
        for (var visits = 0; visits < 8; visits++)
        {
            UIManager.OpenUIWindow<ChampionAwardWindow>();
            Robot.Run(0.5f);
            UIManager.CloseAllUI(isPlayAnim: false);
        }
        var fish = UIManager.OpenUIWindow<ChampionAwardWindow>()!.Object.GetInChildren<ChampionFish>()!.Object;
        var (turns, side) = (0, fish.LocalScale.X);
        for (var seconds = 0; seconds < 40; seconds++)
        {
            Robot.Run(1);
            // The sign of the scale tells which way the fish looks. It is read once a second, and
            // 40 seconds may hold one to four turns; none would mean that it doesn't swim at all.
            if (fish.LocalScale.X != side) turns++;
            side = fish.LocalScale.X;
        }
        Assert.InRange(turns, 1, 4);
    }

    /// <summary>
    /// Leaves out all rewards of the chest that aren't coins, as the tests compare with the wallet.
    /// </summary>
    private static int CoinsOf(ChampionAwardRow mark) => mark.Award.RewardList.Where(static reward => reward.RewardType == RewardType.Coin).Sum(static reward => reward.Count);

    private static void Win()
    {
        LevelResult.Begin();
        LevelResult.Win(new LevelWin(0, 0));
    }

    private void ComeHome()
    {
        StartScene.EnterGame.Value = true;
        Start(ApplicationManager.HomeScene);
        Robot.AwaitHome();
        Robot.Run(1);
    }
}
