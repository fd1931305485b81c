/*
 * Sells one kind of helper for coins, either a special piece for the start or a tool for the
 * board. An InitData overload must follow the opening: through Show it sets the offer, and it
 * stores in a callback what the purchase brings. OnClickBuy takes the coins and only then runs
 * that callback, so both kinds share one way of paying.
 */
namespace Game;

/// <summary>Sells helpers.</summary>
public sealed class BoosterBuyWindow : UIWindowBase
{
    public Text TitleTxt = null!;
    public Text DescTxt = null!;
    public CoinPrice PriceTxt = null!;
    public Text CountTxt = null!;
    public Image BoosterImg = null!;

    private CoinPriceRow offer = null!;
    /// <summary>
    /// Does nothing until InitData replaces it.
    /// </summary>
    private Action bought = static () => { };

    /// <summary>Offers a tool to a player who reaches for it and has none.</summary>
    public static bool Offer(BoosterType type)
    {
        UIManager.OpenUIWindow<BoosterBuyWindow>()?.InitData(type);
        return true;
    }

    /// <summary>Whoever finds what is offered here in a pack needn't pay for it any more.</summary>
    public static void Bought(ProductRow product)
    {
        // Nothing to close when no such window is found.
        if (UIManager.GetUI<BoosterBuyWindow>() is not { } window) return;
        // Enum names are compared as text, so a pack holding a Tnt reward closes the window whose
        // offer has the ID "Tnt".
        if (product.Goods?.RewardList.Exists(reward => $"{reward.RewardType}" == window.offer.ID) == true) window.OnClickClose();
    }

    /// <summary>Offers special pieces to take along.</summary>
    /// <param name="selectBoosterItem">Picked once it is paid.</param>
    public void InitData(ItemType itemType, GameSelectBoosterItem? selectBoosterItem)
    {
        var (key, icon) = itemType switch
        {
            ItemType.RocketH => ("txt_rocket", "start-rocket"),
            ItemType.Tnt => ("txt_tnt", "start-tnt"),
            _ => ("txt_light_ball", "start-lightball")
        };
        Show(key, icon, $"{itemType}");
        DescTxt.SetKey("txt_prop_desc", Texts.Get(key));
        bought = () =>
        {
            // Stock grows before the list is refreshed, since an item can be picked only while its
            // stock is above zero. That refresh also drops the other picks, except helpers that
            // are free.
            Stock.ChangeSpecialItemByType(itemType, offer.Count);
            selectBoosterItem?.GetGameSelectBoosterList().RefreshUI(selectBoosterItem);
        };
    }

    /// <summary>Offers a tool for the board.</summary>
    public void InitData(BoosterType boosterType)
    {
        var booster = BoosterRow.Get($"{boosterType}");
        Show(booster.Title, booster.Icon, $"{boosterType}");
        DescTxt.SetKey(booster.Description);
        bought = () =>
        {
            Stock.ChangeBoosterCountByType(boosterType, offer.Count);
            GameUI.Instance.RefreshBoosterData();
            LevelInfoService.Instance.AddBoosterBuyCount(boosterType);
        };
    }

    public override void OnOpen() => EnableAllBtn();

    public void OnClickBuy()
    {
        // A refused payment returns before the buttons are disabled, so the player can try again.
        if (!Wallet.PayByCoin(offer.Price, "booster", isSound: true)) return;
        DisabledAllBtn();
        bought();
        UserService.Instance?.UpUserInfo(null, null, isInit: false);
        OnClickClose();
    }

    private void Show(string title, string icon, string id)
    {
        TitleTxt.SetKey(title);
        BoosterImg.Sprite = Sprites.Find(icon);
        BoosterImg.SetNativeSize();
        offer = CoinPriceRow.Get(id);
        PriceTxt.Set(offer.Price);
        CountTxt.Set($"x{offer.Count}");
    }
}
