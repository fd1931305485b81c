using System.Text.Json.Nodes;
using Game;

namespace Desktop.Tests;

/// <summary>One player with two games, as on a computer at home and one on the way.</summary>
public sealed class TwoGamesTests : OnlineTest
{
    private int answers;

    /// <summary>What the other game sends goes out from this one: the server can't tell them apart.</summary>
    /// <param name="level">After the last one the stages tell who has come further.</param>
    /// <param name="stage">Null while none was won.</param>
    [Theory]
    [InlineData(50, 1, 60, 1)]
    [InlineData(851, 5, 851, 90)]
    [InlineData(851, null, 851, 90)]
    public void TheOneThatWasLeftBehindOverwritesNothing(int level, int? stage, int levelThere, int stageThere)
    {
        Play();
        EngineLog.Written += (_, text, _) => answers += text.StartsWith("UpUserData", StringComparison.Ordinal) ? 1 : 0;
        Progress.SelectLevel.Value = level;
        if (stage is { } won) Progress.SelectStageLevel.Value = won;
        Send(static () => UserService.Instance!.UpUserInfo(null, null, isInit: false));
        Ask("users/updateUserInfo", new() { ["Level"] = levelThere, ["Stagelevel"] = stageThere, ["Coin"] = 900, ["Stars"] = 90, ["HelpsCount"] = 9, ["FarmData"] = new JsonObject { ["StoreLevel"] = 9 } });

        Wallet.Coin.Value = 5;
        Send(UserService.UpdateFarmData);
        Send(UserService.UpdatePetData);
        Send(UserService.UpdateHelps);
        Send(UserService.UpdateRewards);
        var record = Ask("users/getUserInfo", new() { ["Level"] = 1 });
        Assert.Equal((levelThere, stageThere), (Number("Level"), Number("Stagelevel")));
        Assert.Equal((900, 90, 9, 9), (Number("Coin"), Number("Stars"), Number("HelpsCount"), (int)record["FarmData"]!["StoreLevel"]!));

        Play();
        Wait(static () => Wallet.Coin.Value == 900, "the progress of the other game");
        Assert.Equal((levelThere, stageThere, 9), (Progress.SelectLevel.Value, Progress.SelectStageLevel.Value, StoreManager.FarmStoreLevel.Value));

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
