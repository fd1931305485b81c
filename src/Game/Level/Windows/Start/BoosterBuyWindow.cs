namespace Game;

/// <summary>Sells helpers.</summary>
public sealed class BoosterBuyWindow : UIWindowBase
{
    public Text titleTxt = null!;
    public Text descTxt = null!;
    public Text priceTxt = null!;
    public Text countTxt = null!;
    public Image boosterImg = null!;

    private CoinPriceRow offer = null!;
    private Action bought = static () => { };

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
        descTxt.SetKey("txt_prop_desc", Texts.Get(key));
        bought = () =>
        {
            Stock.ChangeSpecialItemByType(itemType, offer.Count);
            selectBoosterItem?.GetGameSelectBoosterList().RefreshUI(selectBoosterItem);
        };
    }

    /// <summary>Offers a tool for the board.</summary>
    public void InitData(BoosterType boosterType)
    {
        var name = BoosterInfo.GetBoosterName(boosterType);
        Show("txt_" + name, "Icon-" + name, $"{boosterType}");
        descTxt.SetKey($"txt_{name}_desc");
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
        if (!Wallet.PayByCoin(offer.Price, "booster", isSound: true)) return;
        DisabledAllBtn();
        bought();
        UserService.Instance?.UpUserInfo(null, null, isInit: false);
        OnClickClose();
    }

    private void Show(string title, string icon, string id)
    {
        titleTxt.SetKey(title);
        boosterImg.Sprite = Sprites.Find(icon);
        boosterImg.SetNativeSize();
        offer = CoinPriceRow.Get(id);
        priceTxt.Set(offer.Price);
        countTxt.Set($"x{offer.Count}");
    }
}
