using Gallery;

namespace Game;

/// <summary>Brings the states of races about.</summary>
internal static class RaceScenes
{
    private static readonly string[] Names = ["Marigold", "Otto the Great", "小麦", "Captain Turnip"];

    /// <param name="functions">Begins the names of the race's functions on the server.</param>
    /// <param name="id">Null for a player who has not joined yet.</param>
    /// <param name="goal">The cups of who has arrived.</param>
    /// <param name="prizes">The race is over when so many others have arrived.</param>
    /// <param name="more">What only this race tells, as members that end with a comma.</param>
    internal static Steps Join(Race race, string functions, string idMember, string? id, int[] others, int cups, int goal, int prizes, string more = "")
    {
        var rows = others.Select(static (count, index) => (Name: Names[index], Id: $"{index}", Count: count, Head: index + 2)).Append((Name: "Rosie", Id: LoginService.UserID.Value, Count: cups, Head: 6))
            .OrderByDescending(static row => row.Count).Select(static (row, place) => $$"""
            {"Name":"{{row.Name}}","UserID":"{{row.Id}}","CupNum":{{row.Count}},"Rank":{{place + 1}},"DisplayHead":"{{row.Head}}"}
            """);
        var standings = $$"""
            {{more}}"users":[{{string.Join(',', rows)}}],"state":{{(cups >= goal || others.Count(count => count >= goal) >= prizes ? 0 : 1)}}
            """;
        OwnServer.Answers[$"activities/{functions}_getinfo"] = $$"""
            {"openTime":[{"index":1,"startDay":1,"endDay":7,"startHour":0,"endHour":23,"startMin":0,"endMin":59}],"{{idMember}}":"{{id}}","endTime":"{{TimeServices.Instance.GetTimeStampSeconds() + 90000}}000",{{standings}}}
            """;
        OwnServer.Answers[$"activities/{functions}_getlist"] = "{" + standings + "}";
        OwnServer.Answers[$"activities/{functions}_getreward"] = "{}";
        race.Begin();
        yield return 0.3f;
        race.LastCups.Save(race.Users.Select(static user => new RaceUser { UserID = user.UserID, CupNum = Math.Max(0, user.CupNum - 2) }));
    }
}
