namespace Game;

/// <summary>Lets townspeople come up with something to say: at a first meeting, after a long absence, to comfort, or just so.</summary>
public static class RoleMeetings
{
    /// <summary>The talk with which the town welcomes new players.</summary>
    private const int Welcome = 10001;

    /// <summary>Before this level people leave the player alone with all that is new.</summary>
    private const int FirstLevel = 8;

    /// <summary>From here on people tell once more what they have told before.</summary>
    private const int RandomLevel = 3000;

    /// <summary>Seconds after which the player was missed.</summary>
    private const int LongAbsence = 3 * 86400;

    /// <summary>Whom the player has met, as "1001,1004".</summary>
    private static readonly Saved<string> RoleCollect = new("MapData", "RoleCollect", "1001");

    /// <summary>The talks that have begun today.</summary>
    private static readonly Saved<string> TodayShowEvent = new("MapData", "TodayShowEvent");

    /// <summary>Of a hundred visits to the town one more than so many bring a chat.</summary>
    private static readonly Saved<int> MapEventMaxCount = new("ConfigData", "MapEventMaxCount", 2) { Setting = "mapEventMaxCount" };

    private static IEnumerable<int> RolesOnMap => MapRoleManager.Instance?.Roles.Select(static role => role.Role.ID) ?? [];

    public static bool CheckRoleIsCollect(int roleID) => RoleCollect.HasId($"{roleID}");

    public static int GetCountRoleCollect() => RoleListRow.Rows.Count(static role => CheckRoleIsCollect(role.ID));

    /// <summary>The player comes to the town.</summary>
    public static void Arrive()
    {
        if (Progress.SelectLevel.Value >= FirstLevel)
        {
            if (GameEntry.GetOffLineTime() >= LongAbsence) RoleEventManager.AddEventToList(PickStart(RoleEventType.Return));
            // Strangers come one at a time.
            if (!RoleEventManager.IsWaiting(RoleEventType.New)) RoleEventManager.AddEventToList(GetRoleFirstEvent());
            if (Dice.Range(0, 100) <= MapEventMaxCount.Value) RoleEventManager.AddEventToList(PickStart(RoleEventType.Talk));
            if (Progress.SelectLevel.Value >= RandomLevel) RoleEventManager.AddEventToList(PickStart(RoleEventType.Normal));
        }
        RoleEventManager.OfferEvent();
    }

    /// <summary>The player has lost a level, or left it.</summary>
    public static void Lost(int? movesLeft)
    {
        if (Progress.SelectLevel.Value >= FirstLevel) RoleEventManager.AddEventToList(Pick(Starts(RoleEventType.GameFail).Where(static talk => CheckRoleIsCollect(talk.RoleID))));
    }

    /// <summary>Somebody begins to talk.</summary>
    public static void Begin(RoleEventsRow talk)
    {
        if (talk.Kind == RoleEventType.New) RoleCollect.AddId($"{talk.RoleID}");
        if (talk.IsStart && talk.Kind != RoleEventType.Build) TodayShowEvent.AddId($"{talk.ID}");
    }

    /// <summary>A new day has begun, and all may be said again.</summary>
    public static void CleanTodayShowEvent() => TodayShowEvent.Value = "";

    /// <summary>What somebody says about a thing that was built beside them, or null.</summary>
    public static RoleEventsRow? GetRandomBuildEvent() => Pick(Starts(RoleEventType.Build));

    private static RoleEventsRow? GetRoleFirstEvent() => Pick(Starts(RoleEventType.New).Where(static talk => !CheckRoleIsCollect(talk.RoleID) && RolesOnMap.Contains(talk.RoleID)));

    private static RoleEventsRow? PickStart(RoleEventType kind) => Pick(Starts(kind).Where(static talk => CheckRoleIsCollect(talk.RoleID) && RolesOnMap.Contains(talk.RoleID)));

    private static IEnumerable<RoleEventsRow> Starts(RoleEventType kind) =>
        RoleEventsRow.Rows.Where(talk => talk.IsStart && talk.Kind == kind && talk.ID != Welcome && !IsShownToday(talk));

    private static RoleEventsRow? Pick(IEnumerable<RoleEventsRow> talks) => talks.ToList() is { Count: > 0 } some ? Dice.Pick(some) : null;

    private static bool IsShownToday(RoleEventsRow talk) => TodayShowEvent.HasId($"{talk.ID}");
}
