/*
 * Runs the shows of rewards on the home page: flights, chests, pop-ups, the gain after a level and
 * the bar of tasks. Some calls only show, others also save what they show; where a show doesn't
 * save, the test does it first. Home starts the scene, then taps come through Robot or directly
 * through TapToContinue. Counter reads what the player sees, to be compared with what is saved.
 * Many tests end in AssertFree, since a show that doesn't give the screen back would block the
 * page.
 */
namespace Game.Tests;

/// <summary>What flies on the home screen brings the counters to what is saved, and gives the screen back when it is over.</summary>
public sealed class RewardShowTests : GameTest
{
    private static RewardManager Rewards => RewardManager.Instance!;

    /// <summary>
    /// The shares add up to the total, and the last takes the rest: 107 in five is 4 times 21 and
    /// then 23. Small sums fly coin by coin, so 7 makes seven ones, and 0 makes no flight at all.
    /// </summary>
    [Theory]
    [InlineData(0, "")]
    [InlineData(3, "3")]
    [InlineData(7, "1 1 1 1 1 1 1")]
    [InlineData(107, "21 21 21 21 23")]
    [InlineData(174, "34 34 34 34 38")]
    [InlineData(350, "35 35 35 35 35 35 35 35 35 35")]
    public void CoinsFlyInEvenShares(int total, string shares) => Assert.Equal(shares, string.Join(' ', CoinFlights.GetShares(total)));

    [Fact]
    public void AfterAWinTheCountersLagBehindUntilStarsAndCoinsHaveLanded()
    {
        Home();
        LevelResult.Begin();
        LevelResult.Win(new LevelWin(Coins: 107, Stars: 7));
        GameEntry.ChangeScene(ApplicationManager.HomeScene);
        Robot.RunUntil(() => !GameEntry.IsLoadingScene, "the home page after the level");
        // The coins and stars are won already, but the counters must still show the state before
        // the level, or there would be nothing for the flight to add.
        Assert.Equal(("0", "0"), (Counter("coinTxt"), Counter("starTxt")));
        Robot.RunUntil(() => HomeScene.Instance!.IsInitEnd, "the end of the show");
        Assert.Equal(("107", "7"), (Counter("coinTxt"), Counter("starTxt")));
        Assert.False(WinCounts.IsWinBack);
        AssertFree();
    }

    [Fact]
    public void AChestOpensAtOneTapAndIsEmptiedByAnother()
    {
        Home();
        var chest = new RewardObjs("Box#2|Coin#100|Star#2|SpeedTicket#1|Plane#1|Life#1|Booster1#1").BoxReward;
        var emptied = 0;
        // The chest only shows, so its contents are saved here. Without a refresh the counters
        // stay at 0 until the flight brings them up.
        RewardDataManager.Instance.SaveRewardDataByList(chest.Rewards, isRefresh: false);
        Rewards.Chest.ShowChestFly(chest, new Vector2(3, 4), 0.5f, () => emptied++);
        Rewards.TapToContinue();
        Robot.Run(1);
        Rewards.TapToContinue();
        Robot.Run(0.3f);
        Rewards.TapToContinue();
        Robot.Run(2);
        // Three taps have come by now, one at once and one only 0.3 seconds after another, and
        // still nothing is paid out. Hasty taps don't empty the chest.
        Assert.Equal((0, "0"), (emptied, Counter("coinTxt")));
        Rewards.TapToContinue();
        // A second tap right behind the other must not empty it twice, so the callback is counted
        // and has to stay at 1.
        Rewards.TapToContinue();
        Robot.Run(4);
        Assert.Equal((1, "100", "2"), (emptied, Counter("coinTxt"), Counter("starTxt")));
        AssertFree();
    }

    /// <summary>As when a prize comes late, while the player chooses seeds.</summary>
    [Fact]
    public void NobodyElseLiftsTheVeilOnWhichAChestWaitsForItsTaps()
    {
        Home();
        HomeScene.Instance!.HideUI(isSeed: true);
        Rewards.Chest.ShowChestFly(new RewardObjs("Box#2|Booster1#1").BoxReward, Vector2.Zero);
        Robot.Run(1);
        // Coming back from the seeds shows the page again, but the chest still needs its veil to
        // receive the two taps below.
        HomeScene.Instance.ShowUI();
        for (var taps = 0; taps < 2; taps++)
        {
            Robot.Run(2.5f);
            Robot.Tap(new Vector2(540, 1100));
        }
        Robot.Run(2);
        AssertFree();
    }

