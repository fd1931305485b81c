namespace Game;

/// <summary>A card of the shop: what a product holds, and the button with its price.</summary>
public sealed class ShopPakage : Component
{
    public Text txtPrice = null!;

    /// <summary>How many coins it brings; a pack without coins has none.</summary>
    public Text? txtCoins;

    /// <summary>All else that it brings: the first is copied for the others.</summary>
    public TaskRewardIcon? good;

    public Image picture = null!;
    public Text title = null!;

    /// <summary>Praises the card, where it has something to praise.</summary>
    public SceneObject badge = null!;

    public Text txtBadge = null!;

    /// <summary>Names a row of the products.</summary>
    public string purchaseType { get; set; } = "";

    public Sprite Shows
    {
        set
        {
            picture.Sprite = value;
            picture.SetNativeSize();
        }
    }

    /// <summary>Key of the product's name.</summary>
    public string Label { set => title.Key = value; }

    /// <summary>Key of a word of praise.</summary>
    public string Praise
    {
        set
        {
            badge.SetActive(true);
            txtBadge.Key = value;
        }
    }

    public void OnClickPurchase()
    {
        UIManager.CloseLastUI(UIType.Normal);
        PurchaseManager.Instance!.StartPurchase(purchaseType);
    }

    protected override void Shown()
    {
        ShowPrice();
        Texts.LanguageChanged += ShowPrice;
    }

    protected override void Hidden() => Texts.LanguageChanged -= ShowPrice;

    protected override void Started()
    {
        var product = ProductRow.Get(purchaseType);
        var goods = product.Goods?.rewardList ?? [];
        if (txtCoins is not null) txtCoins.Value = $"{goods.Find(static reward => reward.rewardType == RewardType.Coin)?.count:N0}";
        if (good is null) return;
        RewardCells.Fill(good, goods.FindAll(static reward => reward.rewardType != RewardType.Coin));
    }

    private void ShowPrice() =>
        txtPrice.Value = Texts.Get("txt_money") + ProductRow.Get(purchaseType).Price.ToString("0.##", System.Globalization.CultureInfo.InvariantCulture);
}
