namespace Game;

/// <summary>Somebody's part in a race.</summary>
public sealed class RaceUser : ContestUser
{
    /// <summary>1 for the one who is ahead.</summary>
    public int Rank { get; set; }

    /// <summary>The place that gets a prize, or 0. Worked out here, whatever the server says.</summary>
    public int WinRank { get; set; }

    /// <summary>Has claimed this race already.</summary>
    public bool GetReward { get; set; }
}
