namespace Game;

/// <summary>Tells who is playing, and when the game may leave the start scene.</summary>
public sealed class LoginService : SingletonComponent<LoginService>
{
    /// <summary>How long a player whose progress is not on this computer waits for the server's copy.</summary>
    private const float Patience = 3;

    /// <summary>The player is known. Only who has lost the progress waits for the server; all others go on at once.</summary>
    public bool isLogin { get; internal set; }

    /// <summary>Proves to the server who is playing.</summary>
    public string token { get; private set; } = "";

    public void Login(CallBack<string> callBack)
    {
        var account = LocalAccount.Open();
        var user = UserData.Instance;
        var stored = user.GetUserID();
        token = account.Token;
        // Progress without an account of its own belongs to the only player here; that of another player waits for their return.
        if (!account.IsNew && stored != "" && stored != account.UserId) RecordManager.ChangeOwner(stored, account.UserId);
        isLogin = account.IsNew || user.GetUserID() != "";
        user.SetUserID(account.UserId);
        if (!isLogin) Run(LosePatience());
        callBack(account.UserId);
    }

    private Steps LosePatience()
    {
        yield return Patience;
        isLogin = true;
    }
}
