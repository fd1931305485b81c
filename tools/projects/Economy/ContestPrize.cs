/*
 * Works out what a contest entry has earned, as rewards joined by "|". Of looks up the place in
 * the server's standings, and the type of the contest then decides whether place, cups or stage
 * count. Prize rows that don't exist are left out by Join, so no prize gives an empty string.
 */
using Server = LocalServer;

namespace Economy;

/// <summary>What a part in a contest is worth, by the server's own standings and the game's tables.</summary>
internal static class ContestPrize
{
    /// <summary>A reward string; empty for nothing.</summary>
    public static string Of(Server.Contest rules, Server.Entry entry)
    {
        var standings = rules.Rank(entry);
        // Places count from 1, and FindIndex gives -1 for a name that isn't there, so 0 means no
        // place. An entry with a team is looked up by its team.
        var place = Array.FindIndex(standings, standing => standing.Name == (entry.Team ?? entry.Player)) + 1;
        return rules switch
        {
            Server.GoldCup => OfGoldCup(entry.Cups, place),
            Server.BoatRace => entry.Cups >= ActivitiesBoatRace.Instance.Goal ? Join(ContestPrizeRow.Find($"Boat_{place}")) : "",
            Server.AirshipRace => (bool)rules.Describe(entry, entry.Stage, Nobody)["isWin"]! ? Join(ContestPrizeRow.Get($"Airship_{entry.Stage}")) : "",
            Server.TeamBattle => Join(ActivitiesTeamBattle.FindTeamPrize(place), ActivitiesTeamBattle.FindMatePrize(PlaceAmongMates(rules, entry))),
            _ => Join(ActivitiesWeekly.FindPrize(place)),
        };
    }

    private static string OfGoldCup(int cups, int place)
    {
        // The chests add up: with 25 cups, those at 10 and 20 pay, one at 30 doesn't. Boxes are
        // left out. GetReward below counts places from 0, hence place - 1.
        var chests = ActivitiesGoldCup.Chests.Where(chest => chest.Count <= cups).SelectMany(static chest => chest.Reward.Content.Split('|')).Where(static reward => !reward.StartsWith("Box"));
        return string.Join('|', ActivitiesGoldCup.GetReward(place - 1) is { } coins ? chests.Append($"{coins.RewardType}#{coins.Count}") : chests);
    }

    private static int PlaceAmongMates(Server.Contest battle, Server.Entry entry)
    {
        // First throws if the team isn't in the list, while a player missing from the team only
        // gives 0.
        var team = battle.DescribeList(entry, Nobody)["data"]!.AsArray().First(team => $"{team!["TeamID"]}" == entry.Team)!;
        return team["Users"]!.AsArray().ToList().FindIndex(mate => $"{mate!["UserID"]}" == entry.Player) + 1;
    }

    private static string Join(params ContestPrizeRow?[] rows) => string.Join('|', rows.OfType<ContestPrizeRow>().Select(static row => row.Reward.Content));

    private static System.Text.Json.Nodes.JsonObject Nobody(string name) => [];
}
