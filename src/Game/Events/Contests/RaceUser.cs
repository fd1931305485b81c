namespace Game;

/// <summary>Somebody's part in a race, as the server tells it.</summary>
public sealed class RaceUser
{
    public string Name { get; set; } = "";
    public string UserID { get; set; } = "";
    public string DisplayHead { get; set; } = "";
    public string HeadFrame { get; set; } = "";

    /// <summary>Until then the name is written in gold, in seconds since 1970.</summary>
    public int FarmPassEndTime { get; set; }

    public int CupNum { get; set; }

    /// <summary>1 for the one who is ahead.</summary>
    public int Rank { get; set; }

    /// <summary>The place that gets a prize, or 0. Worked out here, whatever the server says.</summary>
    public int WinRank { get; set; }

    /// <summary>Has claimed this race already.</summary>
    public bool GetReward { get; set; }

    public bool IsMine => UserID == LoginService.UserID.Value;
}
