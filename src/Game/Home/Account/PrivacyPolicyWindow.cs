namespace Game;

/// <summary>Tells what the game keeps of the player.</summary>
public sealed class PrivacyPolicyWindow : UIWindowBase
{
    private const string Address = "https://velbrook.example/privacy";

    /// <summary>Until the player has read this once.</summary>
    private static readonly Saved<bool> FirstEnterGame = new("UserData", "FirstEnterGame", true);

    public void OnClickPrivacy() => Outside.Current.OpenAddress(Address);

    public override void OnClose() => FirstEnterGame.Value = false;
}
