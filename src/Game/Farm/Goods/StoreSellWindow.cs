/*
 * Lets the player choose how many of one good to sell, by buttons or by slider, and turns them
 * into coins. InitData has to come first, since the rest reads the good that it keeps. Both ways
 * of choosing end in Show, which holds the count and writes it; the buttons go through SetCount,
 * which moves the slider along.
 */
namespace Game;

/// <summary>Sells some of a good for coins, cheaper than an order would pay.</summary>
public sealed class StoreSellWindow : UIWindowBase
{
    private GoodCountObj good = null!;
    private int sellCount;
    /// <summary>
    /// True while SetCount moves the slider, so that OnScrollbarChanged doesn't take this for a
    /// drag and round the count anew.
    /// </summary>
    private bool isFollowing;

    public IconGood IconGood = null!;
    public Text TxtTitle = null!, TxtCoin = null!;
    public Slider Scrollbar = null!;

    private int PriceTotal => sellCount * StoreManager.GetSellPrice(good.GoodId);

    public void InitData(GoodCountObj good)
    {
        this.good = good;
        TxtTitle.SetKey(good.GoodId);
        // About half of them.
        SetCount((int)MathF.Round(good.Count * 0.51f));
    }

    public void OnClickAddBtn() => SetCount(sellCount + 1);

    public void OnClickReduceBtn() => SetCount(sellCount - 1);

    public void OnScrollbarChanged(float value)
    {
        if (!isFollowing) Show((int)MathF.Round(value * good.Count));
    }

    public void OnClickSellBtn()
    {
        // The price is for what was shown, whatever became of the goods meanwhile.
        var price = PriceTotal;
        // The stock is checked again here. When it falls short, ReduceGood shows what is missing,
        // no coins are paid and this window stays.
        if (!StoreManager.Instance.ReduceGood(good.GoodId, sellCount)) return;
        Wallet.AddCoin(price, notify: true);
        UIManager.GetUI<StoreWindow>()?.ShowSold(price, TxtCoin.Object.Position);
        OnClickClose();
        UIManager.ShowTipsFloat("txt_tips_54");
    }

    private void SetCount(int count)
    {
        Show(count);
        isFollowing = true;
        Scrollbar.Value = sellCount / (float)good.Count;
        isFollowing = false;
    }

    private void Show(int count)
    {
        // Math.Clamp throws when the upper bound is below 1, so the good must come with a count of
        // at least 1.
        sellCount = Math.Clamp(count, 1, good.Count);
        IconGood.ShowPart(good, sellCount);
        TxtCoin.Set(PriceTotal);
    }
}
