/*
 * Each setting is kept elsewhere: music and sound as a volume in AudioPlayManager, the others as a
 * value in GameEntry. Nothing is held here, so a read right after a switch gives the new state.
 */
namespace Game;

/// <summary>Reads and changes the settings where each is at home.</summary>
public static class GameSettingState
{
    /// <summary>
    /// A volume counts as on only at exactly 1. Hints has no arm of its own: whatever isn't named
    /// above it reads as Hints.
    /// </summary>
    public static bool IsOn(this GameSetting setting) => setting switch
    {
        GameSetting.Music => AudioPlayManager.MusicVolume == 1,
        GameSetting.Sound => AudioPlayManager.SFXVolume == 1,
        GameSetting.Vibrate => GameEntry.Vibrate.Value,
        GameSetting.Notifications => GameEntry.Notifications.Value,
        _ => GameEntry.Hints.Value,
    };

    public static void Switch(this GameSetting setting)
    {
        switch (setting)
        {
            case GameSetting.Music:
                // Only 0 becomes 1; every other volume becomes 0.
                AudioPlayManager.MusicVolume = AudioPlayManager.MusicVolume == 0 ? 1 : 0;
                AudioPlayManager.SaveVolume();
                break;
            case GameSetting.Sound:
                AudioPlayManager.SFXVolume = AudioPlayManager.SFXVolume == 0 ? 1 : 0;
                AudioPlayManager.SaveVolume();
                break;
            case GameSetting.Vibrate:
                GameEntry.Vibrate.Value = !GameEntry.Vibrate.Value;
                break;
            case GameSetting.Hints:
                GameEntry.Hints.Value = !GameEntry.Hints.Value;
                break;
            case GameSetting.Notifications:
                GameEntry.Notifications.Value = !GameEntry.Notifications.Value;
                break;
        }
    }
}
