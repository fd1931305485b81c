/*
 * Checks the queue of windows that open by themselves on coming home: their order, that one stands
 * at a time, and that a gift arriving meanwhile waits. Each test first makes windows due through
 * saved values and the fake server, then calls ComeHome. CloseOneAfterAnother reads the queue by
 * closing whatever is on top.
 */
using System.Globalization;

namespace Game.Tests;

/// <summary>A Friday on which everything is open for a player who has come far, and all of it wants to tell of itself.</summary>
public sealed class BusyDayTests : GameTest
{
    private readonly FakeServer server = new();

    [Fact]
    public void AllThatWaitsOpensInOneVisitByRankAndNotOverAnotherPage()
    {
        Progress.SelectLevel.Value = 120;
        // False or empty here means not shown yet, which makes these windows due. All this has to
        // be set before ComeHome.
        FarmVipBuyWindow.AutoShowFarmVIP.Value = ActivitiesSuperLB.IsShowLightballSuper.Value = TasksManager.IsShowTaskWindow.Value = false;
        ActivitiesTownPass.LastTownPassID.Value = ActivitiesLevelGiftOffer.LevelGiftShowed.Value = "";
        _ = new FakeRace(server);
        _ = new FakeRace(server, "airship", "airshipRaceID");
        _ = new FakeCup(server, "goldencup", "goldCupID", "data");
        // AssumeUniversal makes it noon in UTC, whatever time zone the computer has.
        server.TravelTo(DateTimeOffset.Parse("2027-03-12 12:00", CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal));

        ComeHome();
        Robot.RunUntil(() => Robot.Sees("LikeTheGameWindow"), "the question");
        UIManager.CloseAllUI(isPlayAnim: false);
        // Away from the town the queue has to rest, so three seconds bring no window. It goes on
        // after GoToTown.
        HomeScene.Instance!.ChangePage(0, init: true);
        Robot.Run(3);
        Assert.Equal(0, UIManager.GetNormalUICount());

        HomeSceneBottom.GoToTown();
        Assert.Equal(
            ["TownPassBeginWindow", "LightballSuperWindow", "EndlessTreasureWindow", "LevelGiftOfferWindow", "GoldCupJoinWindow", "FarmVipBuyWindow", "BoatRaceStartWindow", "AirshipRaceStartWindow", "TaskCollectWindow"],
            CloseOneAfterAnother());
        GameEntry.ChangeScene(ApplicationManager.HomeScene);
        Robot.AwaitHome();
        // Coming home again brings nothing, since what was shown in the first visit counts as
        // seen.
        Assert.Empty(CloseOneAfterAnother());
    }

    [Fact]
    public void AGiftThatComesMeanwhileWaitsForItsTurn()
    {
        Progress.SelectLevel.Value = BoosterRow.Rows[^1].Level;
        BoosterUnlockWindow.Given[BoosterRow.Rows[^1].ID].Value = false;
        ComeHome();
        Robot.RunUntil(() => Robot.Sees("BoosterUnlockWindow"), "the booster");
        Robot.Run(1);
        // Added while the booster's window is still open. Only after the claim is Gifts expected
        // to empty.
        UserService.Instance!.Gifts.Add(new RewardCellData(RewardType.Coin, 100));
        UIManager.GetUI<BoosterUnlockWindow>()!.OnClickClaim();
        Robot.RunUntil(static () => UserService.Instance!.Gifts.Count == 0, "the gift");
        Robot.Run(1);
        Robot.Tap(new Vector2(300, 600));
        Robot.Run(6);
        Assert.Equal((0, false), (UIManager.GetNormalUICount(), RewardManager.Instance!.CheckHaveReward()));
    }

    private List<string> CloseOneAfterAnother()
    {
        List<string> seen = [];
        Robot.Run(1);
        // The limit of 20 ends the loop if a window keeps coming back; the comparison of names
        // then fails instead of the test hanging.
        while (seen.Count < 20 && UIManager.UIStackManager.GetLastUI(UIType.Normal) is { } window)
        {
            Assert.Equal(1, UIManager.GetNormalUICount());
            seen.Add(window.UIName);
            UIManager.CloseAllUI(isPlayAnim: false);
            Robot.Run(1);
        }
        return seen;
    }

    private void ComeHome()
    {
        StartScene.EnterGame.Value = true;
        Start(server);
        Robot.AwaitHome();
    }
}
