namespace Game;

/// <summary>Lives that team mates sent.</summary>
public sealed partial class UserService
{
    /// <summary>Those that the player has not taken yet, by their keys, in the order in which they came.</summary>
    public OrderedDictionary<string, TeamLifeObj> LifeList { get; private set; } = [];

    public void SaveTeamLifeList(OrderedDictionary<string, TeamLifeObj> lives)
    {
        LifeList = lives;
        GlobalEvent.DispatchEvent(GameEventEnum.TeamLifeChange);
    }

    public int GetTeamLifeCount() => LifeList.Count;

    public void DelTeamLifeByKey(string key, Action<FunctionCode> callBack) => DelTeamLife([key], callBack);

    /// <summary>Takes the first ones, all when there are fewer.</summary>
    public void DelTeamLifeByCount(int count, Action<FunctionCode> callBack) => DelTeamLife([.. LifeList.Keys.Take(count)], callBack);

    private void DelTeamLife(string[] keys, Action<FunctionCode> callBack)
    {
        foreach (var key in keys) LifeList.Remove(key);
        TeamMessageService.Instance!.DelTeamLife(string.Join('|', keys), code =>
        {
            // Only the server knows what is left then.
            if (code != FunctionCode.Complete) TeamMessageService.Instance!.GetMyMessageLife();
            callBack(code);
        });
    }
}
