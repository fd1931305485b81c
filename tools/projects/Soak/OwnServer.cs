using System.Text.Json.Nodes;
using LocalServer;

namespace Soak;

/// <summary>
/// The game's own server inside of a tool, on the game's clock and thread: every answer is there when the next step begins, and so is all
/// that it writes to the team.
/// </summary>
internal class OwnServer(string folder, int seed = 1) : Traveller(seed), IDisposable
{
    private const string Address = "https://server.example/api/";

    private readonly Keys keys = Keys.Open(folder);
    private Store? store;
    private GameServer? server;
    private (Line Line, Action<string> Heard, TaskCompletionSource Ended)? listener;

    /// <summary>What the server is to answer, by the name of the function, as it stands in "data". Other functions answer as always.</summary>
    public static Dictionary<string, string> Answers { get; } = [];

    /// <summary>All that the server keeps.</summary>
    public Store Store => store ??= Store.Open(folder);

    private GameServer Server => server ??= new GameServer(Store, new GameClock(this));

    public Task<ServerAccess> Find() => Task.FromResult(ServerAccess.Parse(keys.Describe(Address)));

    /// <summary>The answer in its envelope, for the game or for whoever plays without one.</summary>
    public JsonObject Answer(string function, JsonObject message)
    {
        if (Answers.TryGetValue(function, out var data)) return new JsonObject { ["code"] = 0, ["data"] = JsonNode.Parse(data) };
        var answer = Server.Answer(function, message);
        PassOn();
        return answer;
    }

    /// <summary>What the server does by itself every few seconds.</summary>
    public void LiveOn()
    {
        Server.LiveOn();
        PassOn();
    }

    /// <summary>Ends the line on which the game listens.</summary>
    public void HangUp()
    {
        listener?.Ended.TrySetResult();
        listener = null;
    }

    public sealed override async Task<string> Post(string address, HttpContent content)
    {
        var message = JsonNode.Parse(keys.Decipher(await content.ReadAsByteArrayAsync()))!.AsObject();
        var answer = await Carry(address[Address.Length..], message).ConfigureAwait(false);
        return keys.Encipher(answer.ToJsonString());
    }

    public override Task Listen(string address, Action<string> heard, CancellationToken end)
    {
        if (Server.Listeners.Admit(address.Split('=')[^1]) is not { } line) return base.Listen(address, heard, end);
        var ended = new TaskCompletionSource();
        end.Register(() => ended.TrySetResult());
        listener = (line, heard, ended);
        PassOn();
        return ended.Task;
    }

    public void Dispose()
    {
        store?.Dispose();
        Answers.Clear();
    }

    /// <summary>Brings a call of the game to the server, and the answer back.</summary>
    protected virtual Task<JsonObject> Carry(string function, JsonObject message) => Task.FromResult(Answer(function, message));

    private void PassOn()
    {
        if (listener is not var (line, heard, _)) return;
        while (line.Texts.Reader.TryRead(out var text)) heard(text);
        if (line.Texts.Reader.Completion.IsCompleted) HangUp();
    }

    private sealed class GameClock(Outside outside) : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => outside.Now.ToUniversalTime();
    }
}
