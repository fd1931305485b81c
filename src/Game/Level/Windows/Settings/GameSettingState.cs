/*
 * Music and sound are kept as audio volumes, and the other settings as saved booleans that count
 * as on while nothing is stored.
 */
namespace Game;

/// <summary>Reads and changes the settings where each is at home.</summary>
public static class GameSettingState
{
    private const string Record = "GameSettingData";

    public static bool IsOn(this GameSetting setting) => setting switch
    {
        GameSetting.Music => Audio.MusicVolume == 1,
        GameSetting.Sound => Audio.EffectsVolume == 1,
        _ => RecordManager.GetBoolRecord(Record, setting.ToString(), true),
    };

    public static void Switch(this GameSetting setting)
    {
        switch (setting)
        {
            case GameSetting.Music: Audio.MusicVolume = Audio.MusicVolume == 0 ? 1 : 0; break;
            case GameSetting.Sound: Audio.EffectsVolume = Audio.EffectsVolume == 0 ? 1 : 0; break;
            // With nothing stored IsOn gives true, so the first switch saves false.
            default: RecordManager.SaveRecord(Record, setting.ToString(), !setting.IsOn()); break;
        }
    }
}