    [Fact]
    public void APopUpStaysForAMomentAndCallsBackOnce()
    {
        Home();
        var calls = 0;
        Rewards.PopUps.ShowRewardMultiple([new RewardCellData(RewardType.Booster2, 1)], () => calls++);
        Robot.Run(0.3f);
        // Too early after 0.3 seconds: the pop-up stays and nothing is called back. The tap two
        // seconds later ends it.
        Rewards.TapToContinue();
        Robot.Run(2);
        Assert.Equal(0, calls);
        Assert.True(HomeScene.Instance!.TxtMask.Object.IsActive);
        Rewards.TapToContinue();
        Robot.Run(2);
        Assert.Equal(1, calls);
        AssertFree();
    }

    /// <summary>Behind what flies home by itself the level's button can already be meant. What was tapped away may get a second tap.</summary>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void OnlyWhatNeedsNoTapLetsOneMeanTheLevelBehindIt(bool isTappedAway, int windows)
    {
        Home();
        List<RewardCellData> rewards = [new(RewardType.Booster2, 1)];
        if (isTappedAway) Rewards.PopUps.ShowRewardMultiple(rewards, static () => { });
        else Rewards.OnlyShowGetRewardAni(rewards, static () => { });
        // Taken before any tap, so both taps hit the very place of the level's button, whatever
        // lies above it.
        var place = Robot.PlaceOf(Robot.Find("btnLevel")!);
        // The first tap only sends the pop-up away. The second, at once after it, may be the rest
        // of a double tap and must open nothing.
        if (isTappedAway)
        {
            Robot.Run(1);
            Robot.Tap(place);
        }
        Robot.Tap(place);
        Robot.Run(4);
        Assert.Equal(windows, UIManager.GetNormalUICount());
    }

    /// <summary>Later it would come unasked, over whatever the player has begun meanwhile.</summary>
    [Fact]
    public void TheLevelMeantBehindWhatFliesHomeComesWithTheLight()
    {
        Home();
        Rewards.OnlyShowGetRewardAni([new(RewardType.Booster2, 1)]);
        Robot.Tap(Robot.PlaceOf(Robot.Find("btnLevel")!));
        Robot.RunUntil(() => !Rewards.KeepsScreen, "the light");
        // A tenth of a second is all that the window gets after the screen is free.
        Robot.Run(0.1f);
        Assert.NotNull(UIManager.GetUI<GameStartWindow>());
    }

    /// <summary>A button acts a moment after its tap, and a reward may have come meanwhile.</summary>
    [Fact]
    public void TheBackKeyClosesAWindowThatCoversARewardButNotTheReward()
    {
        Home();
        Rewards.PopUps.ShowRewardMultiple([new RewardCellData(RewardType.Booster2, 1)], null);
        UIManager.OpenUIWindow<GameSettingsWindow>();
        // The first press closes the settings. The second finds only the reward, which has to
        // remain until it is tapped.
        for (var presses = 0; presses < 2; presses++)
        {
            Robot.Run(1);
            Robot.PressKey(Key.Escape);
        }
        Assert.Equal((0, true), (UIManager.GetNormalUICount(), Rewards.CheckHaveReward()));
    }

    [Fact]
    public void ShowsWaitForEachOtherAndSayWhenTheyHaveEnded()
    {
        List<string> ended = [];
        // Outside the home page there is nothing to show it on, so the callback comes at once and
        // whoever waits can go on.
        RewardManager.ShowGetSimpleReward(new RewardCellData(RewardType.Booster1, 2), () => ended.Add("elsewhere"));
        Assert.Equal(["elsewhere"], ended);

        Home();
        // Three shows are asked for without waiting in between. They must end in the order in
        // which they were asked for.
        Rewards.GetRewardByList([new RewardCellData(RewardType.Coin, 7), new RewardCellData(RewardType.SpeedTicket, 3), new RewardCellData(RewardType.Tnt, 1)], () => ended.Add("list"), HomeSceneBottom.Instance!.PetBtnIcon);
        Rewards.Chest.ShowChestFly(new RewardObjs("Box#3|Star#1").BoxReward, Vector2.Zero, callBack: () => ended.Add("chest"));
        RewardManager.ShowGetSimpleReward(new RewardCellData(RewardType.Life, 60, isTime: true), () => ended.Add("single"));
        // More taps than the shows need, one each second, as some of them wait for a tap and
        // others don't.
        for (var tap = 0; tap < 20; tap++)
        {
            Rewards.TapToContinue();
            Robot.Run(1);
        }
        Assert.Equal(["elsewhere", "list", "chest", "single"], ended);
        Assert.Equal("7", Counter("coinTxt"));
        // Nothing in this test saves the life itself, so this holds only if the call did so along
        // with its show.
        Assert.True(Lives.IsLifeUnlimited);
        AssertFree();
    }

