namespace Game;

/// <summary>A card of the shop: what a product holds, and the button with its price.</summary>
public sealed class ShopPackage : Component
{
    private bool isStarted;

    public Text TxtPrice = null!;

    /// <summary>How many coins it brings; a pack without coins has none.</summary>
    public Text? TxtCoins;

    /// <summary>All else that it brings: the first is copied for the others.</summary>
    public TaskRewardIcon? Good;

    public Image Picture = null!;
    public Text Title = null!;

    /// <summary>Praises the card, where it has something to praise.</summary>
    public SceneObject Badge = null!;

    public Text TxtBadge = null!;

    /// <summary>Names a row of the products.</summary>
    public string PurchaseType
    {
        get;
        set
        {
            field = value;
            if (isStarted) ShowProduct();
        }
    } = "";

    public Sprite Shows
    {
        set
        {
            Picture.Sprite = value;
            Picture.SetNativeSize();
        }
    }

    /// <summary>Key of the product's name.</summary>
    public string Label { set => Title.Key = value; }

    /// <summary>Key of a word of praise.</summary>
    public string Praise
    {
        set
        {
            Badge.SetActive(true);
            TxtBadge.SetKey(value, Memberships.Days);
        }
    }

    public void OnClickPurchase()
    {
        UIManager.CloseLastUI(UIType.Normal);
        PurchaseManager.Instance!.StartPurchase(PurchaseType);
    }

    protected override void Shown() => ShowPrice();

    protected override void Started()
    {
        isStarted = true;
        ShowProduct();
    }

    // A list may have named another product since the card was shown, and may do so again.
    private void ShowProduct()
    {
        ShowPrice();
        var goods = ProductRow.Find(PurchaseType)?.Goods?.RewardList ?? [];
        if (TxtCoins is not null) TxtCoins.Value = $"{goods.Find(static reward => reward.RewardType == RewardType.Coin)?.Count:N0}";
        if (Good is null) return;
        // Where the coins have no place of their own, they are among the others.
        RewardCells.Fill(Good, goods.FindAll(reward => TxtCoins is null || reward.RewardType != RewardType.Coin));
    }

    private void ShowPrice() => TxtPrice.Follow(() => PurchaseManager.GetPriceText(PurchaseType));
}
