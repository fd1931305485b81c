namespace Game;

/// <summary>Below the start window of a level: who is where in a race for which that level counts, or an invitation to it.</summary>
public abstract class GameStartRace : GameStartRaceList
{
    public SceneObject JoinView = null!, ListView = null!;
    public GameStartRaceUser InfoUser = null!;

    /// <summary>One in each view.</summary>
    public List<Text> TxtTitle = [];

    protected abstract Race Race { get; }
    protected abstract string Title { get; }

    public override bool InitData()
    {
        var state = Race.GetState();
        foreach (var title in TxtTitle) title.Value = state == ActivitieState.Finished ? Texts.Get("txt_race_over") : Title;
        JoinView.SetActive(state == ActivitieState.Open);
        ListView.SetActive(state != ActivitieState.Open);
        // The one who is ahead stands at the right, where the goal is.
        InfoUser.Fill([.. Race.Users.OrderByDescending(static user => user.Rank)], (row, user) => row.InitData(user, Race.Goal));
        return state != ActivitieState.Close;
    }

    public void OnClickJoin()
    {
        UIManager.CloseUIWindow<GameStartWindow>(isPlayAnim: true);
        UIManager.OpenUIWindow(Race.GetWindow(ActivitieState.Open));
    }
}
