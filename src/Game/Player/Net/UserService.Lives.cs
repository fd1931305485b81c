namespace Game;

/// <summary>Lives that team mates sent.</summary>
public sealed partial class UserService
{
    /// <summary>
    /// Keys of lives that the server was asked to give away, with "|" between them, until it is known whether it has. Its answer may be lost, or
    /// the game closed before it comes.
    /// </summary>
    private static readonly Saved<string> AskedLives = new("UserData", "TeamLivesAsked");

    private bool isAskingForLives;

    /// <summary>Those that the player has not taken yet, by their keys, in the order in which they came.</summary>
    public OrderedDictionary<string, TeamLifeObj> LifeList { get; private set; } = [];

    public void SaveTeamLifeList(OrderedDictionary<string, TeamLifeObj> lives)
    {
        LifeList = lives;
        TakeGivenLives();
        GlobalEvent.DispatchEvent(GameEventEnum.TeamLifeChange);
    }

    public int GetTeamLifeCount() => LifeList.Count;

    public void DelTeamLifeByKey(string key, Action<FunctionCode> callBack) => DelTeamLife([key], callBack);

    /// <summary>Takes the first ones, all when there are fewer.</summary>
    public void DelTeamLifeByCount(int count, Action<FunctionCode> callBack) => DelTeamLife([.. LifeList.Keys.Take(count)], callBack);

    private void DelTeamLife(string[] keys, Action<FunctionCode> callBack)
    {
        foreach (var key in keys) LifeList.Remove(key);
        isAskingForLives = true;
        AskedLives.Value = string.Join('|', keys);
        TeamMessageService.Instance!.DelTeamLife(AskedLives.Value, code =>
        {
            isAskingForLives = false;
            if (code == FunctionCode.Complete) AskedLives.Value = "";
            // Only the server knows what is left then.
            else TeamMessageService.Instance!.GetMyMessageLife();
            callBack(code);
        });
    }

    /// <summary>What the server was asked for and doesn't have any more, it has given.</summary>
    private void TakeGivenLives()
    {
        if (isAskingForLives || AskedLives.Value == "") return;
        var given = AskedLives.Value.Split('|').Count(key => !LifeList.ContainsKey(key));
        AskedLives.Value = "";
        Lives.AddLife(given, notify: true);
    }
}
