namespace Game;

/// <summary>The player could have more lives: the next one comes by itself, all of them for coins, and some from team mates.</summary>
public sealed class LifeLackWindow : UIWindowBase
{
    /// <summary>The player has gone to the shop for the coins.</summary>
    private static bool isShopping;

    static LifeLackWindow() => Statics.OnReset(static () => isShopping = false);

    public Text TitleTxt = null!;
    public Text TxtLifeCount = null!;
    public Text TxtLifeTime = null!;
    public CoinPrice TxtPrice = null!;
    public Animator Clock = null!;

    // The lives that team mates sent: one of these is shown
    public SceneObject BtnLifeNull = null!, BtnLifeList = null!, BtnAddLifeFull = null!;

    /// <summary>A life for an advertisement, where there is one.</summary>
    public SceneObject BtnAdFreeLife = null!;

    public Text TxtLifeFree = null!;
    public Text TxtLifeFull = null!;

    /// <summary>Coins for as many lives as the player can hold.</summary>
    private static int Price => CoinPriceRow.Get("Life").Price;

    private static bool IsInLevel => ApplicationManager.SceneName == ApplicationManager.GameScene;

    private static bool CanRefill => !Lives.IsLifeUnlimited && Lives.Life.Value < Lives.MaxLife;

    /// <summary>Brings back who went to the shop and has the coins now: a purchase closes all windows of the home screen.</summary>
    public static bool ComeBack()
    {
        var isDue = isShopping && CanRefill && Wallet.Coin.Value >= Price;
        isShopping = false;
        return isDue && UIManager.OpenUIWindow<LifeLackWindow>() is not null;
    }

    public override void OnOpen()
    {
        isShopping = false;
        EnableAllBtn();
        AddEventListener(GameEventEnum.TeamLifeChange);
        TxtPrice.Set(Price);
        BtnAdFreeLife.SetActive(AdsService.Instance.GetAdPosIsShowByType(AdPosType.AddLife));
        ShowLife();
        OnRefresh();
    }

    public override void OnRefresh()
    {
        var (life, sent) = (Lives.Life.Value, TeamLives.Count);
        TitleTxt.SetKey(life == 0 ? "txt_no_life" : "txt_lives");
        TxtLifeFree.Set(sent);
        TxtLifeFull.Set($"+{Lives.MaxLife}");
        var isNone = sent == 0 && IsInLevel;
        var isFull = life == 0 && sent >= Lives.MaxLife;
        BtnLifeNull.SetActive(isNone);
        BtnAddLifeFull.SetActive(isFull);
        BtnLifeList.SetActive(!isNone && !isFull);
    }

    public void OnClickBuyLife()
    {
        Lives.RefreshLifeCount();
        // They may have come back while the window stood open.
        if (!CanRefill)
        {
            UIManager.ShowTipsFloat("txt_tips_21");
            return;
        }
        isShopping = !IsInLevel && Wallet.Coin.Value < Price;
        if (!Wallet.PayByCoin(Price, "add_life", isSound: true)) return;
        OnClickClose();
        Lives.AddLife(Lives.MaxLife, notify: true);
        Lives.LifeTimeCountDown!.RestartCurrentTime(clearTime: true);
    }

    /// <summary>Takes what team mates sent, as much as fits.</summary>
    public void OnClickLifeAdd() => TeamLives.TakeAll(OnClickClose);

    public void OnClickLifeList()
    {
        if (IsInLevel)
        {
            OnClickLifeAdd();
            return;
        }
        OnClickClose();
        UIManager.OpenUIWindow<LifeTeamListWindow>();
    }

    public void OnClickLifeAdFree() => AdsService.Instance.ShowAdPosVideo(AdPosType.AddLife, isSeen =>
    {
        OnClickClose();
        if (isSeen) RewardManager.ShowGetSimpleReward(new RewardCellData(RewardType.Life, 1));
    });

    public void OnClickLifeNull() => UIManager.ShowTipsFloat("txt_tips_20");

    protected override void Frame() => ShowLife();

    private void ShowLife()
    {
        Lives.RefreshLifeCount();
        TxtLifeCount.Set(Lives.Life.Value);
        var isFull = Lives.Life.Value >= Lives.MaxLife;
        Clock.Enabled = !isFull;
        var seconds = isFull ? 0 : Lives.LifeTimeCountDown!.GetCurrentTime();
        TxtLifeTime.SetMinutes(seconds);
    }
}
