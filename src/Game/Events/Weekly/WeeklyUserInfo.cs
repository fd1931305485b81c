namespace Game;

/// <summary>Somebody's part in the contest of the week, as the server tells it.</summary>
public sealed class WeeklyUserInfo : ContestUser
{
    /// <summary>Empty for those without a team.</summary>
    public string TeamID { get; set; } = "";
    public string TeamName { get; set; } = "";
    public string TeamLogo { get; set; } = "";
}
