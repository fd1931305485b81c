using System.Globalization;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>The numbers that the server sets for all players. They are kept, so that the game also has them when it plays alone.</summary>
internal sealed class GameConfig
{
    private readonly List<Action> saves = [];

    private GameConfig(JsonNode config)
    {
        var user = UserData.Instance;
        Text(config, "feedbackEmail", user.SetFeedbackEmail);
        Int(config, "mapEventMaxCount", user.SetMapEventMaxCount);
        Int(config, "likeGameLevel", user.SetLikeGameLevel);
        Int(config, "GameMaxLevel", user.SetGameMaxLevel);
        Int(config, "trackRegisterLv", user.SetTrackRegisterLv);
        var time = double.Parse(config["timeStamp"]!.ToString(), CultureInfo.InvariantCulture);
        saves.Add(() => TimeServices.Instance.InitServerST(time));
        if (config["farmConfig"] is { } farm) AddFarm(farm, user);
        if (config["ad_pos"] is { } ads) saves.Add(() => user.SetAdPosConfig(ads.ToJsonString()));
    }

    /// <summary>Takes over all values and the server's clock, or nothing when one of them is missing or of a wrong kind.</summary>
    public static bool TryTake(JsonNode? config)
    {
        try
        {
            var values = new GameConfig(config!);
            foreach (var save in values.saves) save();
            return true;
        }
        catch (Exception error) when (error is FormatException or InvalidOperationException or NullReferenceException)
        {
            EngineLog.Error($"The server's settings can't be read: {error.Message}");
            return false;
        }
    }

    private void AddFarm(JsonNode farm, UserData user)
    {
        Int(farm, "PetEggTime", user.SavePetEggTime);
        Int(farm, "PetWrestRefreshMaxTimesVIP", user.SavePetWrestRefreshMaxTimesVIP);
        Int(farm, "PetWrestRefreshMaxTimesNormal", user.SavePetWrestRefreshMaxTimesNormal);
        Int(farm, "PetRevengeMaxCountVIP", user.SavePetRevengeMaxCountVIP);
        Int(farm, "PetFireMaxTimesNormal", user.SavePetFireMaxTimesNormal);
        Int(farm, "PetRevengeMaxCountNormal", user.SavePetRevengeMaxCountNormal);
        Text(farm, "PetPowerBonus", user.SavePetPowerBonus);
        Text(farm, "PetDeployLock", user.SavePetDeployLockData);
        Int(farm, "PetFireSpeedLevel", user.SavePetFireSpeedLevel);
        Int(farm, "PetFireMaxTimesVIP", user.SavePetFireMaxTimesVIP);
        Int(farm, "PetEggMaxCountNormal", user.SavePetEggMaxCountNormal);
        Int(farm, "PetEggMaxCountVIP", user.SavePetEggMaxCountVIP);
        Text(farm, "PetChanceNormal", user.SavePetChanceNormal);
        Text(farm, "PetChanceVIP", user.SavePetChanceVIP);
        Float(farm, "FarmRoleVipPriceSacle", user.SaveFarmRoleVipPriceSacle);
        Int(farm, "FarmRoleVipChanceNormal", user.SaveFarmRoleVipChanceNormal);
        Int(farm, "FarmRoleVipChanceVIP", user.SaveFarmRoleVipChanceVIP);
        Float(farm, "FarmOrderVipTicketSacle", user.SaveFarmOrderVipTicketSacle);
        Float(farm, "FarmOrderVipCoinSacle", user.SaveFarmOrderVipCoinSacle);
        Int(farm, "FarmOrderVipChanceNormal", user.SaveFarmOrderVipChanceNormal);
        Int(farm, "FarmOrderVipChanceVIP", user.SaveFarmOrderVipChanceVIP);
        Int(farm, "FarmStoreCapacityAddVIP", user.SaveFarmStoreCapacityAddVIP);
    }

    private void Int(JsonNode from, string member, Action<int> save) => Add(from[member]!.GetValue<int>(), save);

    private void Text(JsonNode from, string member, Action<string> save) => Add(from[member]!.GetValue<string>(), save);

    /// <summary>It comes as a text.</summary>
    private void Float(JsonNode from, string member, Action<float> save) =>
        Add(float.Parse(from[member]!.ToString(), CultureInfo.InvariantCulture), save);

    private void Add<T>(T value, Action<T> save) => saves.Add(() => save(value));
}
