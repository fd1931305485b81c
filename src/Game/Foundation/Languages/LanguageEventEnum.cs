namespace Game;

public enum LanguageEventEnum
{
    /// <summary>Comes with the <see cref="SystemLanguage"/> that was asked for.</summary>
    LanguageChange,
}
