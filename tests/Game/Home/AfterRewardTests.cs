/*
 * Begins rewards on the home page and then acts while they are still flying: taps, the back key, a
 * purchase, a change of scene. Home sets level and wallet before the scene starts, then a show
 * begins and Robot moves the time on. The shows used here only display; the coins are in the
 * wallet beforehand, so "5,000" in coinTxt means that the counter has caught up with what is
 * saved. CheckHaveReward tells whether something is still under way, which is why several tests
 * want it to be true at the moment of the action.
 */
namespace Game.Tests;

/// <summary>The moment after a reward: who has seen it plays on while it still flies home, and loses nothing by that.</summary>
public sealed class AfterRewardTests : GameTest
{
    /// <summary>
    /// Its 5000 coins equal what Home puts in the wallet and what HoldBack keeps off the counter,
    /// so the counter ends at the saved sum. Change them together.
    /// </summary>
    private const string Pack = "Coin#5000|SpeedTicket#20|Booster1#2|Tnt#60#1|Life#60#1";

    /// <summary>
    /// Looked up at each use, so the lambdas in Shows, which are built before a test has begun,
    /// reach the manager that exists when they run.
    /// </summary>
    private static RewardManager Rewards => RewardManager.Instance!;

    /// <summary>Each with the taps that it asks for.</summary>
    public static TheoryData<string, Action, int> Shows => new()
    {
        { "coins alone", static () => Rewards.OnlyShowGetRewardAni([new RewardCellData(RewardType.Coin, 5000)]), 0 },
        { "a pack", static () => Rewards.OnlyShowGetRewardAni(new RewardObjs(Pack).RewardList), 0 },
        { "gifts", static () => { UserService.Instance!.Gifts.AddRange(new RewardObjs(Pack).RewardList); RewardManager.ShowGifts(); }, 1 },
        { "a chest", static () => Rewards.Chest.ShowChestFly(new RewardObjs($"Box#2|{Pack}").BoxReward, Vector2.Zero), 2 }
    };

    [Theory]
    [MemberData(nameof(Shows))]
    public void TheLevelButtonAnswersAsSoonAsItIsLightAgain(string what, Action show, int taps)
    {
        Home(coins: 5000);
        // The wallet already has the 5000, so the counter has to be held back by as much. Without
        // that it would show "5,000" from the start, and the last assertion would say nothing
        // about the flight.
        HomeSceneHomeTab.Instance!.HoldBack(coins: 5000, stars: 0);
        show();
        Robot.Run(0.3f);
        // A show that asks for no tap skips this loop. A chest goes round twice, with 2.5 seconds
        // before each tap so that it is ready to take it.
        for (; taps > 0; taps--)
        {
            Robot.Run(2.5f);
            Robot.Tap(new Vector2(540, 300));
        }
        Robot.RunUntil(static () => HomeScene.Instance!.MaskImage.Alpha == 0 || !HomeScene.Instance.HomeMask.Object.IsActive, $"the light after {what}");
        Robot.Run(0.1f);
        // Keeps the test honest: were the show over by now, the tap on the button would prove
        // nothing.
        Assert.True(Rewards.CheckHaveReward());
        Robot.Tap("btnLevel");
        Robot.Run(0.5f);
        Assert.True(Robot.Sees(nameof(GameStartWindow)), what);
        Robot.RunUntil(static () => !Rewards.CheckHaveReward(), "the last coin");
        Assert.Equal("5,000", Robot.Find("coinTxt")!.Get<Text>()!.Value);
    }

    [Fact]
    public void WhatIsDueComesBeforeTheLevelThatWasMeantBehindAReward()
    {
        Home(coins: 0, level: 40);
        Robot.ClosePopUps();
        // The purchase makes the window of the pass due, while the tap further down asks for the
        // level. Pop-ups were closed before, so neither is mixed up with what opens on arrival.
        PurchaseManager.Bought.Happen(ProductRow.Get(Memberships.TownPass));
        Rewards.OnlyShowGetRewardAni(new RewardObjs(Pack).RewardList);
        Robot.Tap(Robot.PlaceOf(Robot.Find("btnLevel")!));
        // The order of this array is what is tested: the pass first, then the level that was
        // tapped earlier.
        foreach (var window in (string[])[nameof(TownPassWindow), nameof(GameStartWindow)])
        {
            Robot.RunUntil(static () => UIManager.GetNormalUICount() > 0, window);
            Assert.Equal(window, UIManager.UIStackManager.GetLastUI(UIType.Normal)!.UIName);
            UIManager.CloseAllUI(isPlayAnim: true);
            // The old window must be gone before the next round, or its count above zero would end
            // the next wait too early.
            Robot.RunUntil(() => !Robot.Sees(window), "its end");
        }
    }