    /// <summary>Whoever wants to know when it is over goes on from there, and no tap comes in between.</summary>
    /// <param name="seconds">The longest that anybody waits for it.</param>
    [Theory]
    [InlineData("Coin#25000|SpeedTicket#250|Booster1#4|Booster2#4|Booster3#4|Booster4#4|Tnt#60#1|Life#60#1", 4)]
    [InlineData("Booster1#1|Booster1#1|Booster1#1", 1.6f)]
    [InlineData("Star#2", 1.6f)]
    public void AllFliesTogetherAndWhoeverWaitsForItHasTheScreenUntilTheLastHasLanded(string pack, float seconds)
    {
        Home();
        Rewards.GetRewardByList(new RewardObjs(pack).RewardList, static () => { });
        // The last argument is the limit in seconds; a show that takes longer fails here.
        Robot.RunUntil(() => !Robot.Sees("homeMask"), "the end of the show", seconds);
        // Checked at the very moment the veil goes: counters equal to the wallet and nothing in
        // the air. The coins are written with N0 because the counter groups its digits.
        Assert.Equal(($"{Wallet.Coin.Value:N0}", $"{Wallet.Star.Value}", false), (Counter("coinTxt"), Counter("starTxt"), FlyingGood.IsAnyUnderWay));
        List<TaskRewardIcon> left = [];
        Rewards.RewardParent.CollectInChildren(left);
        Assert.Empty(left);
    }

    [Fact]
    public void TheLivesAnswerWhileTheLastCoinsFly()
    {
        Home();
        // Started directly and without a callback, so nobody waits for its end and the page may
        // answer meanwhile.
        Rewards.Run(Rewards.ShowCoins(100));
        Robot.Tap("lifeContent");
        Robot.Run(0.2f);
        Assert.True(Robot.Sees(nameof(LifeTeamListWindow)));
    }

    [Fact]
    public void TheTaskBarPlaysTheGainAndTheFinishedTask()
    {
        Progress.SelectLevel.Value = TasksManager.TaskOpenLevel;
        // Read before Home, because once the task is finished the current one is already the next.
        var first = TasksManager.GetCurrentTaskData();
        // Five more than the task needs. They go over to the next one, which is why the bar ends
        // at "5/" and the next task's count.
        TasksManager.TaskWinCollect.Value = first.Count + 5;
        Home();
        Robot.RunUntil(() => Robot.Sees("txtMask"), "the reward of the task");
        Robot.Run(1);
        Robot.Tap("txtMask");
        Robot.RunUntil(() => HomeScene.Instance!.IsInitEnd, "the end of the show");
        Assert.Equal($"5/{TasksManager.GetCurrentTaskData().Count}", Counter("taskCount"));
        Assert.Equal($"{first.GetRewardData().Count}", Counter("coinTxt"));
        AssertFree();
    }

    /// <summary>Or whoever is quick is in the next level before anything could open.</summary>
    [Fact]
    public void NobodyLeavesWhileTheEventsStillShowTheirPointsAfterTheTask()
    {
        Progress.SelectLevel.Value = ActivitiesTownPass.TownPassLevel;
        TasksManager.TaskWinCollect.Value = 5;
        WinCounts.Set(nameof(ActivitiesTownPass), 3);
        Home();
        Robot.Run(0.1f);
        // Stops at whichever comes first, the end of the show or the veil being lifted. The
        // assertion then tells that the veil didn't go before the end.
        Robot.RunUntil(static () => HomeScene.Instance!.IsInitEnd || !HomeScene.Instance.HomeMask.Object.IsActive, "the end of the show");
        Assert.True(HomeScene.Instance!.IsInitEnd);
    }

    [Fact]
    public void LivesCountDownAndComeBack()
    {
        Lives.ReduceLife(notify: false);
        Home();
        Robot.Run(0.5f);
        // One life was lost before the start, and about a second and a half of the 30 minutes has
        // passed.
        Assert.Equal(("4", "29:59"), (Counter("lifeTxt"), Counter("lifeTimeTxt")));
        // A life given as time counts in minutes: 1 means a minute without limit. Meanwhile the
        // number is hidden and the clock counts down that minute.
        RewardDataManager.Instance.SaveGetRewardData(new RewardCellData(RewardType.Life, 1, isTime: true), isRefresh: true);
        Robot.Run(1);
        Assert.False(Robot.Sees("lifeTxt"));
        Assert.Equal("00:59", Counter("lifeTimeTxt"));
        // Takes the clock past the end of the minute. The number is back at 4, as the time without
        // limit has given no life.
        Robot.Run(61);
        Assert.Equal("4", Counter("lifeTxt"));
    }

    private void Home()
    {
        Start(ApplicationManager.HomeScene);
        Robot.Run(1);
    }

    private string Counter(string name) => Robot.Find(name)!.Get<Text>()!.Value;

    /// <summary>
    /// Waits 1.5 seconds before looking, so a show that is just ending can still clear up.
    /// Afterwards neither a reward nor the veil may be left.
    /// </summary>
    private void AssertFree()
    {
        Robot.Run(1.5f);
        Assert.False(Rewards.CheckHaveReward());
        Assert.False(Robot.Sees("homeMask"));
    }
}
