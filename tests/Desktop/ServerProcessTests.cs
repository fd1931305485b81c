/*
 * Plays against a server process and checks what the server remembers when it or the player's
 * folder is gone, and how a developer's jump in level and time overrides it. Both tests first
 * upload progress, then end that server and open the game again.
 */
using System.Diagnostics;
using Game;

namespace Desktop.Tests;

public sealed class ServerProcessTests : OnlineTest
{
    [Fact]
    public void ProgressOutlivesTheServerAndItsOwnFolder()
    {
        Play();
        Progress.SelectLevel.Value = 12;
        Wallet.Coin.Value = 340;
        var isSent = false;
        UserService.Instance!.UpUserInfo(null, () => isSent = true, isInit: false);
        // The answer comes through a callback. Without this wait the server could be killed before
        // it has the record.
        Wait(() => isSent, "the upload");

        Process.GetProcessById(Server.Id).Kill();
        Statics.Reset();
        // With the local folder gone, 12 and 340 can only come back from the server.
        Directory.Delete(FolderOf("Mia"), recursive: true);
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
        Server.Dispose();

        var saturday = new DateTimeOffset(2031, 3, 8, 18, 0, 0, TimeSpan.Zero);
        var outside = new Online(FolderOf("Mia") + "Account");
        outside.TravelTo(saturday);
        // The new server gets the time that outside has travelled to and the game gets outside
        // itself, so both live on the same Saturday.
        Server = new ServerProcess(ServerFolder, outside.Travelled);
        Stage = GameStart.Open(FolderOf("Mia"), outside, findServer: () => Server.Access);
        // Level 45 lies below the uploaded 60, so the jump must also win over a record that is
        // further on.
        Shortcut.ToLevel(45);
        Wait(static () => UserService.Instance!.IsLoadUser(), "the player's record");
        Assert.Equal((45, saturday.Date), (Progress.SelectLevel.Value, TimeServices.Instance.GetCurrDateTime().Date));
    }
}
