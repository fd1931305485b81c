using Gallery;

namespace Game;

/// <summary>What tools/gallery shows of the boat race.</summary>
internal static class BoatRaceStates
{
    public static Steps Invitation()
    {
        yield return Wait.For(Join(null, [], cups: 0));
        UIManager.OpenUIWindow<BoatRaceStartWindow>();
    }

    public static Steps Running() => Look([9, 7, 4, 2], cups: 6);

    public static Steps Won() => Look([15, 11, 9, 2], cups: 15);

    public static Steps Lost()
    {
        yield return Wait.For(Look([15, 15, 15, 2], cups: 9));
        yield return 2;
    }

    public static Steps NoConnection()
    {
        yield return Wait.For(Join("1", [9, 7, 4, 2], cups: 6));
        ServicesManager.FindServer = null;
        UIManager.OpenUIWindow<BoatRaceListWindow>();
    }

    public static Steps Chest()
    {
        yield return Wait.For(Running());
        yield return 0.5f;
        var window = UIManager.GetUI<BoatRaceListWindow>()!;
        window.OnClickChest(window.Object.GetInChildren<BoatRaceChest>()!);
    }

    public static void RaceOver() => UIManager.OpenUIWindow<ActivitiesRaceFailWindow>();

    public static Steps BeforeALevel()
    {
        yield return Wait.For(Join("1", [9, 7, 4, 2], cups: 6));
        UIManager.OpenUIWindow<GameStartWindow>();
    }

    public static Steps Home() => Join("1", [9, 7, 4, 2], cups: 6);

    private static Steps Look(int[] others, int cups)
    {
        yield return Wait.For(Join("1", others, cups));
        UIManager.OpenUIWindow<BoatRaceListWindow>();
    }

    /// <param name="race">Null for a player who has not joined yet.</param>
    private static Steps Join(string? race, int[] others, int cups)
    {
        string[] names = ["Marigold", "Otto the Great", "小麦", "Captain Turnip", "Rosie"];
        var rows = others.Append(cups).Select((count, index) => (Count: count, Index: index)).OrderByDescending(static row => row.Count).Select((row, place) => $$"""
            {"Name":"{{names[row.Index]}}","UserID":"{{(row.Index == 4 ? LoginService.UserID.Value : $"{row.Index}")}}","CupNum":{{row.Count}},"Rank":{{place + 1}},"DisplayHead":"{{row.Index + 2}}"}
            """);
        var standings = $$"""
            "users":[{{string.Join(',', rows)}}],"state":{{(cups >= 15 || others.Count(static count => count >= 15) >= 3 ? 0 : 1)}}
            """;
        OwnServer.Answers["activities/boat_getinfo"] = $$"""
            {"openTime":[{"index":1,"startDay":1,"endDay":7,"startHour":0,"endHour":23,"startMin":0,"endMin":59}],"boatRaceID":"{{race}}","endTime":"{{TimeServices.Instance.GetTimeStampSeconds() + 90000}}000",{{standings}}}
            """;
        OwnServer.Answers["activities/boat_getlist"] = "{" + standings + "}";
        OwnServer.Answers["activities/boat_getreward"] = "{}";
        var boats = ActivitiesBoatRace.Instance;
        boats.Begin();
        yield return 0.3f;
        boats.LastCups.Save(boats.Users.Select(static user => new RaceUser { UserID = user.UserID, CupNum = Math.Max(0, user.CupNum - 3) }));
    }
}
