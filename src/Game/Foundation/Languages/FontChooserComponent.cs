namespace Game;

/// <summary>Writes a text in other letters for those who read traditional Chinese.</summary>
public sealed class FontChooserComponent : LanguageFollower
{
    public FontName Traditional { get; set; } = FontName.NotoSansSC;

    /// <summary>For everybody else.</summary>
    public FontName Simplified { get; set; } = FontName.NotoSansSC;

    protected override void Follow(Text text) => text.Font = LanguageManager.CurrentLanguage == SystemLanguage.ChineseTraditional ? Traditional : Simplified;
}
