/*
 * Shows IconLeader for the member whose ID is the team's CreateUserId, and offers the first reward
 * of the place's mate prize, or null without one.
 */
namespace Game;

/// <summary>A member of the player's team in a battle.</summary>
public sealed class TeamBattleUserListRow : ContestUserCell
{
    public SceneObject IconLeader = null!;

    protected override void Show(IStanding standing)
    {
        base.Show(standing);
        IconLeader.SetActive(standing.ID == TeamService.Instance.GetSelfTeamInfo()?.CreateUserId);
    }

    protected override RewardCellData? GetReward(int place) => ActivitiesTeamBattle.FindMatePrize(place)?.Reward.RewardList[0];
}
