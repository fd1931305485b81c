using System.Text.Json.Nodes;

namespace Game;

/// <summary>What farm and pets change all the time.</summary>
public sealed partial class UserService
{
    private readonly HashSet<string> news = [];

    /// <summary>Tells the server what the farm has now, and what it was paid with. All changes of a game step go in one message.</summary>
    public static void UpdateFarmData() => Instance?.Tell("FarmData");

    /// <summary>Tells the server which pets the player has now, and what they were paid with.</summary>
    public static void UpdatePetData() => Instance?.Tell("PetData");

    private void Tell(string part)
    {
        if (news.Count == 0) Loop.AtEndOfStep(SendNews);
        news.Add(part);
    }

    private void SendNews()
    {
        var record = SavedValues.WriteRecord();
        var message = new JsonObject { ["Coin"] = Wallet.Coin.Value, ["Stars"] = Wallet.Star.Value };
        foreach (var part in news) message[part] = record[part]?.DeepClone();
        news.Clear();
        UpUserInfo(message, null, isInit: false);
    }
}
