namespace Game;

/// <summary>Tells who is playing. Everyone has an account of this computer, made at the first start.</summary>
public sealed class LoginService : SingletonComponent<LoginService>
{
    private const string AccountKey = "Account";
    private const int IdLength = 9;
    private const string IdSigns = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

    /// <summary>The player is known, and the game may leave the start scene.</summary>
    public bool isLogin { get; private set; }

    protected override void Started()
    {
        var user = UserData.Instance;
        // The account lies apart from the progress. Whoever lost one of the two keeps the other.
        var id = Preferences.Get(AccountKey, user.GetUserID());
        if (id == "") id = new string([.. Enumerable.Range(0, IdLength).Select(static _ => IdSigns[Dice.Range(0, IdSigns.Length)])]);
        Preferences.Set(AccountKey, id);
        user.SetUserID(id);
        isLogin = true;
    }
}
