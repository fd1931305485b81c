/*
 * Edits a team's crest, description and terms; the name is only shown. InitData copies the team
 * into the controls and keeps it for comparison, so it has to run before OnClickSave. Saving sends
 * the values to the server and leaves the kept TeamInfo unchanged; the caller's callback is where
 * new data can be fetched.
 */
namespace Game;

/// <summary>Lets the leader choose another crest, and say anew what the team is like and who may join.</summary>
public sealed class TeamEditWindow : UIWindowBase
{
    public TeamCrest Crest = null!;
    public Text TeamName = null!;
    public InputField TeamDesc = null!;
    public TeamTerms Terms = null!;

    private TeamInfo team = null!;
    private Action? callBack;

    /// <param name="callBack">Called when the server has taken what is new.</param>
    public void InitData(TeamInfo team, Action callBack)
    {
        (this.team, this.callBack) = (team, callBack);
        Crest.InitData(team.Logo);
        TeamName.Value = team.Name;
        TeamDesc.Value = team.Desc;
        Terms.InitData(team.IsOpen, team.RequiredLevel);
    }

    public override void OnOpen() => EnableAllBtn();

    public void OnClickSave()
    {
        var description = TeamDesc.ReadClean();
        if (BadWordManagerZH.Instance.ContainsFilterWord(description))
        {
            TeamDesc.Refuse("txt_tips_25");
            return;
        }
        // If all four values are as before, the window closes without a request and without
        // calling callBack.
        if ((Crest.Logo, description, Terms.IsOpen, Terms.CurrLevel) == (team.Logo, team.Desc, team.IsOpen, team.RequiredLevel))
        {
            OnClickClose();
            return;
        }
        // The buttons stay off while the answer is awaited, and a refusal turns them on again with
        // the input still in place for another try.
        DisabledAllBtn();
        TeamService.Instance.TeamUpDateInfo(Crest.Logo, description, Terms.IsOpen, Terms.CurrLevel, LoadingWindow.Until<string?>(refusal =>
        {
            EnableAllBtn();
            if (refusal is not null)
            {
                UIManager.ShowTipsFloat(refusal);
                return;
            }
            // Closes first, so that callBack runs with this window already out of the way.
            OnClickClose();
            callBack?.Invoke();
        }, givenUp: "txt_try_later"));
    }
}
