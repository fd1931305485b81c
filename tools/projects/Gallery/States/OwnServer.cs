using System.Text.Json.Nodes;
using LocalServer;

namespace Gallery;

/// <summary>The game's own server inside of the gallery: every answer is there when the next step begins.</summary>
internal sealed class OwnServer(string folder) : Outside, IDisposable
{
    private const string Address = "https://server.example/api/";

    private readonly Keys keys = Keys.Open(folder);
    private GameServer? server;

    /// <summary>What the server is to answer, by the name of the function, as it stands in "data". Other functions answer as always.</summary>
    public static Dictionary<string, string> Answers { get; } = [];

    private GameServer Server => server ??= new GameServer(Store.Open(folder), new GameClock());

    public Task<ServerAccess> Find() => Task.FromResult(ServerAccess.Parse(keys.Describe(Address)));

    public override async Task<string> Post(string address, HttpContent content)
    {
        var function = address[Address.Length..];
        var message = JsonNode.Parse(keys.Decipher(await content.ReadAsByteArrayAsync()))!.AsObject();
        var answer = Answers.TryGetValue(function, out var data) ? new JsonObject { ["code"] = 0, ["data"] = JsonNode.Parse(data) } : Server.Answer(function, message);
        return keys.Encipher(answer.ToJsonString());
    }

    public void Dispose()
    {
        server?.Dispose();
        Answers.Clear();
    }

    private sealed class GameClock : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => Current.Now.ToUniversalTime();
    }
}
