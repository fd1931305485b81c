namespace Game;

/// <summary>Leads developers from one talk to the next.</summary>
public static class TalkTour
{
    /// <summary>The talk that was shown last.</summary>
    private static readonly Saved<int> EventDebugID = new("MapData", "EventDebugID");

    private static List<RoleEventsRow> Starts => [.. RoleEventsRow.Rows.Where(static row => row.IsStart)];

    /// <summary>How far the tour has come, as "3/27".</summary>
    public static string GetDebugPerStr() => $"{Starts.FindIndex(static row => row.ID == EventDebugID.Value) + 1}/{Starts.Count}";

    /// <summary>The talk after the one shown last; after the last one the first.</summary>
    public static RoleEventsRow DebugGetNextEvent()
    {
        var starts = Starts;
        var next = starts[(starts.FindIndex(static row => row.ID == EventDebugID.Value) + 1) % starts.Count];
        EventDebugID.Value = next.ID;
        return next;
    }
}
