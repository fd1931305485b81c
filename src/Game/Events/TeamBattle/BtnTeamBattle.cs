namespace Game;

/// <summary>The team battle on the home page.</summary>
public sealed class BtnTeamBattle : ContestButton
{
    protected override Contest Contest => ActivitiesTeamBattle.Instance;

    protected override void Show(ActivitieState state)
    {
        base.Show(state);
        // Nobody is called to a battle that the team is too small for.
        if (state == ActivitieState.Open) SuccIcon.SetActive(TeamService.Instance.GetSelfTeamInfo() is not { Capacity: < ActivitiesTeamBattle.FewestMembers });
    }
}
