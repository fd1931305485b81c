using System.Globalization;

namespace Game.Tests;

/// <summary>A Friday on which everything is open for a player who has come far, and all of it wants to tell of itself.</summary>
public sealed class BusyDayTests : GameTest
{
    private readonly FakeServer server = new();

    [Fact]
    public void ThePlayerSeesTheTownFirstAndOneInvitationAVisit()
    {
        Progress.SelectLevel.Value = 120;
        FarmVipBuyWindow.AutoShowFarmVIP.Value = ActivitiesSuperLB.IsShowLightballSuper.Value = TasksManager.IsShowTaskWindow.Value = false;
        ActivitiesTownPass.LastTownPassID.Value = ActivitiesLevelGiftOffer.LevelGiftShowed.Value = "";
        _ = new FakeRace(server);
        _ = new FakeRace(server, "airship", "airshipRaceID");
        _ = new FakeCup(server, "goldencup", "goldCupID", "data");
        server.TravelTo(DateTimeOffset.Parse("2027-03-12 12:00", CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal));

        HashSet<string> seen = [];
        ComeHome();
        for (var visit = 0; visit < 8; visit++)
        {
            Assert.Equal(0, UIManager.GetNormalUICount());
            Robot.RunUntil(static () => UIManager.GetNormalUICount() == 1, "an invitation");
            Assert.True(seen.Add(UIManager.UIStackManager.GetLastUI(UIType.Normal)!.GetType().Name), $"{string.Join(", ", seen)}, and the last one again");
            Robot.Run(1);
            UIManager.CloseAllUI(isPlayAnim: false);
            Robot.Run(5);
            Assert.Equal(0, UIManager.GetNormalUICount());
            GameEntry.ChangeScene(ApplicationManager.HomeScene);
            Robot.AwaitHome();
        }
    }

    [Fact]
    public void WhatThePlayerIsOwedComesAllTheSameAndNothingElseAfterIt()
    {
        // A task is to be explained, too.
        Progress.SelectLevel.Value = BoosterRow.Rows[^1].Level;
        ComeHome();
        Robot.RunUntil(() => Robot.Sees("BoosterUnlockWindow"), "the booster");
        Robot.Run(1);
        UserService.Instance!.Gifts.Add(new RewardCellData(RewardType.Coin, 100));
        UIManager.GetUI<BoosterUnlockWindow>()!.OnClickClaim();
        Robot.RunUntil(static () => UserService.Instance!.Gifts.Count == 0, "the gift");
        Robot.Run(1);
        Robot.Tap(new Vector2(300, 600));
        Robot.Run(6);
        Assert.Equal((0, false), (UIManager.GetNormalUICount(), RewardManager.Instance!.CheckHaveReward()));
    }

    private void ComeHome()
    {
        StartScene.EnterGame.Value = true;
        Start(server);
        Robot.AwaitHome();
    }
}
