namespace Game;

/// <summary>Asks before something happens that can't be undone.</summary>
public sealed class AlertWindow : QuestionWindow
{
    public Text TitleTxt = null!, TextDesc = null!;

    public void InitData(string titleKey, string descKey, Action yes)
    {
        Ask(yes);
        (TitleTxt.Key, TextDesc.Key) = (titleKey, descKey);
    }
}
