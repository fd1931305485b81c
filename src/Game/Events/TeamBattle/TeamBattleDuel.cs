namespace Game;

/// <summary>Two crests that clash: the player's team, and the one it can overtake next, or that is after it.</summary>
public sealed class TeamBattleDuel : Component
{
    public Image OwnLogo = null!, RivalLogo = null!;
    public Text TxtOwn = null!, TxtRival = null!;

    /// <summary>How much of the cups of both is whose.</summary>
    public Image BarOwn = null!;
    public Text TxtLead = null!;

    /// <param name="teams">Best first.</param>
    public void Show(List<TeamBattleInfo> teams)
    {
        var place = teams.FindIndex(static team => team.IsMine);
        Object.SetActive(place >= 0 && teams.Count > 1);
        if (!Object.ActiveSelf) return;
        var (own, rival) = (teams[place], teams[place == 0 ? 1 : place - 1]);
        (OwnLogo.Sprite, TxtOwn.Value) = (TeamInfo.GetLogo(own.TeamLogo), own.TeamName);
        (RivalLogo.Sprite, TxtRival.Value) = (TeamInfo.GetLogo(rival.TeamLogo), rival.TeamName);
        var all = own.TotalCupNum + rival.TotalCupNum;
        this.CountTo(0.5f, all == 0 ? 0.5f : (float)own.TotalCupNum / all, 0.8f, part => BarOwn.Amount = part).Delay(0.5f).Ease(Ease.OutBack);
        var lead = own.TotalCupNum - rival.TotalCupNum;
        if (lead == 0) TxtLead.SetKey("txt_team_battle_even");
        else TxtLead.SetKey(lead > 0 ? "txt_team_battle_ahead" : "txt_team_battle_behind", Math.Abs(lead));
    }
}
