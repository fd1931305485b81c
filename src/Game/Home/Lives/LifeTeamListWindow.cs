namespace Game;

/// <summary>The lives that team mates sent, to be taken one by one or all at once.</summary>
public sealed class LifeTeamListWindow : UIWindowBase
{
    private const float FlightTime = 0.5f;

    public SceneObject ListView = null!;
    public LifeTeamListCell ListCell = null!;

    /// <summary>Nobody has sent any.</summary>
    public SceneObject EmptyObj = null!;

    /// <summary>There is no team yet that could send some.</summary>
    public SceneObject TeamJoin = null!;

    public Text TxtJoin = null!;

    public SceneObject BtnRefill = null!, BtnRefillNull = null!, BtnRequest = null!, BtnJoin = null!;
    public Text TxtLifeTotal = null!;

    public SceneObject ViewLifeCount = null!;

    /// <summary>Takes the place of the counter while lives have no end.</summary>
    public SceneObject ViewUnlimited = null!;

    public Text TxtLifeCount = null!;

    /// <summary>A heart that is copied for each life on its way to the counter.</summary>
    public SceneObject ViewLifeFly = null!;

    public override void OnOpen()
    {
        EnableAllBtn();
        AddEventListener(GameEventEnum.TeamLifeChange);
        Lives.RefreshLifeCount();
        ViewLifeCount.SetActive(!Lives.IsLifeUnlimited);
        ViewUnlimited.SetActive(Lives.IsLifeUnlimited);
        TxtLifeCount.Set(Lives.Life.Value);
        ShowList();
    }

    public override void OnRefresh() => Run(FollowList());

    public void OnClickAdd(LifeTeamListCell cell) => TeamLives.Take(cell.Life, () =>
    {
        ShowLifeFly(cell.Heart);
        cell.Leave().OnComplete(OnRefresh);
    });

    /// <summary>Takes all that fit.</summary>
    public void OnClickRefill() => TeamLives.TakeAll(() =>
    {
        ShowLifeFly(BtnRefill);
        OnRefresh();
    });

    /// <summary>Team mates are found, and asked, on the page of the team.</summary>
    public void OnClickTeam()
    {
        OnClickClose();
        HomeSceneBottom.Instance!.ChangeHomePage(HomeSceneBottom.TeamPage, init: false);
    }

    // Nothing moves under a finger that is about to take the next one.
    private Steps FollowList()
    {
        while (ButtonAnimation.IsAnyBusy) yield return Wait.Frame;
        ShowList();
    }

    private void ShowList()
    {
        var canTake = !Lives.IsLifeUnlimited && Lives.Life.Value < Lives.MaxLife;
        ListCell.Fill(UserService.Instance!.LifeList.Values, (cell, life) => cell.InitData(life, canTake));
        ShowState(canTake);
    }

    private void ShowState(bool canTake)
    {
        var (isOpen, sent) = (Progress.SelectLevel.Value >= TeamService.OpenLevel, TeamLives.Count);
        var hasTeam = isOpen && (sent > 0 || TeamService.Instance.GetSelfTeamInfo() is not null);
        if (isOpen) TxtJoin.SetKey("txt_life_find_team");
        else TxtJoin.SetKey("txt_life_no_team", TeamService.OpenLevel);
        TeamJoin.SetActive(!hasTeam);
        BtnJoin.SetActive(!hasTeam);
        EmptyObj.SetActive(hasTeam && sent == 0);
        BtnRequest.SetActive(hasTeam && sent == 0);
        ListView.SetActive(isOpen && sent > 0);
        BtnRefill.SetActive(isOpen && sent > 0 && canTake);
        BtnRefillNull.SetActive(isOpen && sent > 0 && !canTake);
        TxtLifeTotal.Set(sent);
    }

    private void ShowLifeFly(SceneObject from)
    {
        var heart = ViewLifeFly.Copy();
        heart.SetActive(true);
        heart.Position = from.Position;
        heart.MoveTo(ViewLifeCount.Position, FlightTime).Ease(Ease.InBack).OnComplete(() =>
        {
            heart.Destroy();
            TxtLifeCount.Set(Lives.Life.Value);
            AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_get);
            HomeSceneHomeTab.Pulse(ViewLifeCount);
        });
    }
}
