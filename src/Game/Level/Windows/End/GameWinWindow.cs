namespace Game;

/// <summary>Ends the celebration of a won level: shows what it has brought.</summary>
public sealed class GameWinWindow : UIWindowBase
{
    private const float ChestTime = 0.85f, CheerTime = 2.1f;
    private const int MostCoins = 12, MostStars = 5;

    /// <summary>A look for each type of level: usual, hard, very hard, stage, monster.</summary>
    public List<SceneObject> Themes = [];

    public Text TitleTxt = null!;

    /// <summary>What has become of the winning streak.</summary>
    public ComboWinRewardView ComboWinReward = null!;

    public SceneObject Chest = null!;
    public Image Shut = null!;
    public Image Open = null!;
    public LootCounter CoinView = null!;
    public LootCounter StarView = null!;
    public GameRoleAni RoleAni = null!;

    public SceneObject BtnContinue = null!;

    /// <summary>Takes its place where an advertisement would bring more coins.</summary>
    public SceneObject ViewAd = null!;

    /// <summary>Tells how many advertisements the player has seen after won levels today. Nobody is shown it unasked.</summary>
    public SceneObject AdsCountView = null!;
    public Text TxtAdCount = null!;

    public override void OnOpen()
    {
        AdsCountView.SetActive(false);
        EnableAllBtn();
        var win = GameWinBonus.Instance.Book();
        TitleTxt.Value = win.Title;
        LevelTheme.RefreshTheme(Themes);
        var chest = GameWinBonus.Instance.Chest;
        Shut.Sprite = Sprites.Find($"chest-large-{chest}-shut");
        Open.Sprite = Sprites.Find($"chest-large-{chest}-open");
        var streak = Streaks.GetWinningStreakNum();
        ComboWinReward.Object.SetActive(streak > 0);
        ComboWinReward.InitData(WinningStreakManager.Instance.WinningStreakNum, streak);
        CoinView.Clear();
        StarView.Clear();
        // Neighbours thank with coins alone, which then stand in the middle.
        StarView.Object.SetActive(!win.IsMapEvent);
        CoinView.Object.LocalPosition = win.IsMapEvent ? Vector2.Zero : -StarView.Object.LocalPosition;
        var ads = AdsService.Instance;
        ViewAd.SetActive(ads.GetAdPosIsShowByType(AdPosType.WinDoubleCoin));
        BtnContinue.SetActive(!ViewAd.IsActive);
        if (ads.GetAdPosIsShowByType(AdPosType.GameWin)) ads.ShowAdPosVideo(AdPosType.GameWin, null);
        Run(Celebrate(win.Coins, win.IsMapEvent ? 0 : win.Stars));
        Run(Cheer());
    }

    public override Steps EnterAnim()
    {
        AudioPlayManager.PlaySFX2D(AudioKey.UI_well_done_star_hit);
        return base.EnterAnim();
    }

    /// <summary>The level is over, so there is only the way home.</summary>
    public override void OnClickClose()
    {
        DisabledAllBtn();
        GameManager.Instance.ChangeToHome();
    }

    public void OnClickDoubleBtn() => AdsService.Instance.ShowAdPosVideo(AdPosType.WinDoubleCoin, isSeen =>
    {
        if (!isSeen || !IsOpen || GameEntry.IsLoadingScene) return;
        LevelResult.DoubleCoins();
        OnClickClose();
    });

    public void RefreshTxtAds(float delay) => Timer.DelayCallBack(delay, _ =>
    {
        AdsCountView.SetActive(true);
        TxtAdCount.Value = $"ADs :{AdsService.GetAdPosTodayShowTimes(AdPosType.GameWin)}/{AdsService.Instance.GetMaxTimesPerDay(AdPosType.GameWin)}";
    });

    public override void OnClickNull() { }

    // She would go on cheering behind all that follows.
    protected override void Hidden() => StopRoutines();

    // The chest springs open by itself, and all that is in it flies to its counter.
    private Steps Celebrate(int coins, int stars)
    {
        yield return ChestTime;
        yield return Wait.For(CoinView.Run(CoinView.Pour(coins, MostCoins, Chest.Position)));
        StarView.Run(StarView.Pour(stars, MostStars, Chest.Position));
    }

    private Steps Cheer()
    {
        while (true)
        {
            RoleAni.PlayRoleAni(GameRoleAni.AniRoleSatisfied, isRefresh: true);
            yield return CheerTime;
        }
    }
}
