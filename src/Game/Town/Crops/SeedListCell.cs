/*
 * Fills one row from a seed and the good it yields. InitData compares the player's level with the
 * seed's and keeps the result, which OnClickBg reads to explain a locked seed.
 */
namespace Game;

/// <summary>A seed with its harvest, its price and how long it grows.</summary>
public sealed class SeedListCell : Component
{
    private bool isUnlock;

    public Image Icon = null!;
    public SceneObject BuyObj = null!, LockObj = null!, IconNew = null!;
    public Text TxtLevel = null!, TxtPrice = null!, TxtName = null!, TxtTime = null!, TxtCount = null!;

    public SeedsRow Seed { get; private set; } = null!;

    /// <param name="lastLevel">The seeds up to this level are known already.</param>
    public void InitData(SeedsRow seed, int lastLevel)
    {
        Seed = seed;
        isUnlock = Progress.SelectLevel.Value >= seed.Level;
        var good = seed.OutPut.GoodId;
        Icon.Sprite = Sprites.Find(good);
        TxtName.SetKey(seed.ID);
        TxtPrice.Set(seed.Price);
        TxtLevel.SetKey("txt_lv", seed.Level);
        // Time is in minutes, and 5 of them are passed on as 300.
        TxtTime.Value = TimeServices.Instance.GetTimeStrType1(GoodListsRow.Get(good).Time * 60);
        TxtCount.Set(StoreManager.Instance.CountOf(good));
        BuyObj.SetActive(isUnlock);
        LockObj.SetActive(!isUnlock);
        // With lastLevel 5 and the player at level 7, seeds of levels 6 and 7 are marked new;
        // level 5 is known and level 8 still locked.
        IconNew.SetActive(isUnlock && seed.Level > lastLevel);
    }

    public void OnClickBg()
    {
        if (!isUnlock) UIManager.ShowTipsFloat(Texts.Get("txt_tips_15", Seed.Level), 0.5f);
    }
}
