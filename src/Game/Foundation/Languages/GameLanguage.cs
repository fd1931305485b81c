namespace Game;

/// <summary>The language in which the game speaks: the player's choice, or else that of the computer.</summary>
public static class GameLanguage
{
    /// <summary>Empty until the player has chosen.</summary>
    private static readonly Saved<string> Chosen = new("GameSettingData", "Language");

    private static SystemLanguage OfComputer => Outside.Current.Language switch
    {
        "en" => SystemLanguage.English,
        "zh" => Outside.Current.Region is "TW" or "HK" or "MO" ? SystemLanguage.ChineseTraditional : SystemLanguage.ChineseSimplified,
        _ => SystemLanguage.Other,
    };

    public static void Init()
    {
        EngineLog.Info($"当前语言: {OfComputer}");
        LanguageManager.SetLanguage(Enum.TryParse<Language>(Chosen.Value, out var chosen) ? AsAsked(chosen) : OfComputer);
    }

    public static void Choose(Language language)
    {
        LanguageManager.SetLanguage(AsAsked(language));
        Chosen.Value = $"{language}";
    }

    private static SystemLanguage AsAsked(Language language) => language == Language.Chinese ? SystemLanguage.ChineseSimplified : SystemLanguage.English;
}
