namespace Game;

/// <summary>Lets a player without a team find one, or found it.</summary>
public sealed class NoTeamManger : Component
{
    public JumpArrows ScrollViewJoin = null!, ScrollViewSearch = null!;
    public InputField SearchText = null!;

    /// <summary>Turns while teams are awaited.</summary>
    public SceneObject LoadingPanel = null!;

    /// <summary>Nobody has a team of the name that was searched for.</summary>
    public SceneObject NoneFound = null!;

    public void OnClickSearch()
    {
        if (string.IsNullOrWhiteSpace(SearchText.Value))
        {
            UIManager.ShowTipsFloat("txt_tips_31");
            return;
        }
        NoneFound.SetActive(false);
        LoadingPanel.SetActive(true);
        TeamService.Instance.SearchTeamByName(SearchText.Value, teams =>
        {
            if (!Show(ScrollViewSearch, teams)) return;
            NoneFound.SetActive(teams!.Count == 0);
        });
    }

    public void OnSubmit(string text) => OnClickSearch();

    protected override void Shown()
    {
        LoadingPanel.SetActive(true);
        TeamService.Instance.GetRandomTeam(teams => Show(ScrollViewJoin, teams));
    }

    private bool Show(JumpArrows view, List<TeamInfo>? teams)
    {
        if (!this.Exists()) return false;
        LoadingPanel.SetActive(false);
        if (teams is null)
        {
            if (Object.IsActive) UIManager.ShowTipsFloat("txt_try_later");
            return false;
        }
        view.List.Show(teams.Count, (row, index) => row.Get<JoinTeamListRow>()!.InitData(teams[index]));
        view.List.ScrollTo(0);
        return true;
    }
}
