using System.Globalization;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>The numbers that the server sets for all players. They are kept, so that the game also has them when it plays alone.</summary>
internal static class GameConfig
{
    private static readonly (string Member, string Record, string Key, FieldType Type)[] General =
    [
        ("feedbackEmail", "ConfigData", "FeedbackEmail", FieldType.String),
        ("mapEventMaxCount", "ConfigData", "MapEventMaxCount", FieldType.Int),
        ("likeGameLevel", "ConfigData", "LikeGameLevel", FieldType.Int),
        ("GameMaxLevel", "UserData", "GameMaxLevel", FieldType.Int),
        ("trackRegisterLv", "UserData", "TrackRegisterLv", FieldType.Int),
    ];

    /// <summary>Each is kept under its own name.</summary>
    private static readonly (string Member, string Record, FieldType Type)[] Farm =
    [
        ("PetEggTime", "PetData", FieldType.Int),
        ("PetWrestRefreshMaxTimesVIP", "PetData", FieldType.Int),
        ("PetWrestRefreshMaxTimesNormal", "PetData", FieldType.Int),
        ("PetRevengeMaxCountVIP", "PetData", FieldType.Int),
        ("PetFireMaxTimesNormal", "PetData", FieldType.Int),
        ("PetRevengeMaxCountNormal", "PetData", FieldType.Int),
        ("PetPowerBonus", "PetData", FieldType.String),
        ("PetDeployLock", "PetData", FieldType.String),
        ("PetFireSpeedLevel", "PetData", FieldType.Int),
        ("PetFireMaxTimesVIP", "PetData", FieldType.Int),
        ("PetEggMaxCountNormal", "PetData", FieldType.Int),
        ("PetEggMaxCountVIP", "PetData", FieldType.Int),
        ("PetChanceNormal", "PetData", FieldType.String),
        ("PetChanceVIP", "PetData", FieldType.String),
        ("FarmRoleVipPriceSacle", "FarmData", FieldType.Float),
        ("FarmRoleVipChanceNormal", "FarmData", FieldType.Int),
        ("FarmRoleVipChanceVIP", "FarmData", FieldType.Int),
        ("FarmOrderVipTicketSacle", "FarmData", FieldType.Float),
        ("FarmOrderVipCoinSacle", "FarmData", FieldType.Float),
        ("FarmOrderVipChanceNormal", "FarmData", FieldType.Int),
        ("FarmOrderVipChanceVIP", "FarmData", FieldType.Int),
        ("FarmStoreCapacityAddVIP", "FarmData", FieldType.Int),
    ];

    /// <summary>Takes over all values and the server's clock, or nothing when one of them is missing or of a wrong kind.</summary>
    public static bool TryTake(JsonNode? config)
    {
        List<Action> saves = [];
        try
        {
            var time = double.Parse(config!["timeStamp"]!.ToString(), CultureInfo.InvariantCulture);
            saves.Add(() => TimeServices.Instance.InitServerST(time));
            foreach (var (member, record, key, type) in General) saves.Add(Save(config[member]!, record, key, type));
            if (config["farmConfig"] is { } farm)
                foreach (var (member, record, type) in Farm) saves.Add(Save(farm[member]!, record, member, type));
            if (config["ad_pos"] is { } ads) saves.Add(() => RecordManager.SaveRecord("AdConfig", "AdPosConfig", ads.ToJsonString()));
        }
        catch (Exception error) when (error is FormatException or InvalidOperationException or NullReferenceException)
        {
            EngineLog.Error($"The server's settings can't be read: {error.Message}");
            return false;
        }
        foreach (var save in saves) save();
        return true;
    }

    private static Action Save(JsonNode value, string record, string key, FieldType type)
    {
        switch (type)
        {
            case FieldType.Int:
                var number = value.GetValue<int>();
                return () => RecordManager.SaveRecord(record, key, number);
            case FieldType.Float:
                // It comes as a text.
                var scale = float.Parse(value.ToString(), CultureInfo.InvariantCulture);
                return () => RecordManager.SaveRecord(record, key, scale);
            default:
                var text = value.GetValue<string>();
                return () => RecordManager.SaveRecord(record, key, text);
        }
    }
}
