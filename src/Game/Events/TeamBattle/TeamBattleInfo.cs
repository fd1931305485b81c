namespace Game;

/// <summary>A team in a battle, as the server tells it.</summary>
public sealed class TeamBattleInfo : IStanding
{
    public string TeamName { get; set; } = "";
    public string TeamLogo { get; set; } = "";
    public string TeamID { get; set; } = "";
    public int TotalCupNum { get; set; }

    /// <summary>The server tells them only of the player's own team.</summary>
    public List<ContestUser> Users { get; set; } = [];

    public bool IsMine => TeamID == TeamService.Instance.GetMyTeamID();

    string IStanding.ID => TeamID;
    int IStanding.Cups => TotalCupNum;
}
