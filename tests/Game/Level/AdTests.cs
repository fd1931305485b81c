/*
 * Checks the places that offer a reward for watching an advertisement, in a level and at home. A
 * test brings the game to such a place with a TestChannel in Channel.Current, whose Ads name the
 * places that have something to show. Watch taps the button and then reports to the channel
 * whether the advertisement was seen to its end. The tests compare moves, pieces, coins, lives and
 * pending rewards before and after that, and read Shown for advertisements that came without a
 * button.
 */
namespace Game.Tests;

/// <summary>Where a platform has advertisements, each place offers them, and pays whoever saw one to its end, once.</summary>
public sealed class AdTests : GameTest
{
    [Fact]
    public void MovesForAnAdvertisementGrowFromOneToTheNext()
    {
        var ads = StartLevel(12, AdPosType.ResMove);
        RunOutOfMoves();
        Assert.False(Robot.Sees("btnContinue"));
        // Broken off, the advertisement pays nothing: the counter stays at 0, and the same button
        // has to answer again right after.
        Watch(ads, "btnWatchAD", isSeen: false);
        Assert.Equal(0, GameUI.Instance.Move);
        Watch(ads, "btnWatchAD");
        Watch(ads, "btnAd");
        Assert.Equal((5, GameState.Playing, 0), (GameUI.Instance.Move, GameStateManager.Instance.GameState, GameStateManager.Instance.GetReviveTimes()));
        Robot.RunUntil(static () => GameUI.Instance.MoveText.Number == 5, "all moves in the counter", 4);

        RunOutOfMoves();
        Watch(ads, "btnWatchAD");
        // This round goes on with btnPlay in place of a second advertisement and ends at 8. The
        // last one takes btnAd again and ends at 13, two more than the +11 of its offer.
        Robot.Tap("btnPlay");
        Robot.Run(0.1f);
        Assert.Equal(8, GameUI.Instance.Move);
        Robot.RunUntil(static () => GameUI.Instance.MoveText.Number == 8, "all moves in the counter", 4);

        // However many they become, there is a picture of them and a note for each.
        List<string> missed = [];
        EngineLog.Written += (kind, text, _) =>
        {
            if (kind == LogKind.Warning) missed.Add(text);
        };
        RunOutOfMoves();
        Assert.Equal("+11", UIManager.GetUI<GameFailContinueWindow>()!.ImgAddMove.TxtMoves.Value);
        Watch(ads, "btnWatchAD");
        Watch(ads, "btnAd");
        Robot.RunUntil(static () => GameUI.Instance.MoveText.Number == 13, "all moves in the counter", 5);
        Assert.Empty(missed);
    }

    [Fact]
    public void AGiftSpringsOutOfTheFirstSpecialPieceOnly()
    {
        var ads = StartLevel(12, AdPosType.GameGift);
        Assert.Equal(0, CountSpecial());
        GameUIGift.Instance.ShowGetAdGift(Vector2.Zero);
        Robot.Run(1.5f);
        Watch(ads, "adGift");
        Robot.RunUntil(static () => CountSpecial() == 1, "the gift on the board");
        // The channel reports the same end once more, without a new tap. A second piece on the
        // board would mean that the gift was paid twice.
        ads.EndAd(true);
        GameUIGift.Instance.ShowGetAdGift(Vector2.Zero);
        Robot.Run(2);
        Assert.Equal((1, false), (CountSpecial(), Robot.Sees("adGift")));

        // Cast walks the whole board cell by cell and allows for empty cells, which count as not
        // special.
        static int CountSpecial() => GameManager.Instance.ItemObjs.Cast<ItemObj?>().Count(static item => item?.IsSpecialItem() == true);
    }

