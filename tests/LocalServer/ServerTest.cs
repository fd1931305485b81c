using System.Text.Json.Nodes;
using Game;

namespace LocalServer.Tests;

/// <summary>A server on a folder of its own for each test, spoken to over HTTP.</summary>
public abstract class ServerTest : IAsyncLifetime
{
    /// <summary>Keys take long to make, and all servers may have the same.</summary>
    private static readonly Lazy<string> KeysText = new(static () =>
    {
        var folder = Directory.CreateTempSubdirectory();
        Keys.Open(folder.FullName);
        var text = File.ReadAllText(Path.Combine(folder.FullName, "keys.txt"));
        folder.Delete(true);
        return text;
    });

    private Door door = null!;
    private GameServer server = null!;

    internal DirectoryInfo Folder { get; } = Directory.CreateTempSubdirectory();
    protected ServerAccess Access { get; private set; } = null!;
    protected HttpClient Web { get; } = new();

    /// <summary>The computer's clock. It stands still, so that a test can tell what time it is.</summary>
    protected DateTimeOffset Now { get; set; } = new(2027, 3, 1, 8, 0, 0, default);

    public async Task InitializeAsync()
    {
        File.WriteAllText(Path.Combine(Folder.FullName, "keys.txt"), KeysText.Value);
        var keys = Keys.Open(Folder.FullName);
        server = new GameServer(Store.Open(Folder.FullName), new Clock(this));
        door = await Door.Open(new Gate(Task.FromResult(keys), Task.FromResult(server)));
        Access = ServerAccess.Parse(keys.Describe(door.Address));
    }

    public async Task DisposeAsync()
    {
        await DisposeServer();
        Web.Dispose();
        Folder.Delete(true);
    }

    protected async Task Restart()
    {
        await DisposeServer();
        await InitializeAsync();
    }

    /// <summary>What the server does by itself every few seconds.</summary>
    protected void LiveOn() => server.LiveOn();

    protected Task<(int Code, JsonNode Data)> Call(string player, string function, JsonObject? message = null) =>
        Caller.Call(Web, Access, player, function, message);

    protected async Task DisposeServer()
    {
        server.Listeners.Close();
        await door.Close();
        door.Dispose();
        server.Dispose();
    }

    private sealed class Clock(ServerTest test) : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => test.Now;
    }
}
