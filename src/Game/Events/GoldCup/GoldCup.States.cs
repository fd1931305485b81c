/*
 * Sets up the gold cup for the gallery. Join writes made-up server answers, lets the contest begin
 * with them and, if cups were gained, saves an older table to compare with. Each state then opens
 * a window on top of that, so Join has to finish first. The states differ in the id, the cups, the
 * cups gained and the seconds left.
 */
using Gallery;

namespace Game;

/// <summary>What tools/gallery shows of the gold cup.</summary>
internal static class GoldCupStates
{
    private static readonly string[] Names = ["Marigold", "Otto the Great", "小麦", "Captain Turnip", "Nana Oak", "胡萝卜队长的菜园", "Pip", "Sir Bramble"];

    public static Steps Invitation()
    {
        yield return Wait.For(Join(null, cups: 0, gained: 0));
        UIManager.OpenUIWindow<GoldCupJoinWindow>();
    }

    public static Steps Rules()
    {
        yield return Wait.For(Join("1", cups: 52, gained: 0));
        UIManager.OpenUIWindow<GoldCupJoinWindow>();
    }

    public static Steps Running()
    {
        yield return Wait.For(Look<GoldCupListWindow>(cups: 52, gained: 0));
        yield return 1;
    }

    /// <summary>In the middle of overtaking others.</summary>
    public static Steps Climbing() => Look<GoldCupListWindow>(cups: 75, gained: 70);

    public static Steps Browsing()
    {
        yield return Wait.For(Look<GoldCupListWindow>(cups: 30, gained: 0));
        yield return 1.5f;
        UIManager.GetUI<GoldCupListWindow>()!.Table.Scroll.Place = Vector2.One;
    }

    public static Steps Chest()
    {
        yield return Wait.For(Running());
        var window = UIManager.GetUI<GoldCupListWindow>()!;
        window.OnClickChest(window.Chest);
    }

    /// <summary>
    /// 110 ties with the row of index 5. The sort is stable and the player's row comes last, so the
    /// place is 7.
    /// </summary>
    public static Steps Won() => End(cups: 110);

    /// <summary>
    /// 50 ties with index 20, which makes place 22.
    /// </summary>
    public static Steps ChestsOnly() => End(cups: 50);

    /// <summary>
    /// The lowest of the others has 130 - 29 * 4 = 14 cups, so 6 is last, place 31.
    /// </summary>
    public static Steps Nothing() => End(cups: 6);

    public static Steps NoConnection()
    {
        yield return Wait.For(Join("1", cups: 52, gained: 0));
        // Only after Join, which needs the answers to get the cup running; the window then finds
        // no server for its standings.
        ServicesManager.FindServer = null;
        UIManager.OpenUIWindow<GoldCupListWindow>();
    }

    private static Steps End(int cups)
    {
        // The end lies a minute in the past, so the cup counts as over.
        yield return Wait.For(Join("1", cups, gained: 0, seconds: -60));
        UIManager.OpenUIWindow<GoldCupResultWindow>();
        yield return 1.5f;
    }

    private static Steps Look<T>(int cups, int gained) where T : UIWindowBase
    {
        yield return Wait.For(Join("1", cups, gained));
        UIManager.OpenUIWindow<T>();
    }

    /// <param name="id">Null for a player who has not joined yet.</param>
    /// <param name="gained">Cups that the player has won since the last look.</param>
    private static Steps Join(string? id, int cups, int gained, int seconds = 90000)
    {
        var rows = Enumerable.Range(0, 30).Select(static index => (Name: Names[index % Names.Length], Id: $"{index}", Count: 130 - index * 4, Head: index % 9 + 1))
            .Append((Name: "Rosie", Id: LoginService.UserID.Value, Count: cups, Head: 6)).Select(static row => $$"""
            {"Name":"{{row.Name}}","UserID":"{{row.Id}}","CupNum":{{row.Count}},"DisplayHead":"{{row.Head}}"}
            """);
        // A null id leaves goldCupID empty. The 000 after the seconds makes milliseconds of them.
        OwnServer.Answers["activities/goldencup_getinfo"] = $$"""
            {"openTime":[{"index":1,"startDay":1,"endDay":7,"startHour":0,"endHour":23,"startMin":0,"endMin":59}],"goldCupID":"{{id}}","endTime":"{{TimeServices.Instance.GetTimeStampSeconds() + seconds}}000"}
            """;
        OwnServer.Answers["activities/goldencup_getList"] = $$"""{"data":[{{string.Join(',', rows)}}]}""";
        var cup = ActivitiesGoldCup.Instance;
        // The answers have to be in place before this call, and the short wait after it gives them
        // time to arrive.
        cup.Begin();
        yield return 0.05f;
        UserService.Instance!.Gifts.Clear();
        // The older table gives the others 4 cups fewer. With 75 cups and 70 gained, the player
        // had 5, below the lowest 10, and climbs from place 31 to 15.
        if (gained > 0) cup.LastCups.Save(Enumerable.Range(0, 30).Select(static index => new ContestUser { UserID = $"{index}", CupNum = 126 - index * 4 })
            .Append(new ContestUser { UserID = LoginService.UserID.Value, CupNum = cups - gained }));
    }
}
