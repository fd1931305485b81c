namespace Game;

/// <summary>The button of a helper: how many the player has, or the level that brings it.</summary>
public sealed class GameBoosterObj : Component
{
    // Above everything while in the hand; below the veil while another one is
    private const int SelectedOrder = 1001, Order = 661, AnsweringOrder = 660, VeiledOrder = 8;

    public Canvas Canvas => Get<Canvas>()!;
    public ButtonAnimation Button = null!;
    public Image Icon = null!;
    public SceneObject CountParent = null!;
    public Text CountTxt = null!;
    public SceneObject AddIcon = null!;
    public SceneObject FreeIcon = null!;
    public SceneObject LockParent = null!;
    public Text TxtUnlockLv = null!;
    public SceneObject FxSelect = null!;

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
        FxSelect.SetActive(false);
        CountTxt.Set(stock);
    }

    public void ShowBoosterLock()
    {
        foreach (var part in (ReadOnlySpan<SceneObject>)[Icon.Object, FreeIcon, CountParent, AddIcon, FxSelect]) part.SetActive(false);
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
        FxSelect.SetActive(isSelect);
        Canvas.Order = isSelect ? SelectedOrder : IsVeiled() ? VeiledOrder : Order;
    }

    public void EnableBtn()
    {
        if (!isSelect) Canvas.Order = AnsweringOrder;
        Button.BtnState = BtnState.Normal;
    }

    public void DisableBtn()
    {
        Canvas.Order = AnsweringOrder;
        FxSelect.SetActive(false);
        Button.BtnState = BtnState.Disabled;
    }

    /// <summary>Another helper is in the hand and waits for its cell.</summary>
    private static bool IsVeiled()
    {
        var boosters = BoosterManager.Instance;
        return boosters.IsBoosterSelected() && !boosters.IsBoosterSelectedAndUse() && !boosters.IsSelectBooster(BoosterType.Booster4)
            && GameTutorialManage.Instance.GetOpenBoosterType() is BoosterType.None or BoosterType.Booster4;
    }
}
