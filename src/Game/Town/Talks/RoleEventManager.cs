namespace Game;

/// <summary>What the townspeople still have to say to the player. A talk stays on the list until its end.</summary>
public static class RoleEventManager
{
    /// <summary>The first lines of those talks, as "10004,10010".</summary>
    private static readonly Saved<string> MapEventListStr = new("MapData", "MapEventListStr");

    // Older games may have saved talks that there are no more.
    private static readonly Parsed<List<RoleEventsRow>> Events = new(MapEventListStr,
        static text => [.. text.Split(',').Select(RoleEventsRow.Find).OfType<RoleEventsRow>()], static talks => string.Join(',', talks.Select(static talk => talk.ID)));

    static RoleEventManager() => Statics.OnReset(static () => CurrEvent = null);

    /// <summary>The talk for which somebody waits until the player has time, or null.</summary>
    public static RoleEventsRow? CurrEvent { get; private set; }

    /// <summary>Some build steps are worth a word. Call it in the game step that pays for the step, and the word can't get lost.</summary>
    /// <param name="index">The number of the build step.</param>
    public static void CheckRoleTalk(int index) => AddEventToList(RoleEventsRow.Rows.FirstOrDefault(talk => talk.Follows(index)));

    /// <summary>What stands on the map since the build step that a talk is about, or null.</summary>
    public static SceneObject? FindTopic(int eventID)
    {
        var steps = AreaBuildingRow.Rows.Where(step => RoleEventsRow.Get($"{eventID}").Follows(step.Index)).ToList();
        return steps is [var about] ? GameMapManager.Instance?.FindGood<AreaGoodView>(good => good.GoodIsShow && AreaBuildings.FindByGood(good.ShowID) == about)?.Object : null;
    }

    /// <summary>Somebody has something to say. The player is welcomed back once, and comforted when nobody else has a word for them.</summary>
    public static void AddEventToList(RoleEventsRow? talk)
    {
        var waiting = Events.Value;
        if (talk is null || waiting.Contains(talk)) return;
        var isHeard = talk.Kind switch
        {
            RoleEventType.Return => !IsWaiting(talk.Kind),
            RoleEventType.GameFail => waiting.Count == 0,
            _ => true
        };
        if (!isHeard) return;
        waiting.Add(talk);
        Events.Save();
    }

    public static bool IsWaiting(RoleEventType kind) => Events.Value.Exists(talk => talk.Kind == kind);

    public static void DelRoleEvent(int eventID) => Remove(talk => talk.ID == eventID);

    /// <summary>Opens the talk that waits longest of those that begin by themselves. False when there is none.</summary>
    public static bool ShowNextEvent()
    {
        if (Events.Value.Find(static talk => talk.Kind == RoleEventType.Normal) is not { } first) return false;
        UIManager.OpenUIWindow<RoleTalkWindow>()?.InitData(first.ID);
        return true;
    }

    /// <summary>Chooses who waits for the player now, and shows their head on the home screen.</summary>
    public static void OfferEvent()
    {
        var waiting = Events.Value;
        CurrEvent = Last(RoleEventType.Return) ?? Last(RoleEventType.New) ?? Last(RoleEventType.Talk);
        // Not every comfort is needed, unless there is no life left for another try.
        if (CurrEvent is null && (!LevelEntry.HasLife() || Dice.Range(0, 3) == 0)) CurrEvent = Last(RoleEventType.GameFail);
        BtnRoleEvent.Instance?.InitData(CurrEvent);

        RoleEventsRow? Last(RoleEventType kind) => waiting.FindLast(talk => talk.Kind == kind);
    }

    /// <summary>A level that somebody asked for is won: now they have to thank the player for it.</summary>
    public static void Won(LevelWin win)
    {
        if (!win.IsMapEvent || RoleEventsRow.Find($"{Progress.MapEventGameID}") is not { } game) return;
        // Whatever led to the level is settled.
        Remove(talk => LeadsTo(talk, game.ID));
        AddEventToList(RoleEventsRow.Find($"{game.Next}"));
    }

    // Lines only lead onwards.
    private static bool LeadsTo(RoleEventsRow line, int goal) =>
        line.ID == goal || ((int[])[line.Next, .. line.Options ?? []]).Any(next => next > line.ID && next <= goal && LeadsTo(RoleEventsRow.Get($"{next}"), goal));

    private static void Remove(Predicate<RoleEventsRow> which)
    {
        if (Events.Value.RemoveAll(which) > 0) Events.Save();
    }
}
