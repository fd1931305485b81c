/*
 * Tests the daily fishing activity, first through its own methods and then through its window. The
 * constructor puts the player at the pass level on a Monday and calls Begin, so a test starts on
 * an open day with no lives taken. Win reports victories straight to the activity, and Claim hands
 * out one chest at a time, whose coins are read in the wallet.
 */
namespace Game.Tests;

/// <summary>A day of fishing: lives to begin with, a fish for each won level, three chests, and what the next day pays.</summary>
public sealed class FishingDayTests : GameTest
{
    public FishingDayTests()
    {
        Progress.SelectLevel.Value = ActivitiesFishingDay.FishingDayPassLevel;
        TravelTo("2027-03-08 10:00");
        Fishing.Begin();
    }

    private static ActivitiesFishingDay Fishing => ActivitiesFishingDay.Instance;

    [Fact]
    public void FishBiteOnceTheDayHasBegunAndOpenChestsInTheirOrder()
    {
        // These wins come before TakeLife and catch nothing, so the 12 fish below come from the
        // later wins alone.
        Win(2);
        Assert.Equal(0, Fishing.GetFishCount());
        Fishing.TakeLife();
        Win(12);
        Assert.Equal((12, 1, 2), (Fishing.GetFishCount(), Fishing.Claim()?.Level, Fishing.Claim()?.Level));
        Assert.Null(Fishing.Claim());
        // 12 and 9 make 21, but the count stops at 15. The chests bring 100, 200 and 300 coins,
        // hence 600.
        Win(9);
        Assert.Equal((15, 3, true), (Fishing.GetFishCount(), Fishing.Claim()?.Level, Fishing.GetIsComplete()));
        Assert.Equal(600, Wallet.Coin.Value);
    }

    [Fact]
    public void TheNextDayPaysOnceWhatWasReachedAndTheWeekendIsFree()
    {
        Fishing.TakeLife();
        Win(11);
        Fishing.Claim();
        TravelTo("2027-03-08 23:59");
        Assert.Equal((true, 59, 100), (Fishing.GetFishingDayOpen(), Fishing.GetSecondsLeft(), Wallet.Coin.Value));
        TravelTo("2027-03-09 00:00");
        // Chest 1 has brought 100 coins, and 11 fish had also earned chest 2, so its 200 are
        // added. The second round must leave the sum at 300.
        for (var times = 0; times < 2; times++)
        {
            Assert.Null(Fishing.Claim());
            Fishing.Clear();
            Fishing.Begin();
            Assert.Equal((300, 0, false), (Wallet.Coin.Value, Fishing.GetFishCount(), ActivitiesFishingDay.IsGivenLife));
        }
        TravelTo("2027-03-13 12:00");
        Assert.False(Fishing.GetFishingDayOpen());
        TravelTo("2027-03-15 12:00");
        Assert.True(Fishing.GetFishingDayOpen());
        Progress.SelectLevel.Value--;
        Assert.False(Fishing.GetFishingDayOpen());
    }

    [Fact]
    public void TheWindowGivesTheLivesAndOneChestAfterTheOther()
    {
        StartScene.EnterGame.Value = true;
        Start(ApplicationManager.HomeScene);
        TravelTo("2027-03-08 10:00");
        // Much else opens at such a level.
        Robot.Run(1);
        Robot.ClosePopUps();
        UIManager.OpenUIWindow<FishingDayWindow>();
        Robot.Run(1);
        Robot.Tap("btnStart");
        Assert.True(ActivitiesFishingDay.IsGivenLife);
        TapUntilAllIsShown();
        // Ten fish earn two chests but not the third, so nothing is left to claim at the end.
        Win(10);
        var coins = Wallet.Coin.Value;
        UIManager.OpenUIWindow<FishingDayWindow>();
        Robot.Run(1);
        Robot.Tap("btnContinue");
        Assert.Equal(100, Wallet.Coin.Value - coins);
        TapUntilAllIsShown();
        Robot.RunUntil(() => Robot.Sees(nameof(FishingDayWindow)), "the next chest");
        Robot.Run(1);
        Robot.Tap("btnContinue");
        Assert.Equal((300, false), (Wallet.Coin.Value - coins, Fishing.CheckCanClaim()));
    }

    private void TapUntilAllIsShown()
    {
        // The limit of ten rounds keeps a reward that stays from hanging the test.
        for (var taps = 0; taps < 10 && RewardManager.Instance!.CheckHaveReward(); taps++)
        {
            Robot.Run(2);
            if (RewardManager.Instance.CheckHaveReward()) RewardManager.Instance.TapToContinue();
        }
    }

    private static void Win(int times)
    {
        for (var win = 0; win < times; win++) Fishing.Won(new LevelWin(0, 0));
    }
}
