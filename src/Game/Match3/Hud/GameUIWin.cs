namespace Game;

/// <summary>What the win shows above the board.</summary>
public sealed class GameUIWin : LevelComponent<GameUIWin>
{
    private const string WinTip = "GameUI/WinTip/WinTip";

    /// <summary>The banner goes after 2.1 seconds, the last confetti lands later.</summary>
    private const float WinTipTime = 4.5f;

    /// <summary>Later players know that they may skip what follows the win.</summary>
    private const int LastHintLevel = 10;

    /// <summary>In a fight the middle belongs to the monster and its end.</summary>
    private static readonly Vector2 BesideMonster = new(-350, 0);

    public SceneObject GameWinTipParent = null!;
    public SceneObject WinContinue = null!;
    public SceneObject TxtContinue = null!;

    public SceneObject ShowTipWin()
    {
        AudioPlayManager.PlaySFX2D(AudioKey.UI_level_completed);
        var tip = SceneObjectPool.CreateObject(WinTip, GameWinTipParent);
        if (LevelDataManage.Instance.CheckIsPVE()) tip.FindDeep("mascot")!.Rect!.AnchoredPosition = BesideMonster;
        tip.Destroy(WinTipTime);
        return tip;
    }

    public void SetShowBtnContinue(bool isShow)
    {
        WinContinue.SetActive(isShow);
        TxtContinue.SetActive(isShow && LevelDataManage.Instance.CurrLevel <= LastHintLevel);
        if (isShow) TxtContinue.PopFrom(0.2f, 0.25f);
    }

    public void OnClickWinContinueBtn() => GameWinBonus.Instance.ClickContinueBtn();
}
