namespace Game;

/// <summary>Somebody below the podium in the contest of the week.</summary>
public sealed class LeaderboardWeeklyListRow : ContestUserCell
{
    public TeamLine TeamLine = null!;

    protected override void Show(IStanding standing)
    {
        base.Show(standing);
        var user = (WeeklyUserInfo)standing;
        TeamLine.Show(user.TeamName, user.TeamLogo, TxtName);
    }
}
