namespace Game;

/// <summary>Tells who is playing, and when the game may leave the start scene.</summary>
public sealed class LoginService : SingletonComponent<LoginService>
{
    public static readonly Saved<string> UserID = new("UserData", "UserID");

    /// <summary>The player has played before, and what is kept here began without that.</summary>
    private static readonly Saved<bool> ProgressLost = new("UserData", "ProgressLost");

    /// <summary>How long a player whose progress is not on this computer waits for the server's copy.</summary>
    private const float Patience = 3;

    private const float SaveAgain = 10;

    /// <summary>The account is only in memory, since the disk doesn't take it.</summary>
    public bool IsAccountUnsaved { get; private set; }

    /// <summary>The account that was here could not be read, so another one has taken its place.</summary>
    public bool IsAccountLost { get; private set; }

    /// <summary>The player is known. Only who has lost progress waits for the server; all others go on at once.</summary>
    public bool IsLogin { get; internal set; }

    /// <summary>The player has played before, but not with what is on this computer.</summary>
    public bool IsFirstLogin { get; private set; }

    /// <summary>Proves to the server who is playing.</summary>
    public string Token { get; private set; } = "";

    public void Login(Action<string> callBack)
    {
        var account = LocalAccount.Open();
        Token = account.Token;
        if (UserID.Value != account.UserId) FindProgress(account);
        IsFirstLogin = ProgressLost.Value;
        IsAccountLost = account.IsOldLost;
        if (!account.IsKept) Run(KeepAccount(account));
        LostRecords.Look();
        if (IsFirstLogin || LostRecords.AreAny) Run(LosePatience());
        else IsLogin = true;
        callBack(account.UserId);
    }

    /// <summary>All that the server knew of the player is here now.</summary>
    internal void EndFirstLogin()
    {
        ProgressLost.Value = false;
        IsFirstLogin = false;
    }

    private static void FindProgress(LocalAccount account)
    {
        // Progress without an account belongs to the only player here; that of another player waits for their return.
        var isOthers = !account.IsNew && UserID.Value != "" && !RecordOwners.FormerIDs.HasId(account.UserId);
        if (isOthers) RecordManager.ChangeOwner(UserID.Value, account.UserId);
        if (account.IsNew || UserID.Value == "") ProgressLost.Value = !account.IsNew;
        // The account under which it was played until now may only be away, or on another computer.
        if (UserID.Value is { Length: > 0 } former && former != account.UserId) RecordOwners.FormerIDs.AddId(former);
        UserID.Value = account.UserId;
    }

    private Steps KeepAccount(LocalAccount account)
    {
        // Its progress is saved first: an account alone would look as if the player had lost that.
        yield return Wait.Frame;
        while (!TrySave(account)) yield return Wait.RealSeconds(SaveAgain);
    }

    private bool TrySave(LocalAccount account)
    {
        try
        {
            account.Save();
            IsAccountUnsaved = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (!IsAccountUnsaved) EngineLog.Error($"The account can't be saved: {error.Message}");
            IsAccountUnsaved = true;
        }
        return !IsAccountUnsaved;
    }

    private Steps LosePatience()
    {
        yield return Patience;
        IsLogin = true;
    }
}
