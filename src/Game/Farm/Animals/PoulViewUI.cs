/*
 * Draws the state of one pen each time RefreshState is called. The panel keeps no pen itself, so
 * it shows nothing newer than the last call. ShowTime chooses between the countdown and a line of
 * text, and the panel's size is settled last, as it depends on which buttons are still of use.
 */
namespace Game;

/// <summary>The panel over a pen: how its animals are, and what the player can do for them.</summary>
public sealed class PoulViewUI : Component
{
    private const float Height = 336, MiniHeight = 196;

    public Image AIcon = null!, FIcon = null!, HarvestIcon = null!, TimeBar = null!;
    public SceneObject Time = null!, Btns = null!, BtnAdd = null!, BtnFeed = null!, BtnBuyVIP = null!;
    public Text TxtTitle = null!, TxtTime = null!, TxtClew = null!, TxtPriceAdd = null!, TxtNeedCount = null!, TxtNeedFeed = null!;

    public void RefreshState(UserPoulObj pen)
    {
        var isVIP = Memberships.GetFarmIsVIP();
        TxtTitle.SetKey(pen.ID);
        AIcon.Sprite = Sprites.Find(isVIP ? pen.AnimalVipId : pen.AnimalId);
        FIcon.Sprite = Sprites.Find(pen.FeedId);
        HarvestIcon.Sprite = Sprites.Find(pen.OutGoodId);
        TxtPriceAdd.SetStarPrice(pen.BuyNewPrice);
        TxtNeedCount.Set($"{pen.List.Count}/{pen.MaxCount}");
        ShowTime(pen);

        var (hungry, stock) = (pen.GetNeedFeedCount(), StoreManager.Instance.CountOf(pen.FeedId));
        // With 3 in stock and 5 hungry this reads "3/5"; with nobody hungry, the stock alone.
        if (hungry == 0) TxtNeedFeed.Set(stock);
        else if (stock == 0) TxtNeedFeed.Set($"{Lacking.Mark("0")}/{hungry}");
        else TxtNeedFeed.Set($"{stock:N0}/{hungry}");
        BtnBuyVIP.SetActive(Memberships.GetIsUnlockFarmVIP() && !isVIP);
        // What can't be used stays in its place, in grey: else the button that costs something would slip under a finger that feeds by habit.
        BtnAdd.GetOrAdd<GreyEffect>().Strength = pen.IsMaxCount ? 1 : 0;
        BtnFeed.GetOrAdd<GreyEffect>().Strength = hungry == 0 ? 1 : 0;
        BtnFeed.Get<ButtonAnimation>()!.BtnState = hungry > 0 ? BtnState.Normal : BtnState.Disabled;
        // Reads whether BtnBuyVIP is active, so that button must be set before this.
        ChangeInfoContentSize(pen.IsMaxCount && hungry == 0 && !BtnBuyVIP.ActiveSelf);
    }

    private void ShowTime(UserPoulObj pen)
    {
        var first = pen.FindFirstFed();
        // Below 0 means that no countdown runs: either nobody is fed, or the first one fed is
        // ready. LeftTimeOf never answers less than -1, and at exactly 0 the full bar is still
        // shown.
        var left = first is null ? -1 : pen.LeftTimeOf(first);
        Time.SetActive(left >= 0);
        TxtClew.Object.SetActive(left < 0);
        if (left < 0)
        {
            TxtClew.SetKey(first is not null ? "txt_pen_ready" : pen.List.Count == 0 ? "txt_pen_empty" : "txt_pen_hungry");
            return;
        }
        // With 150 of 600 seconds left the bar stands at 0.75.
        TimeBar.Amount = 1 - (float)left / pen.NeedTime;
        TxtTime.SetTime(left);
    }

    private void ChangeInfoContentSize(bool isMini)
    {
        Btns.SetActive(!isMini);
        Object.Rect!.SetSize(new Vector2(Object.Rect.Size.X, isMini ? MiniHeight : Height));
    }
}
