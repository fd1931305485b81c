namespace Game;

/// <summary>Offers the farm's membership on the home page, and tells how long it still lasts.</summary>
public sealed class BtnFarmVIP : EventButton
{
    private int left = -1;

    public override void CheckData()
    {
        IsOpen = Memberships.GetIsUnlockFarmVIP();
        var now = Memberships.GetFarmVIPLeft();
        if (now == left) return;
        left = now;
        if (left == 0) TxtTime.SetKey("btn_Inactive");
        else TxtTime.Value = TimeServices.Instance.GetCurrTimeDHMS(left);
    }

    public void OnClickBtn() => UIManager.OpenUIWindow<FarmVipBuyWindow>();
}
