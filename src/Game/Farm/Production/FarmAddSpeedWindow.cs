namespace Game;

/// <summary>Sells the end of waiting for speed tickets. It goes when there is nothing left to wait for.</summary>
public sealed class FarmAddSpeedWindow : UIWindowBase
{
    private const int SecondsPerTicket = 30 * 60;

    private int readyAt, shownSeconds, tickets;
    private Action callBack = null!;

    public SceneObject BuyVIP = null!;
    public Text TxtHint = null!, TxtTickets = null!, TxtNeedTickets = null!, TxtTime = null!;

    private int LeftTime => readyAt - TimeServices.Instance.GetTimeStampSeconds();

    /// <param name="leftTime">Seconds that the player doesn't want to wait.</param>
    /// <param name="callBack">Ends them, in the same go in which the tickets are taken.</param>
    public void InitData(int leftTime, Action callBack)
    {
        this.callBack = callBack;
        readyAt = TimeServices.Instance.GetTimeStampSeconds() + leftTime;
        TxtHint.SetKey("txt_speed_up_hint", SecondsPerTicket / 60);
        ShowTime(leftTime);
    }

    public void OnClickContinueBtn()
    {
        OnClickClose();
        // The player took so long that nothing is left to hurry.
        if (LeftTime <= 0) return;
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

    protected override void Frame()
    {
        var left = LeftTime;
        if (left <= 0) OnClickClose();
        else if (left != shownSeconds) ShowTime(left);
    }

    // The less time is left, the fewer tickets it takes.
    private void ShowTime(int left)
    {
        shownSeconds = left;
        TxtTime.SetTime(left);
        tickets = (Math.Max(0, left) + SecondsPerTicket - 1) / SecondsPerTicket;
        var held = StoreManager.Instance.CountOf(StoreManager.SpeedTicket);
        BuyVIP.SetActive(held < tickets);
        TxtTickets.Set(held);
        TxtNeedTickets.Value = held < tickets ? Lacking.Mark($"x{tickets}") : $"x{tickets}";
    }
}
