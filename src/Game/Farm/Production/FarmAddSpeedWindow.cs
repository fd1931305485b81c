namespace Game;

/// <summary>Sells the end of waiting for speed tickets.</summary>
public sealed class FarmAddSpeedWindow : UIWindowBase
{
    private const int SecondsPerTicket = 30 * 60;

    private int tickets, readyAt;
    private Action callBack = null!;

    public SceneObject BuyVIP = null!;
    public Text TxtHint = null!, TxtTickets = null!, TxtNeedTickets = null!, TxtTime = null!;

    /// <param name="leftTime">Seconds that the player doesn't want to wait.</param>
    /// <param name="callBack">Ends them, in the same go in which the tickets are taken.</param>
    public void InitData(int leftTime, Action callBack)
    {
        this.callBack = callBack;
        readyAt = TimeServices.Instance.GetTimeStampSeconds() + leftTime;
        tickets = (Math.Max(0, leftTime) + SecondsPerTicket - 1) / SecondsPerTicket;
        TxtHint.SetKey("txt_speed_up_hint", SecondsPerTicket / 60);
        var held = StoreManager.Instance.CountOf(StoreManager.SpeedTicket);
        BuyVIP.SetActive(held < tickets);
        TxtTickets.Set(held);
        TxtNeedTickets.Value = held < tickets ? Lacking.Mark($"x{tickets}") : $"x{tickets}";
        TxtTime.Value = TimeServices.Instance.GetCurrentTimeHMS(leftTime);
    }

    public void OnClickContinueBtn()
    {
        OnClickClose();
        // The player took so long that nothing is left to hurry.
        if (TimeServices.Instance.GetTimeStampSeconds() >= readyAt) return;
        if (StoreManager.Instance.CountOf(StoreManager.SpeedTicket) < tickets) UIManager.OpenUIWindow<ShopWindow>();
        else if (StoreManager.Instance.ReduceGood(StoreManager.SpeedTicket, tickets))
        {
            AudioPlayManager.PlaySFX2D(AudioKey.Farm_Finish);
            callBack();
        }
    }

    public void OnClickShopBtn()
    {
        OnClickClose();
        UIManager.OpenUIWindow<ShopWindow>();
    }
}
