/*
 * Keeps the server's record in a JSON file, so that a new instance on the same folder goes on
 * where the last one stopped. The constructor reads the record and sets up the contest named in
 * it; after that each Post is answered by the base class and then saved.
 */
using System.Text.Json.Nodes;

namespace Game.Tests;

/// <summary>A server that outlives the game which speaks with it.</summary>
internal sealed class KeptServer : FakeServer
{
    /// <summary>Where it keeps which contest the player is in, and the id of the one that is won until it is claimed.</summary>
    public const string Contest = "Contest", ContestID = "ContestID";

    private readonly string file;

    public KeptServer(string folder)
    {
        file = Path.Combine(folder, "server.json");
        if (File.Exists(file)) Record = JsonNode.Parse(File.ReadAllText(file))!.AsObject();
        if (Record.ContainsKey(Contest)) HoldContest($"{Record[Contest]}", $"{Record[ContestID]}");
    }

    public override async Task<string> Post(string address, HttpContent content)
    {
        var answer = await base.Post(address, content);
        Save();
        return answer;
    }

    public void Save() => SafeFile.Write(file, Record.ToJsonString());

    /// <summary>
    /// `functions` is both the contest's name and the start of its "activities/" addresses; `claim`
    /// is the ending of the request that takes the reward.
    /// </summary>
    private void HoldContest(string functions, string id)
    {
        var claim = "getreward";
        switch (functions)
        {
            case "boat" or "airship":
                _ = new FakeRace(this, functions, functions + "RaceID") { Id = id, Cups = 15, Others = [0, 0, 0, 0] };
                break;
            case "goldencup":
                _ = new FakeCup(this, functions, "goldCupID", "data") { Id = id, IsOver = true };
                claim = "getReward";
                // Registers the answer under the second spelling too, since the wrapper below
                // looks it up by `claim`.
                Answers["activities/goldencup_getReward"] = Answers["activities/goldencup_getreward"];
                break;
            case "teambattle":
                _ = new FakeCup(this, functions, "teamBattleID", "data") { Id = id, IsOver = true };
                break;
            case "weekly":
                _ = new FakeCup(this, functions, "weeklyID", "user") { Id = id, IsOver = true };
                claim = "join";
                break;
        }
        // Fetched before the entry is replaced, or the wrapper would call itself. Claiming empties
        // the id, and Post saves that, so it stays empty after a restart.
        var answer = Answers[$"activities/{functions}_{claim}"];
        Answers[$"activities/{functions}_{claim}"] = message =>
        {
            Record[ContestID] = "";
            return answer(message);
        };
    }
}
