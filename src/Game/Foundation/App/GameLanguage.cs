namespace Game;

/// <summary>The language in which the game speaks: the player's choice, or else that of the computer.</summary>
public static class GameLanguage
{
    private const string Record = "GameSettingData";
    private const string Key = "Language";

    public static void Init()
    {
        var usual = Outside.Current.Language == "zh" ? Language.Chinese : Language.English;
        Texts.Language = Enum.TryParse<Language>(RecordManager.GetStringRecord(Record, Key, null), out var chosen) ? chosen : usual;
    }

    public static void Choose(Language language)
    {
        Texts.Language = language;
        RecordManager.SaveRecord(Record, Key, language.ToString());
    }
}
