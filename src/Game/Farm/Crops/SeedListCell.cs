/*
 * Fills one card of the seed strip from its row when the window opens. InitData has to run first,
 * since the price, the lock check and the sowing drag read Seed; later refreshes only call
 * ShowPrice.
 */
namespace Game;

/// <summary>A seed with its harvest, its price and how long it grows.</summary>
public sealed class SeedListCell : Component
{
    public Image Icon = null!;
    public SceneObject BuyObj = null!, LockObj = null!, IconNew = null!;
    public Text TxtLevel = null!, TxtPrice = null!, TxtName = null!, TxtTime = null!, TxtCount = null!;

    public SeedsRow Seed { get; private set; } = null!;

    public bool IsUnlock => Progress.SelectLevel.Value >= Seed.Level;

    /// <param name="lastLevel">The seeds up to this level are known already.</param>
    public void InitData(SeedsRow seed, int lastLevel)
    {
        Seed = seed;
        var good = seed.OutPut.GoodId;
        Icon.Sprite = Sprites.Find(good);
        TxtName.SetKey(seed.ID);
        ShowPrice();
        TxtLevel.SetKey("txt_level", seed.Level);
        // The good's Time times 60 gives seconds, the same product by which a planted bed ripens.
        TxtTime.Value = TimeServices.Instance.GetTimeStrType1(GoodListsRow.Get(good).Time * 60);
        TxtCount.Set(StoreManager.Instance.CountOf(good));
        BuyObj.SetActive(IsUnlock);
        LockObj.SetActive(!IsUnlock);
        // With lastLevel 3 and a player at level 5, seeds of levels 4 and 5 get the sign.
        IconNew.SetActive(IsUnlock && seed.Level > lastLevel);
    }

    public void ShowPrice() => TxtPrice.SetStarPrice(Seed.Price);

    public void OnClickBg()
    {
        if (!IsUnlock) UIManager.ShowTipsFloat(Texts.Get("txt_tips_15", Seed.Level));
    }
}
