namespace Game;

/// <summary>What the townspeople still have to say to the player. A talk stays on the list until its end.</summary>
public static class RoleEventManager
{
    /// <summary>The first lines of those talks, as "10004,10010".</summary>
    private static readonly Saved<string> MapEventListStr = new("MapData", "MapEventListStr");

    /// <summary>The numbers of build steps, and the talks about them.</summary>
    private static readonly Dictionary<int, int> AboutSteps = new() { [2] = 10004, [3] = 10010, [8] = 10030, [22] = 10040 };

    /// <summary>Some build steps are worth a word. Call it in the game step that pays for the step, and the word can't get lost.</summary>
    /// <param name="index">The number of the build step.</param>
    public static void CheckRoleTalk(int index)
    {
        if (AboutSteps.TryGetValue(index, out var talk)) AddEventToList(talk);
    }

    /// <summary>What stands on the map since the build step that a talk is about, or null.</summary>
    public static SceneObject? FindTopic(int eventID)
    {
        var steps = AreaBuildingRow.Rows.Where(step => AboutSteps.GetValueOrDefault(step.Index) == eventID).ToList();
        return steps is [var about] ? GameMapManager.Instance?.FindGood<AreaGoodView>(good => good.GoodIsShow && AreaBuildings.FindByGood(good.ShowID) == about)?.Object : null;
    }

    public static void AddEventToList(int eventID)
    {
        var waiting = Waiting();
        if (!waiting.Contains(eventID)) Save(waiting.Append(eventID));
    }

    public static void DelRoleEvent(int eventID)
    {
        var waiting = Waiting();
        if (waiting.Remove(eventID)) Save(waiting);
    }

    /// <summary>Opens the talk that waits longest. False when nobody has anything to say.</summary>
    public static bool ShowNextEvent()
    {
        if (MapEventListStr.Value == "" || Waiting() is not [var first, ..]) return false;
        UIManager.OpenUIWindow<RoleTalkWindow>()?.InitData(first);
        return true;
    }

    // Older games may have saved talks that there are no more.
    private static List<int> Waiting() =>
        [.. MapEventListStr.Value.Split(',').Select(StaticFuns.StrToInt).Where(static id => RoleEventsRow.Find($"{id}") is not null)];

    private static void Save(IEnumerable<int> waiting) => MapEventListStr.Value = string.Join(',', waiting);
}
