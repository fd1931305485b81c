/*
 * Opens account windows directly, one method for each state to be shown. LikeTheGame goes past
 * IsDue, so its window opens whatever the level, and still marks the player as asked.
 */
namespace Game;

/// <summary>What tools/gallery shows of signing in, and what is asked of the player.</summary>
internal static class AccountStates
{
    public static void Login() => UIManager.OpenUIWindow<LoginWindow>();
    public static void Register() => UIManager.OpenUIWindow<RegisterWindow>();
    public static void Privacy() => UIManager.OpenUIWindow<PrivacyPolicyWindow>();
    public static void LikeTheGame() => UIManager.OpenUIWindow<LikeTheGameWindow>();

    /// <summary>
    /// As an iterator it opens neither window until the caller takes the first step.
    /// </summary>
    public static Steps Waiting()
    {
        UIManager.OpenUIWindow<TeamEditWindow>()!.InitData(new TeamInfo { Name = "Moonlight" }, static () => { });
        LoadingWindow.Until<bool>(static _ => { }, givenUp: false);
        yield return 10;
    }

    public static void NewVersion() => UIManager.OpenUIWindow<GameUpdateWindow>();
}
