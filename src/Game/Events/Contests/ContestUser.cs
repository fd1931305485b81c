namespace Game;

/// <summary>Somebody's part in a contest, as the server tells it.</summary>
public class ContestUser : IStanding
{
    public string Name { get; set; } = "";
    public string UserID { get; set; } = "";
    public string DisplayHead { get; set; } = "";
    public string HeadFrame { get; set; } = "";

    /// <summary>Until then the name is written in gold, in seconds since 1970.</summary>
    public int FarmPassEndTime { get; set; }

    public int CupNum { get; set; }

    public bool IsMine => UserID == LoginService.UserID.Value;

    string IStanding.ID => UserID;
    int IStanding.Cups => CupNum;
}
