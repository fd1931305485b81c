/*
 * Lets the player answer one wish. InitData has to come first, since both buttons work on the wish
 * that it stores. Selling goes through RoleNeeds.Sell, which takes the goods and adds the coins;
 * after that the window closes, and the map and the coin animation show the result. Declining
 * takes the wish off the list without any payment.
 */
namespace Game;

/// <summary>One of the townspeople offers coins for goods: the player sells, declines, or lets them wait.</summary>
public sealed class RoleNeedGoodWindow : UIWindowBase
{
    public RolePortrait IconRole = null!;
    public Text TitleTxt = null!, TxtNeed = null!, TxtCoin = null!, TxtSubmit = null!, TxtCoinAddValue = null!;
    public IconGood Good = null!;
    public Image BtnSell = null!;

    /// <summary>What is only there for a rich customer.</summary>
    public SceneObject VipBg = null!, Plus = null!;

    private RoleNeedGoodObj roleNeed = null!;

    /// <summary>Rich customers buy from members only.</summary>
    private bool IsShowBuyVip => roleNeed.IsVIP && !Memberships.GetFarmIsVIP();

    public void InitData(RoleNeedGoodObj need)
    {
        roleNeed = need;
        var good = new GoodCountObj(need.GoodId, need.Count);
        // With 2 wanted and 1 in the warehouse the face is Normal; from 2 on it is Happy.
        IconRole.InitData(need.RoleId, StoreManager.Instance.CountOf(need.GoodId) < need.Count ? RoleFace.Normal : RoleFace.Happy);
        IconRole.Talk();
        TitleTxt.Key = RoleListRow.Get($"{need.RoleId}").Name;
        TxtNeed.Key = IsShowBuyVip ? "txt_role_need_vip" : $"txt_role_need_{need.RoleId}";
        Good.ShowNeed(good);
        TxtCoin.Set(need.GetTotalCoin());
        VipBg.SetActive(need.IsVIP);
        Plus.SetActive(need.IsVIP);
        TxtCoinAddValue.Value = Memberships.WriteBonus(RoleNeeds.FarmRoleVipPriceSacle.Value);
        TxtSubmit.Key = IsShowBuyVip ? "txt_role_join" : "txt_sell";
        (IsShowBuyVip ? ButtonLook.Club : ButtonLook.Yes).Dress(BtnSell, TxtSubmit);
    }

    public void OnClickSellBtn()
    {
        // The wish stays on the list here, so joining doesn't cost the player this customer.
        if (IsShowBuyVip)
        {
            OnClickClose();
            UIManager.OpenUIWindow<FarmVipBuyWindow>();
            return;
        }
        if (IsClosed) return;
        // Records compare by value, so a newer wish of the same person doesn't pass for this one
        // either.
        if (RoleNeeds.Find(roleNeed.RoleId) != roleNeed)
        {
            // Whoever waited for a day has gone.
            OnClickClose();
            return;
        }
        // When goods are missing nothing is paid, and the window stays open with the wish still on
        // the list.
        if (!RoleNeeds.Sell(roleNeed)) return;
        OnClickClose();
        MapRoleManager.Instance?.ShowRoleSellCom(roleNeed, isSuccess: true);
        RewardManager.Instance?.OnlyShowGetRewardAni([new RewardCellData(RewardType.Coin, roleNeed.GetTotalCoin())]);
    }

    public void OnClickCancelBtn()
    {
        if (IsClosed) return;
        OnClickClose();
        RoleNeeds.Remove(roleNeed);
        MapRoleManager.Instance?.ShowRoleSellCom(roleNeed, isSuccess: false);
    }
}
