namespace Game;

/// <summary>What it takes to begin a level: a life, and the helpers that come along.</summary>
public static class LevelEntry
{
    /// <summary>Special pieces that the player takes into the next level.</summary>
    public static readonly List<ItemType> takeItemList = [];

    static LevelEntry() => Statics.OnReset(takeItemList.Clear);

    /// <summary>Takes a life, unless lives are free now. False when there is none.</summary>
    public static bool TakeLife(bool notify)
    {
        GameEntry.RefreshLifeCount();
        if (Lives.isLifeUnlimite) return true;
        if (Lives.Life.Value <= 0) return false;
        // Lives come back from the moment on in which the first one is missing.
        if (Lives.Life.Value == DataManage.MAX_LIFE) GameEntry.lifeTimeCountDown!.RestarCurrentTime(clearTime: true);
        Lives.ReduceLife(notify);
        return true;
    }

    public static void Start(List<ItemType> helpers)
    {
        takeItemList.Clear();
        takeItemList.AddRange(helpers);
        GameEntry.ChangeScene(ApplicationManager.GameScene);
    }
}
