namespace Game;

/// <summary>Brings the special pieces that wins in a row have earned: a cart rolls over the board and throws them out.</summary>
public sealed class WinningStreakManager : LevelComponent<WinningStreakManager>
{
    private const string FxPath = "GameUI/WinningStreak/WinningTrolley_";
    private const float CheckEvery = 0.1f;

    /// <summary>Wins in a row before this level.</summary>
    public int WinningStreakNum { get; private set; }

    /// <summary>The cart hasn't given its pieces yet.</summary>
    public bool IsDue { get; private set; }

    public void InitManager()
    {
        WinningStreakNum = Streaks.GetWinningStreakNum();
        IsDue = WinningStreakNum > 0 && !Progress.CheckIsMapEventGame() && (LevelDataManage.Instance.SavedBoard?.IsCartDue ?? true);
    }

    public void ShowWinningStreak()
    {
        if (IsDue) Run(ShowReward());
    }

    // The player may play on until there is room for all pieces. On some boards that is never.
    private Steps ShowReward()
    {
        while (!CheckIsCanShowItems()) yield return CheckEvery;
        LevelTouchListener.Instance.DisableTouch();
        GameUI.Instance.DisableAllBtn();
        // Whoever closes the game now meets the cart again, and not a lost level.
        LevelDataManage.Instance.SaveBoardData();
        var cart = SceneObjectPool.CreateObject(FxPath + WinningStreakNum, GameManager.Instance.FXParent).Get<WinningStreakAnim>()!;
        yield return Wait.For(cart.Deliver());
        IsDue = false;
        if (GameStateManager.Instance.GameState == GameState.Playing) GameManager.Instance.EnableTouch();
        GameStateManager.Instance.CheckSaveBoardData();
        cart.Leave();
    }

    /// <summary>The board lies still, nobody has anything in hand, and each piece finds a plain one to replace.</summary>
    private bool CheckIsCanShowItems()
    {
        if (GameStateManager.Instance.IsStopOperation() || UIManager.GetNormalUICount() > 0 || LevelTouchListener.Instance.IsTouchDisabled()) return false;
        if (BoosterManager.Instance.IsBoosterSelected() || GameTutorialManage.Instance.IsTutorialing || ShuffleManager.Instance.IsShuffling) return false;
        if (LevelEntry.TakeItemList.Count > 0 || TakeItemManager.Instance.Owed.Count > 0 || GameStateManager.Instance.CheckState()) return false;
        var room = 0;
        foreach (var item in GameManager.Instance.ItemObjs)
            if (item?.IsCanChangeType() ?? false) room++;
        return room >= WinningStreakNum;
    }
}
