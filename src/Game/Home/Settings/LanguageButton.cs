namespace Game;

/// <summary>Leads from one language of the game to the next.</summary>
public sealed class LanguageButton : Component
{
    public void OnClickLanguage()
    {
        GameLanguage.Choose((Language)(((int)Texts.Language + 1) % Enum.GetValues<Language>().Length));
        UserService.Instance?.UpdateLanguage();
    }
}
