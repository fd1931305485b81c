/*
 * Opens the profile windows for display; the sample name holds markup, which UserName writes out
 * literally because it turns tags off.
 */
namespace Game;

/// <summary>What tools/gallery shows of profiles.</summary>
internal static class ProfileStates
{
    public static void Own()
    {
        Profile.SetUserName("Rosie <b>");
        UIManager.OpenUIWindow<UserProfileWindow>()!.InitData("");
    }

    public static void Portraits() => UIManager.OpenUIWindow<ChooseAvaterWindow>();
    public static void Logos() => UIManager.OpenUIWindow<ChooseLogoWindow>();
}
