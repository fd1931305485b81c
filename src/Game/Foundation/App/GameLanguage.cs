namespace Game;

/// <summary>The language in which the game speaks: the player's choice, or else that of the computer.</summary>
public static class GameLanguage
{
    /// <summary>Empty until the player has chosen.</summary>
    private static readonly Saved<string> Chosen = new("GameSettingData", "Language");

    public static void Init()
    {
        var usual = Outside.Current.Language == "zh" ? Language.Chinese : Language.English;
        Texts.Language = Enum.TryParse<Language>(Chosen.Value, out var chosen) ? chosen : usual;
    }

    public static void Choose(Language language)
    {
        Texts.Language = language;
        Chosen.Value = $"{language}";
    }
}
