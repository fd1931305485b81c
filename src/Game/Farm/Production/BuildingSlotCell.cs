/*
 * Draws one ProduceSlot. The window calls InitData again and again with newly made slots, so each
 * call sets all the parts anew. The last Slot is kept for the window's click handlers and to
 * notice when another good has moved in.
 */
namespace Game;

/// <summary>Shows a place in the queue: locked, free, waiting, at work or ready.</summary>
public sealed class BuildingSlotCell : Component
{
    public SceneObject BtnSpeed = null!, BuyVIP = null!, IconLock = null!, BgProduce = null!, IconEmpty = null!, IconWaiting = null!;
    public Text TxtLock = null!, TxtTime = null!;
    public Image IconGood = null!;

    public ProduceSlot? Slot { get; private set; }

    public void InitData(ProduceSlot slot)
    {
        var good = slot.Good;
        // This must come before Slot is replaced, or the comparison would find the same good on
        // both sides.
        if (good is not null && good != Slot?.Good) Pop(IconGood.Object);
        Slot = slot;
        // -1 means that nothing is being made, 0 that it is ready, and more is the seconds left:
        // 3725 shows as 01:02:05.
        var left = good is { IsWaiting: false } ? Math.Max(0, good.GetLeftTime()) : -1;
        IconLock.SetActive(good is null && !slot.IsUnlock);
        BuyVIP.SetActive(good is null && slot.IsBuyVIP);
        IconEmpty.SetActive(slot.IsEmpty);
        IconWaiting.SetActive(good?.IsWaiting == true);
        BgProduce.SetActive(left >= 0);
        BtnSpeed.ShowSoftly(left > 0);
        IconGood.Object.SetActive(good is not null);
        if (good is not null) IconGood.Sprite = Sprites.Find(good.GoodID);
        TxtLock.SetKey("txt_level", slot.Level);
        TxtTime.Object.SetActive(left >= 0);
        if (left == 0) TxtTime.SetKey("txt_finished");
        else if (left > 0) TxtTime.Set($"{left / 3600:00}:{left / 60 % 60:00}:{left % 60:00}");
    }

    private static void Pop(SceneObject icon)
    {
        Tween.Kill(icon);
        icon.PopFrom(0.4f, 0.25f);
    }
}
