namespace Game;

/// <summary>The lives that the player has for levels.</summary>
public static class Lives
{
    private const int LivesAtFirst = 5;

    public static readonly Saved<int> Life = new("UserData", "Life", LivesAtFirst);

    /// <summary>Lives without end are running.</summary>
    public static bool isLifeUnlimite;

    static Lives() => Statics.OnReset(static () => isLifeUnlimite = false);

    /// <summary>Adds lives, but never beyond what the player can hold now.</summary>
    public static void AddLife(int delta, bool notify) => SaveLife(Math.Min(DataManage.MAX_LIFE, Life.Value + delta), notify);

    public static void ReduceLife(bool notify) => SaveLife(Math.Max(0, Life.Value - 1), notify);

    private static void SaveLife(int lives, bool notify)
    {
        Life.Value = lives;
        if (notify) GlobalEvent.DispatchEvent(GameEventEnum.LifeChange);
    }
}
