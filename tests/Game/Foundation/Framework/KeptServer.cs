using System.Text.Json.Nodes;

namespace Game.Tests;

/// <summary>A server that outlives the game which speaks with it.</summary>
internal sealed class KeptServer : FakeServer
{
    /// <summary>Where it keeps the id of a race that the player has won, until it is claimed.</summary>
    public const string Race = "Race";

    private readonly string file;

    public KeptServer(string folder)
    {
        file = Path.Combine(folder, "server.json");
        if (File.Exists(file)) Record = JsonNode.Parse(File.ReadAllText(file))!.AsObject();
        if (Record.ContainsKey(Race)) HoldRace();
    }

    public override async Task<string> Post(string address, HttpContent content)
    {
        var answer = await base.Post(address, content);
        Save();
        return answer;
    }

    public void Save() => SafeFile.Write(file, Record.ToJsonString());

    private void HoldRace()
    {
        _ = new FakeRace(this) { Id = Record[Race]!.ToString(), Cups = 15, Others = [0, 0, 0, 0] };
        var claim = Answers["activities/boat_getreward"];
        Answers["activities/boat_getreward"] = message =>
        {
            Record[Race] = "";
            return claim(message);
        };
    }
}
