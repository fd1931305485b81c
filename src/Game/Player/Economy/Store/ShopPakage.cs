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

    public PurchaseType purchaseType { get; set; }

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

    protected override void Started()
    {
        txtPrice.Value = Texts.Get("txt_money") + PurchaseManager.GetPriceByType(purchaseType).ToString("0.##", System.Globalization.CultureInfo.InvariantCulture);
        var goods = PurchaseManager.GetGoods(purchaseType);
        if (txtCoins is not null) txtCoins.Value = $"{goods.Find(static reward => reward.rewardType == RewardType.Coin)?.count:N0}";
        if (good is null) return;
        goods.RemoveAll(static reward => reward.rewardType == RewardType.Coin);
        RewardCells.Fill(good, goods);
    }
}
