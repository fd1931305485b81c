namespace Game;

/// <summary>Asks before something happens that can't be undone.</summary>
public sealed class AlertWindow : UIWindowBase
{
    public Text TitleTxt = null!, TextDesc = null!;

    private Action? callBack;

    /// <param name="yes">What happens when the player agrees. Otherwise nothing does.</param>
    public void InitData(string titleKey, string descKey, Action yes)
    {
        (TitleTxt.Key, TextDesc.Key, callBack) = (titleKey, descKey, yes);
    }

    public void OnClickYesBtn()
    {
        if (IsClosed) return;
        OnClickClose();
        callBack?.Invoke();
    }
}
