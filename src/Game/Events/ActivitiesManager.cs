namespace Game;

/// <summary>All timed events.</summary>
public static class ActivitiesManager
{
    /// <summary>In the order in which they begin.</summary>
    private static IEnumerable<ITimedEvent> All => [];

    /// <summary>Starts the events, now that it is known what the player has.</summary>
    public static void InitLocalActivities()
    {
        foreach (var timed in All) timed.Begin();
    }

    /// <summary>Lets the events forget what the server's record has replaced.</summary>
    public static void ClearActivities()
    {
        foreach (var timed in All) timed.Clear();
    }
}
