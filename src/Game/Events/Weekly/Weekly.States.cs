/*
 * The routines here bring the contest into one state and leave time to look at it. Begin gives
 * OwnServer a made-up answer, lets ActivitiesWeekly ask for it, and saves lower cups as those of
 * the last look. Look runs Begin first and opens the page after it, so the page finds both; Chest
 * and Team add a tap.
 */
using Gallery;

namespace Game;

/// <summary>What tools/gallery shows of the contest of the week.</summary>
internal static class WeeklyStates
{
    private static readonly string[] Names = ["Marigold", "Otto the Great", "小麦", "Captain Turnip", "Hazel", "Lars", "Linh", "Yuki", "Thijs", "Grandma Lu", "Maya", "Rosie"];

    public static Steps OnThePodium()
    {
        yield return Wait.For(Look(2));
        yield return 4;
    }

    public static Steps InTheMiddle()
    {
        yield return Wait.For(Look(7));
        yield return 4;
    }

    public static Steps Chest()
    {
        yield return Wait.For(OnThePodium());
        var page = HomeScene.Instance!.Object.GetInChildren<LeaderboardWeeklyManager>()!;
        page.OnClickRewardChest(page.Rewards.Find(static step => step.Index == 1)!);
    }

    public static Steps Team()
    {
        yield return Wait.For(InTheMiddle());
        var page = HomeScene.Instance!.Object.GetInChildren<LeaderboardWeeklyManager>()!;
        page.OnClickTeamCell((LeaderboardWeeklyListRow)page.ListContent.At(6)!);
    }

    public static Steps Won()
    {
        yield return Wait.For(Look(1, isOver: true));
        yield return 4;
    }

    public static Steps Lost()
    {
        yield return Wait.For(Look(9, isOver: true));
        yield return 4;
    }

    /// <summary>Seen from the town.</summary>
    public static Steps ChestWaits() => Begin(1, isOver: true);

    public static Steps NoConnection()
    {
        yield return Wait.For(Begin(2, isOver: false, id: ""));
        // Only after Begin has had its answer, and before the page opens.
        ServicesManager.FindServer = null;
        Show();
        yield return 1;
    }

    public static void Rules() => UIManager.OpenUIWindow<WeeklyInfoWindow>();

    private static void Show() => HomeScene.Instance!.ChangePage(1, init: false);

    private static Steps Look(int place, bool isOver = false)
    {
        yield return Wait.For(Begin(place, isOver));
        Show();
    }

    /// <param name="place">That of the player, who was further down at the last look.</param>
    private static Steps Begin(int place, bool isOver, string id = "1")
    {
        var others = 0;
        // The player takes the row at place, the others take Names in order. others goes up only
        // for them, and after the name is read, so name and ID match. It is never reset: enumerate
        // rows just once. Cups fall by 5 from 66 to 11.
        var rows = Enumerable.Range(1, 12).Select(at => at == place ? (Name: "Rosie", Id: LoginService.UserID.Value) : (Name: Names[others], Id: $"{others++}")).Select((user, index) => $$"""
            {"Name":"{{user.Name}}","UserID":"{{user.Id}}","DisplayHead":"{{(index * 5 + 2) % 9 + 1}}","CupNum":{{66 - index * 5}},"FarmPassEndTime":{{(index % 5 == 2 ? int.MaxValue : 0)}},"TeamID":"{{index}}","TeamName":"{{(index % 4 == 1 ? "" : index == 2 ? "Black Forest Bakers" : "Moonlight")}}","TeamLogo":"Common_icon_team_{{index % 5 + 1}}"}
            """);
        // The time is in seconds, and the 000 behind it makes milliseconds: ten seconds ago when
        // over, else 25 hours ahead.
        OwnServer.Answers["activities/weekly_getinfo"] = $$"""
            {"openTime":[{"index":1,"startDay":1,"endDay":7,"startHour":0,"endHour":23,"startMin":0,"endMin":59}],"weeklyID":"{{id}}","endTime":"{{TimeServices.Instance.GetTimeStampSeconds() + (isOver ? -10 : 90000)}}000","user":[{{string.Join(',', rows)}}]}
            """;
        var contest = ActivitiesWeekly.Instance;
        contest.Begin();
        // The answer must be in before contest.Users is read below.
        yield return 0.3f;
        // The player gains 12 cups and the others 2, which lets the player climb: at place 7, 36
        // cups were 24, while the 31 of place 8 were 29.
        contest.LastCups.Save(contest.Users.Select(static user => new ContestUser { UserID = user.UserID, CupNum = user.IsMine ? Math.Max(0, user.CupNum - 12) : user.CupNum - 2 }));
    }
}
