namespace Game;

/// <summary>What it takes to begin a level: a life, and the helpers that come along.</summary>
internal static class LevelEntry
{
    /// <summary>Takes a life, unless lives are free now. False when there is none.</summary>
    public static bool TakeLife(bool notify)
    {
        GameEntry.RefreshLifeCount();
        var user = UserData.Instance;
        if (user.isLifeUnlimite) return true;
        if (user.GetLife() <= 0) return false;
        // Lives come back from the moment on in which the first one is missing.
        if (user.GetLife() == DataManage.MAX_LIFE) GameEntry.lifeTimeCountDown!.RestarCurrentTime(clearTime: true);
        user.ReduceLife(notify);
        return true;
    }

    public static void Start(List<ItemType> helpers)
    {
        var taken = UserData.Instance.takeItemList;
        taken.Clear();
        taken.AddRange(helpers);
        GameEntry.ChangeScene(ApplicationManager.GameScene);
    }
}
