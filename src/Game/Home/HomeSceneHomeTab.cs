namespace Game;

/// <summary>The home page: the town with its counters and buttons. A counter lags behind while coins or stars fly to it.</summary>
public sealed class HomeSceneHomeTab : SingletonComponent<HomeSceneHomeTab>
{
    /// <summary>Frames between two looks at what runs down.</summary>
    private const int UpdateEvery = 10;

    public Text levelTxt = null!;
    public SceneObject btnLevel = null!;

    public SceneObject lifeContent = null!;
    public SceneObject LifeIcon = null!;
    public Text lifeTxt = null!;
    public Text lifeTimeTxt = null!;

    /// <summary>Stands in the place of the number while lives have no end.</summary>
    public SceneObject lifeUnlimite = null!;

    public SceneObject coinContent = null!;
    public SceneObject CoinIcon = null!;
    public Text coinTxt = null!;

    public SceneObject starContent = null!;
    public SceneObject StarsIcon = null!;
    public Text starTxt = null!;

    public Image imgHead = null!;

    private int currStar, currCoin;
    private int updateIndex;
    private int shownSeconds = -1;
    private bool isLifeFull;

    public HomeSceneHomeTab() => EventButtons = new EventButtons(this);

    public EventButtons EventButtons { get; }

    /// <summary>Lets a counter or button shrink and spring back.</summary>
    public static void Pulse(SceneObject obj)
    {
        Tween.Kill(obj);
        new Sequence(obj).Append(obj.ScaleTo(0.9f, 0.05f)).Append(obj.ScaleTo(1.06f, 0.07f)).Append(obj.ScaleTo(1, 0.06f));
    }

    /// <summary>Lets the counters lag behind by what is about to fly to them.</summary>
    public void HoldBack(List<RewardCellData> rewards)
    {
        coinTxt.Set(currCoin = Math.Max(0, currCoin - CountOf(RewardType.Coin)));
        starTxt.Set(currStar = Math.Max(0, currStar - CountOf(RewardType.Star)));

        int CountOf(RewardType type) => rewards.Where(reward => reward.rewardType == type).Sum(static reward => reward.count);
    }

    public void AddCoin(int count)
    {
        coinTxt.Set(currCoin += count);
        Arrive(coinContent, CoinIcon, "HomeUI/Reward/FX/fx_reward_chatcoincollect");
    }

    public void AddStar(int count)
    {
        starTxt.Set(currStar = Math.Min(currStar + count, Wallet.Star.Value));
        Arrive(starContent, StarsIcon, "HomeUI/WinStar/FX/fx_ui_starhit");
    }

    public void AddLife()
    {
        ShowLife();
        AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_get);
        Arrive(lifeContent, LifeIcon, "HomeUI/Reward/FX/fx_reward_rewarded");
    }

    /// <summary>Something for the next level has reached its button.</summary>
    public void AddProp()
    {
        AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_get, nowPlay: true);
        Arrive(btnLevel, btnLevel, "HomeUI/Reward/FX/fx_reward_rewarded");
    }

    public void ChangeToGame() => UIManager.OpenUIWindow<GameStartWindow>();

    public void OnClickCoin() => UIManager.OpenUIWindow<ShopWindow>();

    public void OnClickSettings() => UIManager.OpenUIWindow<GameSettingsWindow>();

    protected override void Created()
    {
        base.Created();
        LevelResult.CheckLastState();
        currStar = Math.Max(0, Wallet.Star.Value - LevelResult.winAddStarNum);
        currCoin = Math.Max(0, Wallet.Coin.Value - LevelResult.winAddCoinNum);
        starTxt.Set(currStar);
        coinTxt.Set(currCoin);
        GlobalEvent.AddEvent(GameEventEnum.CoinChange, _ => coinTxt.Set(currCoin = Wallet.Coin.Value));
        GlobalEvent.AddEvent(GameEventEnum.StarChange, _ => starTxt.Set(currStar = Wallet.Star.Value));
        GlobalEvent.AddEvent(GameEventEnum.LifeChange, _ => ShowLife());
        GlobalEvent.AddEvent(GameEventEnum.RefreshUserInfo, _ => ShowHead());
    }

    protected override void Shown()
    {
        ShowLevel();
        ShowLife();
        ShowHead();
        Texts.LanguageChanged += ShowLevel;
        Texts.LanguageChanged += ShowLife;
    }

    protected override void Hidden()
    {
        Texts.LanguageChanged -= ShowLevel;
        Texts.LanguageChanged -= ShowLife;
    }

    protected override void Frame()
    {
        if (updateIndex++ % UpdateEvery != 0) return;
        UpdateLifeTime();
        EventButtons.UpdateActivities();
        TaskBar.Instance!.OnUpData();
    }

    private static void Arrive(SceneObject content, SceneObject icon, string fx)
    {
        Pulse(content);
        RewardManager.Instance!.ShowFx(fx, icon.Position);
    }

    private void ShowLevel() => levelTxt.Value = Progress.GetLevelTitle();

    private void ShowHead() => imgHead.Sprite = Profile.GetUserHead("", isSelf: true);

    private void ShowLife()
    {
        Lives.RefreshLifeCount();
        lifeTxt.Object.SetActive(!Lives.isLifeUnlimite);
        lifeUnlimite.SetActive(Lives.isLifeUnlimite);
        lifeTxt.Set(Lives.Life.Value);
        isLifeFull = !Lives.isLifeUnlimite && Lives.Life.Value >= Lives.MAX_LIFE;
        shownSeconds = -1;
        UpdateLifeTime();
    }

    private void UpdateLifeTime()
    {
        var countDown = Lives.isLifeUnlimite ? Lives.lifeUnlimiteCountDown : Lives.lifeTimeCountDown;
        if (!isLifeFull && countDown!.IsTimeUp())
        {
            ShowLife();
            return;
        }
        var seconds = isLifeFull ? 0 : countDown!.GetLeaveTime();
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        if (seconds == 0) lifeTimeTxt.Value = Texts.Get("txt_life_full");
        else if (seconds >= 3600) lifeTimeTxt.Set($"{seconds / 3600}:{seconds / 60 % 60:D2}:{seconds % 60:D2}");
        else lifeTimeTxt.Set($"{seconds / 60:D2}:{seconds % 60:D2}");
    }
}
