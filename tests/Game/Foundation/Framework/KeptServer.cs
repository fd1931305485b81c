using System.Text.Json.Nodes;

namespace Game.Tests;

/// <summary>A server that outlives the game which speaks with it.</summary>
internal sealed class KeptServer : FakeServer
{
    private readonly string file;

    public KeptServer(string folder)
    {
        file = Path.Combine(folder, "server.json");
        if (File.Exists(file)) Record = JsonNode.Parse(File.ReadAllText(file))!.AsObject();
    }

    public override async Task<string> Post(string address, HttpContent content)
    {
        var answer = await base.Post(address, content);
        Save();
        return answer;
    }

    public void Save() => SafeFile.Write(file, Record.ToJsonString());
}
