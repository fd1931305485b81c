/*
 * Compares the warehouse at its present level with the next one and sells the step between them.
 * OnShow fills the texts and pictures for both views, whichever of them is shown, and
 * OnClickUpgradeBtn leaves the payment to StoreManager.
 */
namespace Game;

/// <summary>Sells more room in the warehouse for coins.</summary>
public sealed class StoreUpgradeWindow : UIWindowBase
{
    public SceneObject ViewNormal = null!, ViewMaxLv = null!;
    public Image BuildCurr = null!, BuildNext = null!, BuildMax = null!;
    public Text TxtLv1 = null!, TxtLv2 = null!, TxtLv3 = null!;
    public Text TxtCount1 = null!, TxtCount2 = null!, TxtCount3 = null!;
    public CoinPrice TxtPrice = null!;

    public override void OnShow()
    {
        var store = StoreManager.Instance;
        var level = store.GetStoreLevelCurr();
        ViewMaxLv.SetActive(store.CheckStoreLevelMax());
        ViewNormal.SetActive(!store.CheckStoreLevelMax());
        BuildCurr.Sprite = BuildMax.Sprite = BuildStoreView.PictureOf(level);
        BuildNext.Sprite = BuildStoreView.PictureOf(level + 1);
        TxtLv1.SetKey("txt_store_lv", level);
        TxtLv2.SetKey("txt_store_lv", level + 1);
        TxtLv3.SetKey("txt_store_lv", level);
        TxtCount1.Set(store.GetStoreTotalCount());
        // At the highest level this equals the present room, since GetNextLevelTotalCount stops at
        // the last capacity.
        TxtCount2.Set(store.GetNextLevelTotalCount());
        TxtCount3.Set(store.GetStoreTotalCount());
        TxtPrice.Set(store.GetUpgradePrice());
    }

    public void OnClickUpgradeBtn()
    {
        // False at the highest level or with too few coins; the window then stays open and the
        // level is as before.
        if (!StoreManager.Instance.StoreUpgrade()) return;
        OnClickClose();
        BuildStoreView.ShowUpgrade();
    }
}
