namespace Game;

/// <summary>A team in a battle, with what its place brings each member.</summary>
public sealed class TeamBattleTeamListRow : StandingCell
{
    public Image TeamIcon = null!;
    public Text TeamNameText = null!;

    protected override void Show(IStanding standing)
    {
        var team = (TeamBattleInfo)standing;
        TeamIcon.Sprite = TeamInfo.GetLogo(team.TeamLogo);
        TeamNameText.Value = team.TeamName;
    }

    protected override RewardCellData? GetReward(int place) => ActivitiesTeamBattle.FindTeamPrize(place)?.Reward.RewardList[0];
}
