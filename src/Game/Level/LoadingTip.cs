namespace Game;

/// <summary>Which tip the player reads on the way to a level or home.</summary>
public static class LoadingTip
{
    private const int Count = 6;

    public static int Choose() => For(Progress.SelectLevel.Value, Progress.CheckIsMapEventGame());

    /// <summary>Counted from 0. The first levels have their own, later ones any.</summary>
    public static int For(int level, bool isMapEvent)
    {
        var played = isMapEvent ? level : level - 1;
        return played < Count ? Math.Max(played - 2, 0) : Dice.Range(0, Count);
    }
}
