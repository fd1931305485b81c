/*
 * Switches one helper button between locked, available and selected, and sets its drawing order to
 * match. InitBooster picks the locked or open look, OnClickBooster hands the choice to
 * BoosterManager or opens the purchase window, and SetIsSelect shows the outcome. EnableBtn and
 * DisableBtn change whether it answers without redrawing the counts. boosterType must be set
 * before any of the drawing calls, since each looks up its state by it.
 */
namespace Game;

/// <summary>The button of a helper: how many the player has, or the level that brings it.</summary>
public sealed class GameBoosterObj : Component
{
    // Above everything while in the hand; below the veil while another one is
    private const int SelectedOrder = 1001, Order = 661, AnsweringOrder = 660, VeiledOrder = 8;

    public Canvas canvas => Get<Canvas>()!;
    public ButtonAnimation button = null!;
    public Image icon = null!;
    public SceneObject countPrent = null!;
    public Text countTxt = null!;
    public SceneObject addIcon = null!;
    public SceneObject freeIcon = null!;
    public SceneObject lockParent = null!;
    public Text txtUnlockLv = null!;
    public SceneObject fxSelect = null!;

    /// <summary>
    /// Remembered from SetIsSelect so that EnableBtn does not pull a selected button down from its
    /// top order.
    /// </summary>
    private bool isSelect;

    public BoosterType boosterType { get; set; }

    public Sprite Picture
    {
        set
        {
            icon.Sprite = value;
            icon.SetNativeSize();
        }
    }

    public void InitBooster()
    {
        if (BoosterInfo.GetBoosterIsOpen(boosterType)) ShowBoosterUnLock(false);
        else ShowBoosterLock();
    }

    public void ShowBoosterUnLock(bool isSelect)
    {
        icon.Object.SetActive(true);
        lockParent.SetActive(false);
        // At most one badge shows, and none while selected. Free uses come first: free 1 and stock
        // 3 show the free badge, 0 and 3 the number, 0 and 0 the plus.
        var (free, stock) = (GameTutorialManage.Instance.GetBoosterFreeCount(boosterType), Stock.GetBoosterCountByType(boosterType));
        freeIcon.SetActive(!isSelect && free > 0);
        countPrent.SetActive(!isSelect && free == 0 && stock > 0);
        addIcon.SetActive(!isSelect && free == 0 && stock == 0);
        fxSelect.SetActive(false);
        countTxt.Set(stock);
    }

    public void ShowBoosterLock()
    {
        foreach (var part in (ReadOnlySpan<SceneObject>)[icon.Object, freeIcon, countPrent, addIcon, fxSelect]) part.SetActive(false);
        lockParent.SetActive(true);
        txtUnlockLv.Value = $"{Texts.Get("txt_level")} {BoosterInfo.GetBoosterOpenLevel(boosterType)}";
    }

    public void OnClickBooster()
    {
        if (!BoosterInfo.GetBoosterIsOpen(boosterType)) return;
        // A free use is enough to select the helper even when the stock is empty.
        if (GameTutorialManage.Instance.GetBoosterFreeCount(boosterType) > 0 || Stock.GetBoosterCountByType(boosterType) > 0)
            BoosterManager.Instance.OnSelectBooster(boosterType);
        else UIManager.OpenUIWindow<BoosterBuyWindow>()?.InitData(boosterType);
    }

    public void SetIsSelect(bool isSelect)
    {
        this.isSelect = isSelect;
        if (BoosterInfo.GetBoosterIsOpen(boosterType)) ShowBoosterUnLock(isSelect);
        else ShowBoosterLock();
        // Must follow the redraw above, because both looks switch this effect off.
        fxSelect.SetActive(isSelect);
        // The veil test reads BoosterManager, so the manager must have recorded its selection
        // before this runs on the other buttons.
        canvas.Order = isSelect ? SelectedOrder : IsVeiled() ? VeiledOrder : Order;
    }

    public void EnableBtn()
    {
        if (!isSelect) canvas.Order = AnsweringOrder;
        button.btnstate = BtnState.Nomal;
    }

    public void DisableBtn()
    {
        // Lowers even a selected button from 1001 to 660, but leaves isSelect as it was.
        canvas.Order = AnsweringOrder;
        fxSelect.SetActive(false);
        button.btnstate = BtnState.Disabled;
    }

    /// <summary>Another helper is in the hand and waits for its cell.</summary>
    private static bool IsVeiled()
    {
        var boosters = BoosterManager.Instance;
        // Selecting Booster4 veils no button, and neither does a helper whose use has begun.
        return boosters.IsBoosterSelected() && !boosters.IsBoosterSelectedAndUse() && !boosters.IsSelectBooster(BoosterType.Booster4)
            && GameTutorialManage.Instance.GetOpenBoosterType() is BoosterType.None or BoosterType.Booster4;
    }
}
