using System.Text.Json.Serialization;

namespace Game;

/// <summary>Reads what the server tells of contests.</summary>
[JsonSourceGenerationOptions(PropertyNameCaseInsensitive = true, NumberHandling = JsonNumberHandling.AllowReadingFromString)]
[JsonSerializable(typeof(List<ActivitiesTimeObj>))]
[JsonSerializable(typeof(List<ContestUser>))]
[JsonSerializable(typeof(List<TeamBattleInfo>))]
[JsonSerializable(typeof(List<WeeklyUserInfo>))]
[JsonSerializable(typeof(List<RaceUser>))]
internal sealed partial class ContestJson : JsonSerializerContext;
