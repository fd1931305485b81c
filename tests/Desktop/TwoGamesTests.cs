using System.Text.Json.Nodes;
using Game;

namespace Desktop.Tests;

/// <summary>One player with two games, as on a computer at home and one on the way.</summary>
public sealed class TwoGamesTests : OnlineTest
{
    private int answers;

    /// <summary>What the other game sends goes out from this one: the server can't tell them apart.</summary>
    [Fact]
    public void TheOneThatWasLeftBehindOverwritesNothing()
    {
        Play();
        EngineLog.Written += (_, text, _) => answers += text.StartsWith("UpUserData", StringComparison.Ordinal) ? 1 : 0;
        Progress.SelectLevel.Value = 50;
        Send(static () => UserService.Instance!.UpUserInfo(null, null, isInit: false));
        Ask("users/updateUserInfo", new() { ["Level"] = 60, ["Coin"] = 900, ["Stars"] = 90, ["HelpsCount"] = 9, ["FarmData"] = new JsonObject { ["StoreLevel"] = 9 } });

        Wallet.Coin.Value = 5;
        Send(UserService.UpdateFarmData);
        Send(UserService.UpdatePetData);
        Send(UserService.UpdateHelps);
        Send(UserService.UpdateRewards);
        var record = Ask("users/getUserInfo", new() { ["Level"] = 1 });
        Assert.Equal((60, 900, 90, 9, 9), (Number("Level"), Number("Coin"), Number("Stars"), Number("HelpsCount"), (int)record["FarmData"]!["StoreLevel"]!));

        int Number(string member) => (int)record[member]!;
    }

    private void Send(Action news)
    {
        var before = answers;
        news();
        Wait(() => answers > before, "an answer");
    }

    private JsonNode Ask(string function, JsonObject message)
    {
        JsonNode? answer = null;
        ServicesManager.Instance!.ReqServerData(function, message, (_, data) => answer = data);
        Wait(() => answer is not null, "an answer");
        return answer!;
    }
}
