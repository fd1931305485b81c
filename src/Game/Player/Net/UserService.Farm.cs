using System.Text.Json.Nodes;

namespace Game;

/// <summary>What changes all the time.</summary>
public sealed partial class UserService
{
    private const string Everything = "";

    private readonly HashSet<string> news = [];

    /// <summary>Tells the server what the farm has now, and what it was paid with. All changes of a game step go in one message.</summary>
    public static void UpdateFarmData() => Instance?.Tell("FarmData");

    /// <summary>Tells the server which pets the player has now, and what they were paid with.</summary>
    public static void UpdatePetData() => Instance?.Tell("PetData");

    /// <summary>Tells the server all, with the rewards that the player got and what shows that they are paid: neither may come back without the other.</summary>
    public static void UpdateRewards() => Instance?.Tell(Everything);

    /// <summary>Tells the server how many team mates the player has helped, and what that was paid with.</summary>
    public static void UpdateHelps() => Instance?.Tell("HelpsCount");

    private void Tell(string part)
    {
        if (news.Count == 0) Loop.AtEndOfStep(SendNews);
        news.Add(part);
    }

    private void SendNews()
    {
        if (news.Contains(Everything))
        {
            news.Clear();
            // Until the server's record has been seen nothing is sent, and then all of it.
            UpUserInfo(isLoadUser ? null : [], null, isInit: false);
            return;
        }
        var record = SavedValues.WriteRecord();
        var message = new JsonObject
        {
            // By these two the server knows a game that was left behind by another one of the same player.
            ["Level"] = Progress.SelectLevel.Value, ["Stagelevel"] = Progress.SelectStageLevel.Value,
            ["Coin"] = Wallet.Coin.Value, ["Stars"] = Wallet.Star.Value,
        };
        foreach (var part in news) message[part] = record[part]?.DeepClone();
        news.Clear();
        UpUserInfo(message, null, isInit: false);
    }
}