    /// <summary>All of it finds its way, and whatever waits for its end isn't kept waiting.</summary>
    [Theory]
    [InlineData("btnPets")]
    [InlineData("btnSettings")]
    [InlineData("taskBuildIcon")]
    public void WhoeverGoesElsewhereMeanwhileLosesNothing(string button)
    {
        Home(coins: 5000, level: 40);
        HomeSceneHomeTab.Instance!.HoldBack(coins: 5000, stars: 0);
        var calls = 0;
        Rewards.OnlyShowGetRewardAni(new RewardObjs(Pack).RewardList);
        Robot.Run(0.3f);
        Robot.RunUntil(() => !Robot.Sees("homeMask"), "the light");
        Robot.Tap(button);
        // A second show starts on another page while the first may still fly. Its callback has to
        // come once, and not at the start, hence 0 after 0.2 seconds and 1 at the end.
        Rewards.OnlyShowGetRewardAni([new RewardCellData(RewardType.Booster1, 1)], () => calls++);
        Robot.Run(0.2f);
        Assert.Equal(0, calls);
        Robot.RunUntil(() => calls == 1 && !Rewards.CheckHaveReward() && !Robot.Sees("homeMask"), "the end of both", 8);
        HomeSceneBottom.GoToTown();
        Assert.Equal("5,000", Robot.Find("coinTxt")!.Get<Text>()!.Value);
    }

    [Fact]
    public void TheBackKeyAnswersAsWell()
    {
        Home(coins: 5000, level: 40);
        Rewards.OnlyShowGetRewardAni([new RewardCellData(RewardType.Coin, 5000)]);
        Robot.Run(0.1f);
        Robot.Tap("btnPets");
        Robot.Run(0.5f);
        Robot.PressKey(Key.Escape);
        Robot.Run(0.1f);
        // About 0.7 seconds after the show began both must hold: the coins still fly, and the key
        // has led from the pets back to the home page.
        Assert.Equal((true, HomeSceneBottom.HomePage), (Rewards.CheckHaveReward(), HomeSceneBottom.Instance!.SelectBtnIndex));
    }

    [Fact]
    public void WhatIsBoughtMeanwhileIsShownInTheTownAsEver()
    {
        Home(coins: 5000, level: 40);
        Rewards.OnlyShowGetRewardAni([new RewardCellData(RewardType.Coin, 5000)]);
        Robot.Run(0.1f);
        Robot.Tap("btnShop");
        PurchaseManager.Instance!.StartPurchase(ProductRow.Rows.First(static product => product.Goods is not null).ID);
        Robot.RunUntil(static () => UIManager.GetUI<PaySuccessWindow>() is not null, "the thanks");
        // The shop was open when the purchase began, yet the home page is expected, with the coins
        // still in the air.
        Assert.Equal((true, HomeSceneBottom.HomePage), (Rewards.CheckHaveReward(), HomeSceneBottom.Instance!.SelectBtnIndex));
    }

    /// <summary>What flies ends with its scene.</summary>
    [Fact]
    public void TheNextLevelMayBeginWhileCoinsFly()
    {
        Home(coins: 5000);
        Rewards.OnlyShowGetRewardAni([new RewardCellData(RewardType.Coin, 5000)]);
        Robot.Run(0.2f);
        GameEntry.ChangeScene(ApplicationManager.GameScene);
        Robot.AwaitBoard();
        GameEntry.ChangeScene(ApplicationManager.HomeScene);
        Robot.AwaitHome();
        // After the way to the board and back the wallet is untouched, the counter shows all of
        // it, and no flight is left over from the scene that ended.
        Assert.Equal((5000, "5,000", false), (Wallet.Coin.Value, Robot.Find("coinTxt")!.Get<Text>()!.Value, Rewards.CheckHaveReward()));
    }

    /// <summary>
    /// Level and coins are set before Start, so the scene finds them when it builds its counters.
    /// The task window is marked as shown, or it could open by itself from its level on and get in
    /// the way of the taps.
    /// </summary>
    private void Home(int coins, int level = 5)
    {
        (Progress.SelectLevel.Value, Wallet.Coin.Value) = (level, coins);
        TasksManager.IsShowTaskWindow.Value = true;
        Start(ApplicationManager.HomeScene);
        Robot.Run(1.5f);
    }
}
