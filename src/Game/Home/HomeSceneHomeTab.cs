namespace Game;

/// <summary>The home page: the town with its counters and buttons. A counter lags behind while coins or stars fly to it.</summary>
public sealed class HomeSceneHomeTab : SingletonComponent<HomeSceneHomeTab>
{
    /// <summary>Frames between two looks at what runs down.</summary>
    private const int UpdateEvery = 10;

    public SceneObject BtnLevel = null!;

    public LifeObject LifeContent = null!;
    public SceneObject LifeIcon = null!;

    public SceneObject CoinContent = null!;
    public SceneObject CoinIcon = null!;
    public Text CoinTxt = null!;

    public SceneObject StarContent = null!;
    public SceneObject StarsIcon = null!;
    public Text StarTxt = null!;

    public UserHead UserHead = null!;

    /// <summary>Where no button lies, however many events are open. Panels on the map keep to it.</summary>
    public RectTransform FreeArea = null!;

    private int currStar, currCoin;
    private int updateIndex;

    /// <summary>The player wants to play the next level.</summary>
    public static Moment Play { get; } = new();

    public EventButtons EventButtons => Get<EventButtons>()!;

    /// <summary>Lets a counter or button shrink and spring back.</summary>
    public static void Pulse(SceneObject obj) => obj.PopFrom(0.9f, 0.3f).Ease(Ease.OutElastic);

    /// <summary>Lets the counters lag behind by what is about to fly to them.</summary>
    public void HoldBack(List<RewardCellData> rewards)
    {
        HoldBack(CountOf(RewardType.Coin), CountOf(RewardType.Star));

        int CountOf(RewardType type) => rewards.Where(reward => reward.RewardType == type).Sum(static reward => reward.Count);
    }

    public void HoldBack(int coins, int stars)
    {
        CoinTxt.Set(currCoin = Math.Max(0, Wallet.Coin.Value - coins));
        StarTxt.Set(currStar = Math.Max(0, Wallet.Star.Value - stars));
    }

    public void AddCoin(int count)
    {
        CoinTxt.Set(currCoin = Math.Min(currCoin + count, Wallet.Coin.Value));
        Arrive(CoinContent, CoinIcon, "HomeUI/Reward/FX/fx_reward_chatcoincollect");
    }

    public void AddStar(int count)
    {
        StarTxt.Set(currStar = Math.Min(currStar + count, Wallet.Star.Value));
        Arrive(StarContent, StarsIcon, "HomeUI/WinStar/FX/fx_ui_starhit");
    }

    public void AddLife()
    {
        LifeContent.ShowLife();
        AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_get);
        Arrive(LifeContent.Object, LifeIcon, "HomeUI/Reward/FX/fx_reward_rewarded");
    }

    /// <summary>Something for the next level has reached its button.</summary>
    public void AddProp()
    {
        AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_get, nowPlay: true);
        Arrive(BtnLevel, BtnLevel, "HomeUI/Reward/FX/fx_reward_rewarded");
    }

    public void ChangeToGame()
    {
        Progress.EndTest();
        Play.Happen();
    }

    public void OnClickCoin() => UIManager.OpenUIWindow<ShopWindow>();

    public void OnClickTaskCollect() => UIManager.OpenUIWindow<TaskCollectWindow>();

    public void OnClickStar() => UIManager.OpenUIWindow<StarInfoWindow>();

    public void OnClickSettings() => UIManager.OpenUIWindow<GameSettingsWindow>();

    protected override void Created()
    {
        base.Created();
        HoldBack(0, 0);
        HomeScene.Opens.Happen();
        GlobalEvent.AddEvent(GameEventEnum.CoinChange, _ => CoinTxt.Set(currCoin = Wallet.Coin.Value));
        GlobalEvent.AddEvent(GameEventEnum.StarChange, _ => StarTxt.Set(currStar = Wallet.Star.Value));
        GlobalEvent.AddEvent(GameEventEnum.RefreshUserInfo, _ => ShowHead());
    }

    protected override void Shown() => ShowHead();

    protected override void Frame()
    {
        if (updateIndex++ % UpdateEvery != 0) return;
        EventButtons.UpdateActivities();
        TaskBar.Instance!.OnUpData();
    }

    // While another page is shown, what arrives is welcomed at the button that leads here.
    private static void Arrive(SceneObject content, SceneObject icon, string fx)
    {
        if (!content.IsActive)
        {
            HomeSceneBottom.Instance!.AddPropFx();
            return;
        }
        Pulse(content);
        RewardManager.Instance!.ShowFx(fx, icon.Position);
    }

    private void ShowHead() => UserHead.ShowSelf();
}
