namespace Game;

/// <summary>Shows a text of a module.</summary>
public sealed class LanguageComponent : LanguageFollower
{
    /// <summary>As <see cref="LanguageManager.GetContentByKey"/> takes it.</summary>
    public string LanguageKey { get; set; } = "";

    protected override void Follow(Text text)
    {
        if (LanguageKey != "") text.Value = LanguageManager.GetContentByKey(LanguageKey);
    }
}
