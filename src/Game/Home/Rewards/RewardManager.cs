namespace Game;

/// <summary>
/// Shows on the home screen what the player got. All of it is saved before: these are only pictures of it, which end with the scene.
/// </summary>
public sealed class RewardManager : SingletonComponent<RewardManager>
{
    private const string Icon = "HomeUI/Task/TaskRewardIcon";

    /// <summary>Above the veil: everything that flies lies here.</summary>
    public SceneObject RewardParent = null!;

    /// <summary>Where coins and stars come from.</summary>
    public SceneObject StarInit = null!;

    private readonly CoinFlights coins;
    private bool isHaveReward;

    public RewardManager()
    {
        coins = new CoinFlights(this);
        var flights = new RewardFlights(this, coins);
        Chest = new ChestShow(this, flights);
        PopUps = new RewardPopUps(this, flights);
    }

    public ChestShow Chest { get; }
    public RewardPopUps PopUps { get; }

    private static HomeScene Home => HomeScene.Instance!;

    /// <summary>Something is being shown, so that pages and windows have to wait.</summary>
    public bool CheckHaveReward() => Chest.IsShown || isHaveReward || RewardParent.Children.Count > 0;

    /// <summary>Nothing but the question whether to leave the game is closed while a reward is shown.</summary>
    public static bool KeepsBackKey() => Instance?.CheckHaveReward() == true && UIManager.GetUI<GameExitWindow>() is null;

    /// <summary>Shows what the server gave. False when that was nothing.</summary>
    public static bool ShowGifts()
    {
        if (UserService.Instance is not { Gifts.Count: > 0 } service) return false;
        List<RewardCellData> gifts = [.. service.Gifts];
        service.Gifts.Clear();
        HomeSceneHomeTab.Instance!.HoldBack(gifts);
        Instance!.PopUps.ShowRewardMultiple(gifts, static () => HomeScene.PopUps.Ask());
        return true;
    }

    /// <summary>A tap on the veil: opens the chest, or sends what is shown to where it belongs.</summary>
    public void TapToContinue()
    {
        if (Chest.IsShown) Chest.TapChest();
        else PopUps.Tap();
    }

    /// <summary>Gives rewards and shows them.</summary>
    public void GetRewardByList(List<RewardCellData> list)
    {
        RewardDataManager.Instance.SaveRewardDataByList(list, isRefresh: false);
        OnlyShowGetRewardAni(list);
    }

    /// <summary>Lets what the player already has fly home without a tap: stars, coins, speed tickets, then all else.</summary>
    public void OnlyShowGetRewardAni(List<RewardCellData> list)
    {
        isHaveReward = true;
        Home.SetHomeMaskIsShow(true, "", 0);
        Run(ShowList(list));
    }

    /// <summary>Flies stars to their counter, and ends when the last has landed.</summary>
    public Steps ShowStars(int total) => coins.AddStar(total, StarInit.Position);

    /// <summary>Flies coins to their counter, and ends when the last has landed.</summary>
    public Steps ShowCoins(int total)
    {
        coins.ShowAddCoin(total, StarInit.Position, isClewCount: true);
        yield return coins.GetAddCoinTime(total, StarInit.Position);
    }

    public SceneObject ShowRewardTitle() => SceneObjectPool.CreateObject("HomeUI/Reward/RewardTitle", RewardParent);

    /// <summary>A pooled object on the reward layer.</summary>
    public T Take<T>(string path, Vector2 place) where T : PoolObject
    {
        var taken = (T)SceneObjectPool.GetPoolObject(path, RewardParent);
        taken.Object.Position = place;
        return taken;
    }

    /// <summary>Plays an effect once.</summary>
    public void ShowFx(string path, Vector2 place, float seconds = 1) =>
        SceneObjectPool.DestroyPoolObject(Take<PoolObject>(path, place), seconds);

    public TaskRewardIcon CreateIcon(Vector2 place, float scale)
    {
        var made = SceneObjectPool.CreateObject(Icon, RewardParent);
        made.Position = place;
        made.LocalScale = new Vector2(scale);
        return made.Get<TaskRewardIcon>()!;
    }

    private Steps ShowList(List<RewardCellData> list)
    {
        yield return Wait.For(ShowStars(CountOf(RewardType.Star)));
        yield return Wait.For(ShowCoins(CountOf(RewardType.Coin)));
        if (CountOf(RewardType.SpeedTicket) is > 0 and var tickets)
        {
            AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_get);
            Take<RewardAddCoinClew>("HomeUI/Reward/AddCoin/AddTicketClew", Vector2.Zero).InitData(tickets);
            yield return 1.4f;
        }

        var others = list.FindAll(static reward => reward.RewardType is not (RewardType.Star or RewardType.Coin or RewardType.SpeedTicket));
        if (others.Count > 0) yield return Wait.For(new RewardRing(this).Show(others));
        isHaveReward = false;
        Home.SetHomeMaskIsShow(false, "");

        int CountOf(RewardType type) => list.Where(reward => reward.RewardType == type).Sum(static reward => reward.Count);
    }
}
