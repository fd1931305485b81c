namespace Game;

/// <summary>What the farm changes all the time.</summary>
public sealed partial class UserService
{
    private bool isFarmNews;

    /// <summary>Tells the server what the farm has now, and what it was paid with. All changes of a game step go in one message.</summary>
    public static void UpdateFarmData()
    {
        if (Instance is not { isFarmNews: false } service) return;
        service.isFarmNews = true;
        Loop.AtEndOfStep(service.SendFarmData);
    }

    private void SendFarmData()
    {
        isFarmNews = false;
        var record = SavedValues.WriteRecord();
        UpUserInfo(new() { ["Coin"] = Wallet.Coin.Value, ["Stars"] = Wallet.Star.Value, ["FarmData"] = record["FarmData"]?.DeepClone() }, null, isInit: false);
    }
}
