namespace Game;

/// <summary>
/// What follows a won level: moves that are left become special pieces, which go off and pay. All that they pay is decided, and the player's,
/// before the first of them does.
/// </summary>
public sealed class GameWinBonus : LevelComponent<GameWinBonus>
{
    private const float CheckEvery = 0.1f;

    /// <summary>Seconds for which the win is announced. A tap ends that, but not before it could be read.</summary>
    private const float BannerTime = 2.1f, LeastBannerTime = 0.5f;

    /// <summary>Between two of the moves left that fly onto the board.</summary>
    private const float MoveInterval = 0.22f;

    /// <summary>Blasts make new special pieces, now and then for minutes. What hasn't gone off by then is paid at once.</summary>
    private const float LongestFireworks = 15;

    /// <summary>Blasts make new special pieces, which pay too: about so many for each that is there.</summary>
    private const float Surprises = 0.5f;

    /// <summary>Coins that spring out of one piece when nothing is left that could go off.</summary>
    private const int LastHandful = 2;

    /// <summary>A move left that meets a red piece finds as many for the task: from here to just below that.</summary>
    private const int FewestHearts = 3, MostHearts = 6;

    private const string MoveToken = "Scenes/Game/GameFX/RemainingMoves/RemainingMoves";

    private Vector2 moveStartVector;

    /// <summary>Light balls on their way, whose coins are still to come.</summary>
    private int lightBallCount;

    private int movesFlyCount;

    private LevelWin? win;

    /// <summary>Coins of the win that haven't sprung out of anything yet.</summary>
    private int coinsLeft;

    /// <summary>Special pieces that the fireworks are expected to make.</summary>
    private int surprises;

    /// <summary>What moves left will find for the task, one after another.</summary>
    private readonly Queue<int> hearts = [];

    /// <summary>The player has won, and has all that the celebration is going to show.</summary>
    public bool IsBooked => win is not null;

    /// <summary>The chest in which the stars come.</summary>
    public int Chest { get; private set; }

    /// <summary>The player collects red pieces for the task that runs beside the levels.</summary>
    private static bool IsPotTask => TasksManager.CollectType == CollectType.Pot && Progress.SelectLevel.Value >= TasksManager.TaskOpenLevel && !Progress.CheckIsMapEventGame();

    /// <summary>The player has seen enough: pays everything that is still to come at once.</summary>
    public void ClickContinueBtn() => GameWin();

    /// <summary>A special piece goes off after the win and pays.</summary>
    public void CreateCoin(ItemObj item)
    {
        if (GameStateManager.Instance.GameState == GameState.Over) return;
        // Some are set off by others.
        if (item.GetItemType() == ItemType.Lightball && lightBallCount > 0) lightBallCount--;
        var coins = Share(CountPayments() + 1);
        coinsLeft -= coins;
        GameWinCoinManager.Instance.AddGameCoin(item, coins);
    }

    /// <summary>Decides what the win brings, and gives it to the player. Asked again, it only tells.</summary>
    public LevelWin Book()
    {
        if (win is not null) return win;
        var level = LevelDataManage.Instance;
        Chest = level.Stars.Chest;
        var payments = CountPayments();
        surprises = HasFireworks ? (int)MathF.Ceiling(payments * Surprises) : 0;
        for (payments += surprises; payments > 0; payments--) coinsLeft += level.GetMoveCoinCount();
        if (IsPotTask && HasFireworks)
            for (var found = Math.Min(GameUI.Instance.Move, CountRed()); found > 0; found--) hearts.Enqueue(Dice.Range(FewestHearts, MostHearts));
        var coins = (level.IsCoinGoal ? GameWinCoinManager.Instance.GetCoinTotal() : level.GetInitCoinCount()) + coinsLeft;
        win = new LevelWin(coins, level.Stars.Stars, GameTaskManager.Instance.CollectCount + hearts.Sum(), level.Points);
        LevelResult.Win(win);
        return win;
    }

