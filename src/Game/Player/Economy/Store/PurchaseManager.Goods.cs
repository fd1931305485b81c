/*
 * Books a paid product and then thanks the player for it. OnPurchaseSuccess adds the price to the
 * total, starts what the product opens and saves its goods before ShowGoods puts anything on the
 * screen, so the windows only picture what is already given. ShowGoods takes one way on the home
 * scene and another everywhere else.
 */
namespace Game;

public sealed partial class PurchaseManager
{
    private const int MembershipSeconds = 30 * 86400;

    /// <summary>What the player has paid in all.</summary>
    public static readonly Saved<float> TotalPayCount = new("UserData", "TotalPayCount") { Wire = "PayTotal", Merge = Merge.Ours };

    /// <summary>The offer that can be bought only once is bought.</summary>
    public static readonly Saved<bool> SpecialOffer = new("UserData", "SpecialOffer");

    private void OnPurchaseSuccess(ProductRow product)
    {
        EngineLog.Info($"购买成功:{product.ID}");
        var goods = product.Goods?.rewardList ?? [];
        TotalPayCount.Value += (float)product.Price;
        StartMembership(product.ID);
        RewardDataManager.Instance.SaveRewardDataByList(goods, isRefresh: false);
        UserService.Instance?.UpUserInfo(null, null, isInit: false);
        ShowGoods(product, goods);
    }

    /// <summary>
    /// Goes by the product's ID; others change nothing here. The VIP ends are counted from now,
    /// 2,592,000 seconds ahead, whatever time was left, while the town pass works out its own end.
    /// </summary>
    private static void StartMembership(string type)
    {
        var end = TimeServices.Instance.GetTimeStampSeconds() + MembershipSeconds;
        switch (type)
        {
            case "SpecialOffer_99": SpecialOffer.Value = true; break;
            case "FarmPass_999": ActivitiesTownPass.BuyFarmPass(); break;
            case "FarmVIP_999": Memberships.FarmVIPEnd.Value = end; break;
            case "PetVIP_999": Memberships.PetVIPEnd.Value = end; break;
        }
    }

    private static void ShowGoods(ProductRow product, List<RewardCellData> goods)
    {
        if (ApplicationManager.SceneName == ApplicationManager.HomeScene && HomeScene.Instance is { } home)
        {
            home.ChangePage(HomeSceneBottom.HomePage, init: false);
            // Closing comes before opening, or the thank-you window would be closed too. The
            // rewards fly only once it has been read.
            UIManager.CloseAllUI(isPlayAnim: false);
            UIManager.OpenUIWindow<PaySuccessWindow>()!.InitData(goods, () => RewardManager.Instance?.OnlyShowGetRewardAni(goods));
            return;
        }
        LevelInfoService.Instance.AddPurchaseCount(product.ID, (float)product.Price);
        // Nothing flies in a level: its buttons show at once what is there now.
        GameUI.Instance?.RefreshBoosterData();
        UIManager.OpenUIWindow<PaySuccessGameWindow>()!.InitData(goods);
    }
}
