using System.Text.Json.Serialization;

namespace Game;

/// <summary>The rules for one place on one platform.</summary>
/// <param name="Platform">"ios" or "gp".</param>
/// <param name="AdType">"rv" for a film that gives something, else one that interrupts.</param>
/// <param name="MaxNum">Times a day.</param>
/// <param name="RemovedByPaying">Whoever has paid as much in all is spared.</param>
public sealed record AdPosCellConfig(
    [property: JsonPropertyName("ad_pos_id")] AdPosType AdPosId, [property: JsonPropertyName("platform")] string? Platform,
    [property: JsonPropertyName("ad_type")] string? AdType, [property: JsonPropertyName("max_num")] string? MaxNum,
    [property: JsonPropertyName("ad_remove_pay_all")] string? RemovedByPaying);
