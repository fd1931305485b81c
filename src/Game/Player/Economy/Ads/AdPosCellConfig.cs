namespace Game;

/// <summary>The rules for one place on one platform.</summary>
/// <param name="platform">"ios" or "gp".</param>
/// <param name="ad_type">"rv" for a film that gives something, else one that interrupts.</param>
/// <param name="max_num">Times a day.</param>
public sealed record AdPosCellConfig(AdPosType ad_pos_id, string? platform, string? ad_type, string? max_num);
