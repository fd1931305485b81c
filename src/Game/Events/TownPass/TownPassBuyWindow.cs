namespace Game;

/// <summary>Sells the town pass, and tells what it brings and until when.</summary>
public sealed class TownPassBuyWindow : UIWindowBase
{
    public Text TxtPrice = null!;
    public Text TxtLives = null!;

    public override void OnOpen()
    {
        TxtPrice.Value = PurchaseManager.GetPriceText(Memberships.TownPass);
        TxtLives.SetKey("txt_pass_lives", Lives.PassLife);
    }

    public void OnClickBuy()
    {
        OnClickClose();
        PurchaseManager.Instance!.StartPurchase(Memberships.TownPass);
    }
}
