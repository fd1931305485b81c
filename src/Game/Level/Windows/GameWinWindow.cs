namespace Game;

/// <summary>Shows the coins that a won level brought.</summary>
public sealed class GameWinWindow : UIWindowBase
{
    public Text coinText = null!;

    public override void OnOpen()
    {
        EnableAllBtn();
        coinText.Set(GameWinCoinManager.Instance.GetCoinTotal());
    }

    public void OnClickContinue()
    {
        DisabledAllBtn();
        OnClickClose();
        GameEntry.ChangeScene(ApplicationManager.HomeScene);
    }

    /// <summary>There is nothing to go back to.</summary>
    public override bool IsCanCloseByBackKey() => false;
}
