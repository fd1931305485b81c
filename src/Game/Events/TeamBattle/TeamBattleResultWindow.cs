/*
 * Reveals the outcome of a battle step by step and pays it out. OnOpen hides the parts before it
 * calls the base class. Tell then fetches the standings, lets the table come to rest, and shows
 * the place, the prizes and the button in that order. The button runs End, which claims the prize,
 * while Tell waits in CloseWhenClaimed.
 */
namespace Game;

/// <summary>A team battle that is over: the place of the player's team, and what it brings.</summary>
public sealed class TeamBattleResultWindow : ContestListWindow
{
    public SceneObject Result = null!;
    public Image TeamLogo = null!;
    public Text TxtRank = null!;

    /// <summary>One of the things that the player has won.</summary>
    public TaskRewardIcon Reward = null!;

    public StandingsTable TeamList = null!;
    public SceneObject BtnClaim = null!;
    public Text TxtBtn = null!;

    /// <summary>Rains on a team that has won something.</summary>
    public SceneObject FxWin = null!;

    protected override Contest Contest => Battle;

    private static ActivitiesTeamBattle Battle => ActivitiesTeamBattle.Instance;

    public override void OnOpen()
    {
        Result.SetActive(false);
        TeamList.Object.SetActive(false);
        BtnClaim.SetActive(false);
        FxWin.SetActive(false);
        base.OnOpen();
    }

    public void OnClickTeamCell(TeamBattleTeamListRow row) => TeamList.GoTo(row);

    public void OnClickClaim() => Run(End());

    protected override Steps Tell()
    {
        yield return Wait.For(FetchStandings());
        TeamList.Object.SetActive(true);
        TeamList.InitData(Battle.Teams, Battle.LastCups);
        yield return Wait.Until(() => TeamList.IsAtRest);
        // GetPrize looks up the places in the standings, so they must be fetched first. It can
        // hold a prize for the team's place and one for the player's own.
        var prizes = new RewardObjs(Battle.GetPrize()).RewardList;
        // TeamPlace is 0 if the player's team isn't listed, and index -1 would throw below.
        if (Battle.TeamPlace > 0)
        {
            TeamLogo.Sprite = TeamInfo.GetLogo(Battle.Teams[Battle.TeamPlace - 1].TeamLogo);
            TxtRank.Value = $"#{Battle.TeamPlace}";
            Result.SetActive(true);
            Result.PopFrom(0.3f, 0.4f);
        }
        Reward.Fill(prizes, static (icon, prize) => icon.InitRewardData(prize));
        FxWin.SetActive(prizes.Count > 0);
        if (prizes.Count > 0) AudioPlayManager.PlaySFX2D(AudioKey.UI_area_complete);
        TxtBtn.SetKey(prizes.Count > 0 ? "btn_claim" : "btn_close");
        BtnClaim.ShowSoftly(true);
        yield return Wait.For(CloseWhenClaimed());
    }

    private Steps End()
    {
        // Hidden while the claim runs, so that a second click can't start another.
        BtnClaim.SetActive(false);
        yield return Wait.For(Claim(Battle.GetPrize(), Reward.Object.Position, OnClickClose));
        // Without a connection the player can try again.
        BtnClaim.SetActive(true);
    }
}
