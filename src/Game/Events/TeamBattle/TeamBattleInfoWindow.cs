/*
 * Leads the player into the battle, by way of the team page if they have no team. OnOpen picks the
 * texts, but OnClickStartBtn checks team and state afresh. SeeksTeam links two visits: it is set
 * on the way to the team page, and cleared when this window opens again.
 */
namespace Game;

/// <summary>Invites to a team battle, or to a team first, and tells how it works.</summary>
public sealed class TeamBattleInfoWindow : ContestStartWindow
{
    public Text TxtBtn = null!, TxtDesc = null!;

    /// <summary>What the first places bring.</summary>
    public List<TaskRewardIcon> Rewards = [];

    protected override Contest Contest => ActivitiesTeamBattle.Instance;

    private static TeamInfo? Team => TeamService.Instance.GetSelfTeamInfo();

    public override void OnOpen()
    {
        base.OnOpen();
        ActivitiesTeamBattle.Instance.SeeksTeam = false;
        // The missing team is tested first, so it outranks every state.
        TxtBtn.SetKey(Contest.GetState() switch
        {
            _ when Team is null => "btn_join",
            ActivitieState.Open => "btn_start",
            ActivitieState.Continue => "btn_continue",
            _ => "btn_close"
        });
        TxtDesc.SetKey(Team is null ? "txt_team_battle_join" : "txt_team_battle_hint");
    }

    protected override void Created()
    {
        base.Created();
        // Places count from 1, so icon 0 shows the first. Each icon needs a prize row with at
        // least one reward, or this throws.
        for (var i = 0; i < Rewards.Count; i++) Rewards[i].InitRewardData(ActivitiesTeamBattle.FindTeamPrize(i + 1)!.Reward.RewardList[0]);
    }

    public override void OnClickStartBtn()
    {
        if (Team is null)
        {
            OnClickClose();
            ActivitiesTeamBattle.Instance.SeeksTeam = true;
            HomeSceneBottom.Instance!.ChangeHomePage(HomeSceneBottom.TeamPage, init: false);
        }
        else if (Contest.GetState() != ActivitieState.Open) OnClickClose();
        else if (Team.Capacity < ActivitiesTeamBattle.FewestMembers) UIManager.ShowTipsFloat("txt_tips_41");
        else base.OnClickStartBtn();
    }
}