    /// <summary>The level is won.</summary>
    public void Begin()
    {
        Book();
        moveStartVector = GameUI.Instance.GetMoveVec();
        Run(WinBonus());
    }

    // Every move left flies onto the board, becomes a special piece there, goes off and pays.
    private Steps WinBonus()
    {
        AudioPlayManager.PauseMusic2D(true);
        yield return 0.2f;
        while (GameManager.Instance.PlaneParent.Children.Count > 0) yield return 0.2f;
        LayerMaskManager.Instance.ShowMask(GameBtnType.ShowGameWinAni, 0.3f);
        yield return Wait.For(ShowBanner());
        LayerMaskManager.Instance.DisableMask();
        yield return 0.4f;

        GameStateManager.Instance.GameState = GameState.Win;
        GameWinCoinManager.Instance.InitManager();
        if (!HasFireworks)
        {
            GameWin();
            yield break;
        }
        GameUIWin.Instance.SetShowBtnContinue(true);
        GameGoalManager.Instance.DisableGoal();
        GameUI.Instance.ChangeMoveTxtOrder();
        EventService.Instance.UpLevelEvent(LevelDataManage.Instance.CurrLevel, EventLevelState.Success, GameUI.Instance.Move);
        while (GameUI.Instance.Move > 0)
        {
            GameUI.Instance.DelMove();
            MovesToItem();
            yield return MoveInterval;
        }
        while (movesFlyCount > 0) yield return CheckEvery;
        foreach (var item in GameManager.Instance.ItemObjs) (item?.Item as SpecialItem)?.GetReady();
        yield return 0.5f;
        var end = Clock.Now + LongestFireworks;
        while (IsCanRemoveSpecialOrItemsChange() && Clock.Now < end)
        {
            if (GetSpecialItem() is { } special) SetExplodeItem(special);
            yield return 0.05f;
        }
        yield return Wait.For(PayRest());
        yield return 0.3f;
        GameWin();
    }

    private static Steps ShowBanner()
    {
        var banner = GameUIWin.Instance.ShowTipWin();
        var end = Clock.Now + BannerTime;
        yield return LeastBannerTime;
        yield return Wait.Until(() => Clock.Now >= end || Pointers.Known.Any(static pointer => pointer.WentDown));
        if (Clock.Now >= end) yield break;
        AfterImage.Leave();
        banner.Destroy();
        // Moves left miss pieces that still fall.
        yield return Wait.Until(() => Clock.Now >= end || !GameManager.Instance.CheckItemsChange());
    }

    private static bool HasFireworks => !LevelDataManage.Instance.CheckIsPVE() && LevelDataManage.Instance.IsCountMoves;

    private void MovesToItem()
    {
        if (GameManager.Instance.GetRandomMatchItem(IsPotTask ? MatchType.Red : MatchType.None) is { } item) Run(FlyMove(item));
    }

    private Steps FlyMove(ItemObj item)
    {
        movesFlyCount++;
        AudioPlayManager.PlaySFX2D(AudioKey.Remaining_move_throw);
        var end = item.Object.Position;
        var token = SceneObjectPool.GetPoolObject(MoveToken, GameManager.Instance.FXParent);
        token.Object.Position = moveStartVector;
        token.Object.LocalScale = Vector2.One;
        yield return Wait.For(token.Object.MoveTo(end, Vector2.Distance(moveStartVector, end) / DataManage.SpeedMoviesFly));
        token.Object.ScaleTo(0, 0.1f);
        SceneObjectPool.DestroyPoolObject(token, 0.5f);
        ChangeItemType(item);
        movesFlyCount--;
    }

    private void ChangeItemType(ItemObj item)
    {
        AudioPlayManager.PlaySFX2D(AudioKey.Remaining_item_land_1);
        if (hearts.TryDequeue(out var found)) GameTaskManager.ShowTaskCollectFly(item.Object.Position, found);
        var pattern = (PatternType)Dice.Range((int)PatternType.Vertical, (int)PatternType.TShaped + 1);
        item.ChangeItemByPatternType(pattern, DataManage.Instance.GetExplodeIndex(), false);
    }

