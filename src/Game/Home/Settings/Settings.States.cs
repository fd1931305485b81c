/*
 * Opens the settings window as it is, or after moving the town pass's end to the largest int.
 */
namespace Game;

/// <summary>What tools/gallery shows of the settings.</summary>
internal static class SettingsStates
{
    public static void Usual() => UIManager.OpenUIWindow<GameSettingsWindow>();

    public static void WithTownPass()
    {
        Memberships.TownPassEnd.Value = int.MaxValue;
        UIManager.OpenUIWindow<GameSettingsWindow>();
    }
}
