namespace Game;

/// <summary>What it takes to begin a level: a life, and the helpers that come along.</summary>
internal static class LevelEntry
{
    /// <summary>The level on its way costs a life. It is taken when the level begins: a game that ends before has cost nothing.</summary>
    private static bool isLifeDue;

    static LevelEntry() => Statics.OnReset(static () => isLifeDue = false);

    /// <summary>There is a life to take, or lives are free now.</summary>
    public static bool HasLife()
    {
        GameEntry.RefreshLifeCount();
        return UserData.Instance.isLifeUnlimite || UserData.Instance.GetLife() > 0;
    }

    public static void Start(List<ItemType> helpers)
    {
        var taken = UserData.Instance.takeItemList;
        taken.Clear();
        taken.AddRange(helpers);
        isLifeDue = true;
        GameEntry.ChangeScene(ApplicationManager.GameScene);
    }

    /// <summary>The level begins.</summary>
    public static void TakeLife()
    {
        if (!isLifeDue) return;
        isLifeDue = false;
        GameEntry.RefreshLifeCount();
        var user = UserData.Instance;
        if (user.isLifeUnlimite) return;
        // Lives come back from the moment on in which the first one is missing.
        if (user.GetLife() == DataManage.MAX_LIFE) GameEntry.lifeTimeCountDown!.RestarCurrentTime(clearTime: true);
        user.ReduceLife(notify: false);
    }
}
