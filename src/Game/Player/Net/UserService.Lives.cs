namespace Game;

/// <summary>Lives that team mates sent. Each that the player asks for comes once, with whichever answer tells first that the server has given it away.</summary>
public sealed partial class UserService
{
    /// <summary>
    /// Keys of lives that the server was asked to give away, with "|" between them, until it is known that it has. Its answer may be lost, or
    /// the game closed before it comes.
    /// </summary>
    private static readonly Saved<string> AskedLives = new("UserData", "TeamLivesAsked");

    /// <summary>A list that was long on its way still has them.</summary>
    private readonly HashSet<string> receivedLives = [];

    /// <summary>Those that the player has not taken yet, by their keys, in the order in which they came.</summary>
    public OrderedDictionary<string, TeamLifeObj> LifeList { get; private set; } = [];

    /// <summary>The player has asked for lives of which nobody has told since.</summary>
    public bool AwaitsLives => Unlisted.Any();

    private static string[] Asked => AskedLives.Value.Split('|', StringSplitOptions.RemoveEmptyEntries);

    private IEnumerable<string> Unlisted => Asked.Except(LifeList.Keys);

    public void SaveTeamLifeList(OrderedDictionary<string, TeamLifeObj> lives)
    {
        LifeList = lives;
        // What the server was asked for and doesn't have any more, it has given.
        Receive([.. Unlisted]);
        GlobalEvent.DispatchEvent(GameEventEnum.TeamLifeChange);
    }

    public int GetTeamLifeCount() => LifeList.Count;

    public void DelTeamLifeByKey(string key, Action<FunctionCode> callBack) => DelTeamLife([key], callBack);

    /// <summary>Takes the first ones, all when there are fewer.</summary>
    public void DelTeamLifeByCount(int count, Action<FunctionCode> callBack) => DelTeamLife([.. LifeList.Keys.Take(count)], callBack);

    private void DelTeamLife(string[] keys, Action<FunctionCode> callBack)
    {
        foreach (var key in keys) LifeList.Remove(key);
        AskedLives.Value = string.Join('|', Asked.Union(keys.Except(receivedLives)));
        TeamMessageService.Instance!.DelTeamLife(string.Join('|', keys), code =>
        {
            if (code == FunctionCode.Complete) Receive([.. keys.Intersect(Asked)]);
            // Only the server knows what is left then.
            else TeamMessageService.Instance!.GetMyMessageLife();
            callBack(code);
        });
    }

    private void Receive(string[] keys)
    {
        receivedLives.UnionWith(keys);
        foreach (var key in receivedLives) LifeList.Remove(key);
        if (keys.Length == 0) return;
        AskedLives.Value = string.Join('|', Asked.Except(keys));
        Lives.AddLife(keys.Length, notify: true);
    }
}
