using System.Diagnostics;
using Game;

namespace Desktop.Tests;

/// <summary>The whole game without a window, and its own server as a program beside it.</summary>
public sealed class ServerProcessTests : IDisposable
{
    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory();
    private ServerProcess server;
    private Stage stage = null!;

    public ServerProcessTests() => server = new ServerProcess(Path.Combine(data.FullName, "Server"));

    public void Dispose()
    {
        Statics.Reset();
        server.Dispose();
        data.Delete(true);
    }

    [Fact]
    public void ProgressOutlivesTheServerAndItsOwnFolder()
    {
        Play();
        Progress.SelectLevel.Value = 12;
        Wallet.Coin.Value = 340;
        var isSent = false;
        UserService.Instance!.UpUserInfo(null, () => isSent = true, isInit: false);
        Wait(() => isSent, "the upload");

        Process.GetProcessById(server.Id).Kill();
        Statics.Reset();
        Directory.Delete(DataFolderPath, recursive: true);
        Play();
        Assert.Equal((12, 340), (Progress.SelectLevel.Value, Wallet.Coin.Value));
    }

    [Fact]
    public void ADeveloperBeginsAtAnyLevelAndOnAnyDay()
    {
        Play();
        Progress.SelectLevel.Value = 60;
        var isSent = false;
        UserService.Instance!.UpUserInfo(null, () => isSent = true, isInit: false);
        Wait(() => isSent, "the upload");
        server.Dispose();

        var saturday = new DateTimeOffset(2031, 3, 8, 18, 0, 0, TimeSpan.Zero);
        var outside = new Online(data.FullName);
        outside.TravelTo(saturday);
        server = new ServerProcess(Path.Combine(data.FullName, "Server"), outside.Travelled);
        stage = GameStart.Open(DataFolderPath, outside, findServer: () => server.Access);
        Shortcut.ToLevel(45);
        Wait(static () => UserService.Instance!.IsLoadUser(), "the player's record");
        Assert.Equal((45, saturday.Date), (Progress.SelectLevel.Value, TimeServices.Instance.GetCurrDateTime().Date));
    }

    private void Play()
    {
        stage = GameStart.Open(DataFolderPath, new Online(data.FullName), findServer: () => server.Access);
        Wait(static () => UserService.Instance!.IsLoadUser(), "the player's record");
    }

    // The server takes real time, whatever time it is in the game.
    private void Wait(Func<bool> condition, string what)
    {
        for (var start = Stopwatch.GetTimestamp(); !condition(); Thread.Sleep(2))
        {
            Assert.True(Stopwatch.GetElapsedTime(start).TotalSeconds < 120, $"{what} did not come");
            stage.Step();
        }
    }

    private string DataFolderPath => Path.Combine(data.FullName, "Progress");

    private sealed class Online(string accountFolder) : Outside
    {
        private readonly DesktopOutside desktop = new(accountFolder);
        public override DateTimeOffset Now => desktop.Now + Travelled;
        public override string AccountFolder => accountFolder;
        public override Task<string> Post(string address, HttpContent content) => desktop.Post(address, content);
    }
}