    private void SetExplodeItem(ItemObj item)
    {
        if (item.GetItemType() == ItemType.Lightball) lightBallCount++;
        item.WinTypeExplode(new ExplodeData(ExplodeType.Simple, item.Point));
    }

    private static bool IsCanRemoveSpecialOrItemsChange() =>
        FindSpecial(static _ => true) is not null || GameManager.Instance.CheckItemsChange() ||
        GameWinCoinManager.Instance.GetCoinFlyCount() > 0 || GameManager.Instance.PlaneParent.Children.Count > 0;

    private static ItemObj? GetSpecialItem() => FindSpecial(static item => item.IsCanSwap(false) && !item.IsSpecialItemCreating());

    private static ItemObj? FindSpecial(Func<ItemObj, bool> isWanted)
    {
        for (var row = DataManage.GridHeight - 1; row >= 0; row--)
            for (var col = DataManage.GridWidth - 1; col >= 0; col--)
                if (GameManager.Instance.GetItemObj(row, col) is { } item && item.IsSpecialItem() && isWanted(item)) return item;
        return null;
    }

    private void GameWin()
    {
        GameUIWin.Instance.SetShowBtnContinue(false);
        GameStateManager.Instance.GameState = GameState.Over;
        StopRoutines();
        GameStateManager.Instance.StopRoutines();
        GameManager.Instance.StopRoutines();
        TakeItemManager.Instance.StopRoutines();
        Audio.StopEffects();
        GameUI.Instance.CleanMoves();
        GameWinCoinManager.Instance.AddBeLeftCoin(coinsLeft + GameWinCoinManager.Instance.GetCoinFlyCount());
        foreach (var item in GameManager.Instance.ItemObjs) item?.CleanAllAnimations();
        ClearAir();
        LevelMoments.Won.Happen();
    }

    /// <summary>Everything that is still going to go off and pay.</summary>
    private int CountPayments()
    {
        var payments = GameUI.Instance.Move + movesFlyCount + lightBallCount;
        foreach (var item in GameManager.Instance.ItemObjs)
            if (item is not null && item.IsSpecialItem() && item.IsCanSwap(false)) payments++;
        return payments;
    }

    private static int CountRed()
    {
        var red = 0;
        foreach (var item in GameManager.Instance.ItemObjs)
            if (item?.GetMatchType() == MatchType.Red && item.GetItemType() == ItemType.Match) red++;
        return red;
    }

    // Each takes its part by lot. Nobody knows how many more will come, but as long as there are coins none goes off without.
    private int Share(int payments) => Math.Min(coinsLeft, Math.Max(1, (int)(coinsLeft / (payments + surprises) + Dice.Range(0, 1f))));

    // What surprises would have paid springs out all over the board. For a coin or two nobody has to wait: the counter gets them at the end.
    private Steps PayRest()
    {
        if (coinsLeft <= LastHandful) yield break;
        while (coinsLeft > 0 && GameManager.Instance.GetRandomMatchItem(MatchType.None) is { } item)
        {
            var coins = Math.Min(coinsLeft, LastHandful);
            coinsLeft -= coins;
            GameWinCoinManager.Instance.AddGameCoin(item, coins);
        }
        while (GameWinCoinManager.Instance.GetCoinFlyCount() > 0) yield return CheckEvery;
    }

    private static void ClearAir()
    {
        GameWinCoinManager.Instance.StopRoutines();
        Clear(GameManager.Instance.FXParent, static node => node.Name.Contains("lightball"));
        Clear(GameManager.Instance.PlaneParent, static _ => true);
        Clear(GameManager.Instance.CoinParent, static node => node.Get<GameWinCoinObj>() is not null);

        static void Clear(SceneObject parent, Func<SceneObject, bool> isWanted)
        {
            for (var i = parent.Children.Count - 1; i >= 0; i--)
                if (isWanted(parent.Children[i])) parent.Children[i].DestroyNow();
        }
    }
}
