/*
 * Fills two lists of teams: suggestions each time the page is shown, and the results of a search
 * by name. Both requests end in Show, which hides the loading sign, tells of a failure and fills
 * the list it is given. Its result says whether the list was filled.
 */
namespace Game;

/// <summary>Lets a player without a team find one, or found it.</summary>
public sealed class NoTeamManger : Component
{
    public JumpArrows ScrollViewJoin = null!, ScrollViewSearch = null!;
    public InputField SearchText = null!;

    /// <summary>Is there while the field holds anything.</summary>
    public SceneObject BtnClear = null!;

    /// <summary>Turns while teams are awaited.</summary>
    public SceneObject LoadingPanel = null!;

    /// <summary>Nobody has a team of the name that was searched for.</summary>
    public SceneObject NoneFound = null!;

    public void OnClickSearch()
    {
        if (string.IsNullOrWhiteSpace(SearchText.Value))
        {
            SearchText.Refuse("txt_tips_31");
            return;
        }
        NoneFound.SetActive(false);
        LoadingPanel.SetActive(true);
        TeamService.Instance.SearchTeamByName(SearchText.Value, teams =>
        {
            // False means that the page is gone or the request failed. NoneFound then stays
            // hidden, since a failure doesn't prove that no such team exists.
            if (!Show(ScrollViewSearch, teams)) return;
            NoneFound.SetActive(teams!.Count == 0);
        });
    }

    public void OnSubmit(string text) => OnClickSearch();

    public void OnClickClear()
    {
        SearchText.Value = "";
        SearchText.Focus();
    }

    protected override void Shown()
    {
        LoadingPanel.SetActive(true);
        // No suggestions at all count as a failure and bring up the tip, whereas an empty search
        // result is a valid answer and shows NoneFound.
        TeamService.Instance.GetRandomTeam(teams => Show(ScrollViewJoin, teams is [] ? null : teams));
    }

    protected override void Frame() => BtnClear.SetActive(SearchText.Value != "");

    private bool Show(JumpArrows view, List<TeamInfo>? teams)
    {
        if (!this.Exists()) return false;
        LoadingPanel.SetActive(false);
        if (teams is null)
        {
            // A player who has moved on to another page isn't bothered with the tip.
            if (Object.IsActive) UIManager.ShowTipsFloat("txt_tips_30");
            return false;
        }
        view.List.Show(teams.Count, (row, index) => row.Get<JoinTeamListRow>()!.InitData(teams[index]));
        view.List.ScrollTo(0);
        return true;
    }
}