    [Fact]
    public void TheCoinsOfAWinComeAgainAndFlyHome()
    {
        var ads = StartLevel(8, AdPosType.WinDoubleCoin, AdPosType.GameWin);
        GameGoalManager.Instance.DebugWin();
        Robot.RunUntil(static () => GameStateManager.Instance.GameState == GameState.Win, "the win");
        GameWinBonus.Instance.ClickContinueBtn();
        Robot.Run(1.5f);
        Assert.Equal([AdPosType.GameWin], ads.Shown);
        var window = UIManager.GetUI<GameWinWindow>()!;
        Assert.False(window.AdsCountView.IsActive);
        window.RefreshTxtAds(0.1f);
        Robot.Run(0.3f);
        Assert.Equal("ADs :1/0", window.TxtAdCount.Value);
        var coins = Wallet.Coin.Value;
        Watch(ads, "btnDouble");
        ads.EndAd(true);
        // With 50 coins in the wallet before the tap, 150 must be there after it and 100 in
        // WinCounts. The repeated report of the end adds nothing.
        Assert.Equal((coins * 3, coins * 2), (Wallet.Coin.Value, WinCounts.Get(WinCounts.Coins)));
        Assert.True(GameEntry.IsLoadingScene);
    }

    /// <summary>
    /// Moves that run out lead through the declined offer to one advertisement. Quitting by hand
    /// reaches the same GameFailWindow with none.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverGivesUpIsSparedTheOneAfterAFailure(bool isOutOfMoves)
    {
        var ads = StartLevel(12, AdPosType.GameFail);
        if (isOutOfMoves)
        {
            RunOutOfMoves();
            Robot.Tap("btnClose");
        }
        else UIManager.OpenUIWindow<GameQuitWindow>()!.OnClickQuit();
        Robot.RunUntil(() => Robot.Sees("GameFailWindow"), "the failure");
        Assert.Equal(isOutOfMoves ? 1 : 0, ads.Shown.Count);
    }

    [Fact]
    public void ALifeAndAGiftForTheNextLevel()
    {
        Progress.SelectLevel.Value = 12;
        Lives.Life.Value = 0;
        Start(ApplicationManager.HomeScene);
        var ads = new TestChannel { Ads = [AdPosType.AddLife, AdPosType.Booster] };
        Channel.Current = ads;
        Robot.Run(1.5f);
        UIManager.OpenUIWindow<LifeLackWindow>();
        Robot.Run(0.5f);
        Watch(ads, "btnAdFreeLife");
        Assert.Equal(1, Lives.Life.Value);

        Robot.Run(1);
        Robot.Tap(new Vector2(540, 960));
        // The life has to be put away first, or CheckHaveReward would still be true for it and the
        // checks on the gift below would prove nothing.
        Robot.RunUntil(static () => !RewardManager.Instance!.CheckHaveReward(), "the life in its place");
        UIManager.OpenUIWindow<GameStartWindow>()!.OnClickStartGame();
        Robot.Run(0.5f);
        Watch(ads, "btnClaim", isSeen: false);
        Assert.False(GameEntry.IsLoadingScene || RewardManager.Instance!.CheckHaveReward());
        UIManager.GetUI<GameStartWindow>()!.OnClickStartGame();
        Watch(ads, "btnClaim");
        Assert.True(RewardManager.Instance!.CheckHaveReward());
    }

    private TestChannel StartLevel(int level, params AdPosType[] ads)
    {
        Progress.SelectLevel.Value = level;
        GameTutorialManage.LearntLevel.Value = level;
        Start(ApplicationManager.GameScene);
        var channel = new TestChannel { Ads = [.. ads] };
        Channel.Current = channel;
        Robot.AwaitBoard();
        Robot.Run(0.5f);
        return channel;
    }

    /// <summary>
    /// The end is reported straight after the tap, with no time run in between. The pauses around
    /// it let a window come up before and the reward take effect after.
    /// </summary>
    private void Watch(TestChannel ads, string button, bool isSeen = true)
    {
        Robot.Run(0.5f);
        Robot.Tap(button);
        ads.EndAd(isSeen);
        Robot.Run(0.6f);
    }

    /// <summary>
    /// With 3 moves left the loop goes down to 1 through GameUI. The last move is taken through
    /// GameStateManager, after which the offer to go on comes up.
    /// </summary>
    private void RunOutOfMoves()
    {
        while (GameUI.Instance.Move > 1) GameUI.Instance.DelMove();
        GameStateManager.Instance.DelMove();
        Robot.RunUntil(static () => UIManager.GetUI<GameFailContinueWindow>() is not null, "the offer to go on");
        Robot.Run(1);
    }
}
