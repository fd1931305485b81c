namespace Game;

/// <summary>What tools/gallery shows of signing in, and what is asked of the player.</summary>
internal static class AccountStates
{
    public static void Login() => UIManager.OpenUIWindow<LoginWindow>();
    public static void Register() => UIManager.OpenUIWindow<RegisterWindow>();
    public static void Privacy() => UIManager.OpenUIWindow<PrivacyPolicyWindow>();
    public static void LikeTheGame() => UIManager.OpenUIWindow<LikeTheGameWindow>();
    public static void Waiting() => UIManager.OpenUIWindow<LoadingWindow>();
    public static void NewVersion() => UIManager.OpenUIWindow<GameUpdateWindow>();
}
