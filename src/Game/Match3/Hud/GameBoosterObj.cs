namespace Game;

/// <summary>The button of a helper: how many the player has, or the level that brings it.</summary>
public sealed class GameBoosterObj : Component
{
    // Above all veils while in the hand or at work, but below what works on the board; below the veil while another one is in the hand
    private const int SelectedOrder = 780, Order = 661, VeiledOrder = 8;

    private const float SelectTime = 0.12f;

    public Canvas Canvas => Get<Canvas>()!;
    public ButtonAnimation Button = null!;
    public Image Icon = null!;
    public SceneObject CountParent = null!;
    public Text CountTxt = null!;
    public SceneObject AddIcon = null!;
    public SceneObject FreeIcon = null!;
    public SceneObject LockParent = null!;
    public Text TxtUnlockLv = null!;

    /// <summary>Frames the button while the helper is in the hand.</summary>
    public Image FxSelect = null!;

    private bool isSelect;

    public BoosterType BoosterType { get; set; }

    public Sprite Picture
    {
        set
        {
            Icon.Sprite = value;
            Icon.SetNativeSize();
        }
    }

    public void InitBooster()
    {
        if (BoosterInfo.GetBoosterIsOpen(BoosterType)) ShowBoosterUnLock(false);
        else ShowBoosterLock();
    }

    public void ShowBoosterUnLock(bool isSelect)
    {
        Icon.Object.SetActive(true);
        LockParent.SetActive(false);
        var (free, stock) = (GameTutorialManage.Instance.GetBoosterFreeCount(BoosterType), Stock.GetBoosterCountByType(BoosterType));
        FreeIcon.SetActive(!isSelect && free > 0);
        CountParent.SetActive(!isSelect && free == 0 && stock > 0);
        AddIcon.SetActive(!isSelect && free == 0 && stock == 0);
        CountTxt.Set(stock);
    }

    public void ShowBoosterLock()
    {
        foreach (var part in (ReadOnlySpan<SceneObject>)[Icon.Object, FreeIcon, CountParent, AddIcon]) part.SetActive(false);
        LockParent.SetActive(true);
        TxtUnlockLv.SetKey("txt_level", BoosterInfo.GetBoosterOpenLevel(BoosterType));
    }

    public void OnClickBooster()
    {
        if (!BoosterInfo.GetBoosterIsOpen(BoosterType)) return;
        if (GameTutorialManage.Instance.GetBoosterFreeCount(BoosterType) > 0 || Stock.GetBoosterCountByType(BoosterType) > 0)
            BoosterManager.Instance.OnSelectBooster(BoosterType);
        else LevelMoments.LacksBooster.Ask(BoosterType);
    }

    public void SetIsSelect(bool isSelect)
    {
        this.isSelect = isSelect;
        if (BoosterInfo.GetBoosterIsOpen(BoosterType)) ShowBoosterUnLock(isSelect);
        else ShowBoosterLock();
        Tween.Kill(FxSelect);
        FxSelect.FadeTo(isSelect ? 1 : 0, SelectTime);
        Arrange();
    }

    public void EnableBtn()
    {
        Arrange();
        Button.BtnState = BtnState.Normal;
    }

    public void DisableBtn() => Button.BtnState = BtnState.Disabled;

    /// <summary>Puts the button above or below the veil. As long as one is still lifting the button stays where it is.</summary>
    public void Arrange()
    {
        if (LayerMaskManager.Instance.IsLifting) return;
        Canvas.Order = isSelect || BoosterManager.Instance.UsingBooster == BoosterType ? SelectedOrder : IsVeiled() ? VeiledOrder : Order;
    }

    /// <summary>Another helper is in the hand and waits for its cell.</summary>
    private static bool IsVeiled()
    {
        var boosters = BoosterManager.Instance;
        return boosters.IsBoosterSelected() && !boosters.IsBoosterSelectedAndUse() && !boosters.IsSelectBooster(BoosterType.Booster4)
            && GameTutorialManage.Instance.GetOpenBoosterType() is BoosterType.None or BoosterType.Booster4;
    }
}
