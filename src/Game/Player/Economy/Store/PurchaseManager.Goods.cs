namespace Game;

public sealed partial class PurchaseManager
{
    private const int MembershipSeconds = 30 * 86400;

    private void OnPurchaseSuccess(PurchaseType type)
    {
        EngineLog.Info($"购买成功:{type}");
        var goods = GetGoods(type);
        var owner = owners.GetValueOrDefault(type);
        UserData.Instance.AddPayCount(GetPriceByType(type));
        StartMembership(type);
        RewardDataManager.Instance.SaveRewardDataByList(goods, isRefresh: false);
        owner?.Invoke(type);
        UserService.Instance?.UpUserInfo(null, null, isInit: false);
        if (owner is null) ShowGoods(type, goods);
    }

    private static void StartMembership(PurchaseType type)
    {
        var user = UserData.Instance;
        var end = TimeServices.Instance.GetTimeStampSeconds() + MembershipSeconds;
        switch (type)
        {
            case PurchaseType.SpecialOffer_99: user.SaveBuySpecialOffer(); break;
            case PurchaseType.FarmPass_999: ActivitiesTownPass.BuyFarmPass(); break;
            case PurchaseType.FarmVIP_999: user.SetFarmVIPEndtime(end); break;
            case PurchaseType.PetVIP_999: user.SetPetVIPEndtime(end); break;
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
