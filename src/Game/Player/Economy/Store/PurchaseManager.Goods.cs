namespace Game;

public sealed partial class PurchaseManager
{
    private const int MembershipSeconds = 30 * 86400;

    /// <summary>What the player has paid in all.</summary>
    public static readonly Saved<float> TotalPayCount = new("UserData", "TotalPayCount") { Wire = "PayTotal", Merge = Merge.Ours };

    /// <summary>The offer that can be bought only once is bought.</summary>
    public static readonly Saved<bool> SpecialOffer = new("UserData", "SpecialOffer");

    private void OnPurchaseSuccess(PurchaseType type)
    {
        EngineLog.Info($"购买成功:{type}");
        var goods = GetGoods(type);
        var owner = owners.GetValueOrDefault(type);
        TotalPayCount.Value += (float)GetPriceByType(type);
        StartMembership(type);
        RewardDataManager.Instance.SaveRewardDataByList(goods, isRefresh: false);
        owner?.Invoke(type);
        UserService.Instance?.UpUserInfo(null, null, isInit: false);
        if (owner is null) ShowGoods(type, goods);
    }

    private static void StartMembership(PurchaseType type)
    {
        var end = TimeServices.Instance.GetTimeStampSeconds() + MembershipSeconds;
        switch (type)
        {
            case PurchaseType.SpecialOffer_99: SpecialOffer.Value = true; break;
            case PurchaseType.FarmPass_999: ActivitiesTownPass.BuyFarmPass(); break;
            case PurchaseType.FarmVIP_999: Memberships.FarmVIPEnd.Value = end; break;
            case PurchaseType.PetVIP_999: Memberships.PetVIPEnd.Value = end; break;
        }
    }

    private static void ShowGoods(PurchaseType type, List<RewardCellData> goods)
    {
        if (ApplicationManager.SceneName == ApplicationManager.HomeScene && HomeScene.Instance is { } home)
        {
            home.ChangePage(HomeSceneBottom.HomePage, init: false);
            UIManager.CloseAllUI(isPlayAnim: false);
            UIManager.OpenUIWindow<PaySuccessWindow>()!.InitData(goods, () => RewardManager.Instance?.OnlyShowGetRewardAni(goods, null));
            return;
        }
        LevelInfoService.Instance.AddPurchaseCount(type, (float)GetPriceByType(type));
        // Nothing flies in a level: its buttons show at once what is there now.
        GameUI.Instance?.RefreshBoosterData();
        UIManager.OpenUIWindow<PaySuccessGameWindow>()!.InitData(goods);
    }
}
