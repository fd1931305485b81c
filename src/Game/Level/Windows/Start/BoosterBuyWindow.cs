namespace Game;

/// <summary>Sells three of a helper.</summary>
public sealed class BoosterBuyWindow : UIWindowBase
{
    private const int Count = 3;

    public Text titleTxt = null!;
    public Text descTxt = null!;
    public Text priceTxt = null!;
    public Image boosterImg = null!;

    private int priceValue;
    private Action bought = static () => { };

    /// <summary>Offers special pieces to take along.</summary>
    /// <param name="selectBoosterItem">Picked once it is paid.</param>
    public void InitData(ItemType itemType, GameSelectBoosterItem? selectBoosterItem)
    {
        var (key, icon, price) = itemType switch
        {
            ItemType.RocketH => ("txt_rocket", "start-rocket", 1200),
            ItemType.Tnt => ("txt_tnt", "start-tnt", 1500),
            _ => ("txt_light_ball", "start-lightball", 1900)
        };
        Show(key, icon, price);
        descTxt.SetKey("txt_prop_desc", Texts.Get(key));
        bought = () =>
        {
            Stock.ChangeSpecialItemByType(itemType, Count);
            selectBoosterItem?.GetGameSelectBoosterList().RefreshUI(selectBoosterItem);
        };
    }

    /// <summary>Offers a tool for the board.</summary>
    public void InitData(BoosterType boosterType)
    {
        var name = BoosterInfo.GetBoosterName(boosterType);
        Show("txt_" + name, "Icon-" + name, boosterType is BoosterType.Booster2 or BoosterType.Booster3 ? 1900 : 1500);
        descTxt.SetKey($"txt_{name}_desc");
        bought = () =>
        {
            Stock.ChangeBoosterCountByType(boosterType, Count);
            GameUI.Instance.RefreshBoosterData();
            LevelInfoService.Instance.AddBoosterBuyCount(boosterType);
        };
    }

    public override void OnOpen() => EnableAllBtn();

    public void OnClickBuy()
    {
        if (!Wallet.PayByCoin(priceValue, "booster", isSound: true)) return;
        DisabledAllBtn();
        bought();
        UserService.Instance?.UpUserInfo(null, null, isInit: false);
        OnClickClose();
    }

    private void Show(string title, string icon, int price)
    {
        titleTxt.SetKey(title);
        boosterImg.Sprite = Sprites.Find(icon);
        boosterImg.SetNativeSize();
        priceTxt.Set(priceValue = price);
    }
}
