using System.Text.Json.Nodes;
using Game;

namespace LocalServer.Tests;

/// <summary>A server on a folder of its own for each test, spoken to over HTTP.</summary>
public abstract class ServerTest : IAsyncLifetime
{
    private Door door = null!;
    private GameServer server = null!;

    internal DirectoryInfo Folder { get; } = Directory.CreateTempSubdirectory();
    protected ServerAccess Access { get; private set; } = null!;
    protected HttpClient Web { get; } = new();

    public async Task InitializeAsync()
    {
        var keys = Keys.Open(Folder.FullName);
        server = new GameServer(Store.Open(Folder.FullName));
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

    protected Task<(int Code, JsonNode Data)> Call(string player, string function, JsonObject? message = null) =>
        Caller.Call(Web, Access, player, function, message);

    protected async Task DisposeServer()
    {
        await door.Close();
        door.Dispose();
        server.Dispose();
    }
}
