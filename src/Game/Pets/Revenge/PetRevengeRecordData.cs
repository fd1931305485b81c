namespace Game;

/// <summary>Another player's pets were on the farm.</summary>
/// <param name="Attacker">Who it was, and with whom.</param>
/// <param name="TimeStamp">When, in seconds since 1970.</param>
/// <param name="GoodList">What they would have carried off. Null when they were chased away.</param>
public sealed record PetRevengeRecordData(PetFireData Attacker, int TimeStamp, IReadOnlyList<GoodCountObj>? GoodList = null)
{
    /// <summary>The player's pets were stronger: when the others came, or when they were paid back.</summary>
    public bool IsResultWin { get; set; }

    /// <summary>The player hasn't seen it yet.</summary>
    public bool IsNew { get; set; }

    public bool IsRevenged { get; set; }

    public bool CanBeRevenged => !IsResultWin && !IsRevenged;
}
