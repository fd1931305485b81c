/*
 * Fills one card from a table row; InitData must run before Gift is read, as the window's balloon
 * does.
 */
namespace Game;

/// <summary>A pack that a level opens. Before that its price hides behind a lock.</summary>
public sealed class LevelGiftOfferCell : Component
{
    public ShopPackage Pack = null!;
    public SceneObject BtnUnlock = null!, BtnInfo = null!;
    public Text TxtLevel = null!;

    public LevelGiftOfferRow Gift { get; private set; } = null!;

    public void InitData(LevelGiftOfferRow gift)
    {
        Gift = gift;
        Pack.PurchaseType = gift.BuyID;
        Pack.Get<Image>()!.Sprite = Sprites.Find(gift.Panel);
        Pack.Title.SetKey("txt_gfit", gift.Level);
        Pack.Badge.SetActive(gift.Disc > 0);
        // A Disc of 20 gives "-20%"; "-0%" stays unseen, as the badge is hidden then.
        Pack.TxtBadge.Value = $"-{gift.Disc}%";
        TxtLevel.SetKey("txt_level", gift.Level);
        BtnUnlock.SetActive(gift.Level > Progress.SelectLevel.Value);
    }
}
