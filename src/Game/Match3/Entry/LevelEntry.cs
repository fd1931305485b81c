namespace Game;

/// <summary>What it takes to begin a level: a life, and the helpers that come along.</summary>
public static class LevelEntry
{
    /// <summary>Special pieces that the player takes into the next level.</summary>
    public static readonly List<ItemType> TakeItemList = [];

    public const int GiftMoves = 2;

    /// <summary>The next level has more moves, as a gift.</summary>
    public static bool IsAddGameMove;

    /// <summary>The level on its way costs a life. It is taken when the level begins: a game that ends before has cost nothing.</summary>
    private static bool isLifeDue;

    static LevelEntry() => Statics.OnReset(static () =>
    {
        TakeItemList.Clear();
        IsAddGameMove = isLifeDue = false;
    });

    /// <summary>There is a life to take, or lives are free now.</summary>
    public static bool HasLife()
    {
        Lives.RefreshLifeCount();
        return Lives.IsLifeUnlimited || Lives.Life.Value > 0;
    }

    public static void Start(List<ItemType> helpers)
    {
        TakeItemList.Clear();
        TakeItemList.AddRange(helpers);
        isLifeDue = true;
        GameEntry.ChangeScene(ApplicationManager.GameScene);
    }

    /// <summary>Moves that were given for the level that begins now.</summary>
    public static int TakeGiftMoves()
    {
        var moves = IsAddGameMove ? GiftMoves : 0;
        IsAddGameMove = false;
        return moves;
    }

    /// <summary>The level begins.</summary>
    public static void TakeLife()
    {
        if (!isLifeDue) return;
        isLifeDue = false;
        Lives.RefreshLifeCount();
        Lives.IsTaken.Value = !Lives.IsLifeUnlimited && Lives.Life.Value > 0;
        if (!Lives.IsTaken.Value) return;
        // Lives come back from the moment on in which the first one is missing.
        if (Lives.Life.Value == Lives.MaxLife) Lives.LifeTimeCountDown!.RestartCurrentTime(clearTime: true);
        Lives.ReduceLife(notify: false);
    }
}
