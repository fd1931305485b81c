using System.Diagnostics;
using Game;

namespace Desktop.Tests;

/// <summary>The whole game without a window, and its own server as a program beside it.</summary>
public abstract class OnlineTest : IDisposable
{
    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory();
    private protected ServerProcess Server { get; set; }
    protected Stage Stage { get; set; } = null!;

    protected OnlineTest() => Server = new ServerProcess(ServerFolder);

    protected string ServerFolder => Path.Combine(data.FullName, "Server");

    public void Dispose()
    {
        Statics.Reset();
        Server.Dispose();
        data.Delete(true);
        GC.SuppressFinalize(this);
    }

    protected string FolderOf(string player) => Path.Combine(data.FullName, player);

    /// <summary>Starts the game of a player, each of whom has folders of their own.</summary>
    protected void Play(string player = "Mia", Outside? outside = null)
    {
        Stage = GameStart.Open(FolderOf(player), outside ?? new Online(FolderOf(player) + "Account"), findServer: () => Server.Access);
        Wait(static () => UserService.Instance!.IsLoadUser(), "the player's record");
    }

    // The server takes real time, whatever time it is in the game.
    protected void Wait(Func<bool> condition, string what)
    {
        for (var start = Stopwatch.GetTimestamp(); !condition(); Thread.Sleep(2))
        {
            Assert.True(Stopwatch.GetElapsedTime(start).TotalSeconds < 120, $"{what} did not come");
            Stage.Step();
        }
    }

    protected class Online(string accountFolder) : Outside
    {
        private readonly DesktopOutside desktop = new(accountFolder);
        public override DateTimeOffset Now => desktop.Now + Travelled;
        public override string AccountFolder => accountFolder;
        public override Task<string> Post(string address, HttpContent content) => desktop.Post(address, content);
        public override Task Listen(string address, Action<string> heard, CancellationToken end) => desktop.Listen(address, heard, end);
    }
}
