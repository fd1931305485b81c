namespace Game;

/// <summary>What the win shows above the board.</summary>
public sealed partial class GameUI
{
    private const string WinTip = "GameUI/WinTip/WinTip";
    private const float WinTipTime = 2.1f;

    /// <summary>Later players know that they may skip what follows the win.</summary>
    private const int LastHintLevel = 10;

    private const float HideTime = 0.5f, HiddenBelow = 250;

    public SceneObject gameWinTipParent = null!;
    public SceneObject winContinue = null!;
    public SceneObject txtContinue = null!;

    private float? bottomInitY;

    public void ShowTipWin()
    {
        AudioPlayManager.PlaySFX2D(AudioKey.UI_level_completed);
        SceneObjectPool.CreateObject(WinTip, gameWinTipParent).Destroy(WinTipTime);
    }

    public void SetShowBtnContinue(bool isShow)
    {
        winContinue.SetActive(isShow);
        txtContinue.SetActive(isShow && UserData.Instance.GetSelectLevel() <= LastHintLevel);
    }

    public void OnClickWinContinueBtn() => GameStateManager.Instance.ClickContinueBtn();

    /// <summary>Lets the lower bar sink out of sight or come back.</summary>
    public void SetBottomUIShow(bool isShow)
    {
        bottomInitY ??= bottom.AnchoredPosition.Y;
        bottom.MoveYTo(bottomInitY.Value - (isShow ? 0 : HiddenBelow), HideTime).Ease(Ease.InOutBack);
    }
}
