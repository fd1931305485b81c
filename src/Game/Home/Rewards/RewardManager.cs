namespace Game;

/// <summary>
/// Shows on the home screen what the player got. All of it is saved before: these are only pictures of it, which end with the scene.
/// Each has the screen to itself, and those that come meanwhile wait.
/// </summary>
public sealed class RewardManager : SingletonComponent<RewardManager>
{
    private const string Icon = "HomeUI/Task/TaskRewardIcon";

    private const float TitleTime = 0.4f;

    /// <summary>How far below the stars coins come up, whose number rises.</summary>
    private const float CoinDepth = 2.8f;

    /// <summary>Above the veil: everything that flies lies here.</summary>
    public SceneObject RewardParent = null!;

    /// <summary>Where coins and stars come from.</summary>
    public SceneObject StarInit = null!;

    private readonly Queue<(Action Show, Action? CallBack)> waiting = [];
    private readonly RewardFlights flights;

    /// <summary>A show has its turn: pop-ups and all other shows wait for its end.</summary>
    private bool isShowing;

    /// <summary>Called at that end.</summary>
    private Action? whenOver;

    public RewardManager()
    {
        Coins = new CoinFlights(this);
        flights = new RewardFlights(this);
        Chest = new ChestShow(this, flights);
        PopUps = new RewardPopUps(this, flights);
    }

    /// <summary>Brings so many speed tickets from a place of the world to where they are kept, and ends when they are there.</summary>
    public static Func<int, Vector2, Steps> ShowTickets { get; set; } = static (_, _) => Enumerable.Empty<Wait>().GetEnumerator();

    public CoinFlights Coins { get; }
    public ChestShow Chest { get; }
    public RewardPopUps PopUps { get; }

    /// <summary>All has been seen and flies home, and the player may do something else meanwhile.</summary>
    public bool IsOnTheWay { get; private set; }

    /// <summary>The player looks at a reward, and nothing leads away from it.</summary>
    public bool KeepsScreen => isShowing && !IsOnTheWay;

    private static HomeScene Home => HomeScene.Instance!;

    /// <summary>Something is being shown or still flies home, so that what opens by itself has to wait.</summary>
    public bool CheckHaveReward() => isShowing || RewardParent.Children.Count > 0;

    /// <summary>The back key leads nowhere while a reward is shown, but it closes a window that lies over it.</summary>
    public static bool KeepsBackKey() => Instance is { KeepsScreen: true } && UIManager.GetNormalUICount() == 0;

    /// <summary>Shows what the server gave. False when that was nothing.</summary>
    public static bool ShowGifts()
    {
        if (UserService.Instance is not { Gifts.Count: > 0 } service) return false;
        var gifts = RewardDataManager.Gather(service.Gifts);
        service.Gifts.Clear();
        HomeSceneHomeTab.Instance!.HoldBack(gifts);
        Instance!.PopUps.ShowRewardMultiple(gifts, callBack: null);
        return true;
    }

    /// <summary>
    /// Gives a single reward in any scene, and lets it stand on the home screen until the player takes it. Elsewhere nothing of it is
    /// seen, but for a word about lives.
    /// </summary>
    /// <param name="callBack">Called when it is taken, or at once where it isn't shown.</param>
    public static void ShowGetSimpleReward(RewardCellData reward, Action? callBack = null)
    {
        RewardDataManager.Instance.SaveGetRewardData(reward, isRefresh: Instance is null);
        if (Instance is { } manager)
        {
            manager.PopUps.ShowSingle(reward, callBack);
            return;
        }
        if (reward.RewardType == RewardType.Life) UIManager.ShowTipsFloat("txt_tips_39");
        callBack?.Invoke();
    }

    /// <summary>A tap on the veil: opens the chest, or sends what is shown to where it belongs. What needs no tap lets one mean the level's button behind it.</summary>
    public void TapToContinue()
    {
        if (Chest.IsShown) Chest.TapChest();
        else if (PopUps.IsShown) PopUps.Tap();
        else if (KeepsScreen && HomeSceneHomeTab.Instance is { BtnLevel: { IsActive: true } button } tab && button.Rect!.Contains(Pointers.First.World)) tab.ChangeToGame();
    }

    /// <summary>Gives rewards and shows them.</summary>
    /// <param name="callBack">Called when all have reached their place.</param>
    /// <param name="target">Takes what would fly to the level button or the lives.</param>
    public void GetRewardByList(List<RewardCellData> list, Action? callBack = null, SceneObject? target = null)
    {
        RewardDataManager.Instance.SaveRewardDataByList(list, isRefresh: false);
        OnlyShowGetRewardAni(list, callBack, target);
    }

    /// <summary>Lets what the player already has fly home without a tap, all of it together.</summary>
    public void OnlyShowGetRewardAni(List<RewardCellData> list, Action? callBack = null, SceneObject? target = null) => TakeTurn(() => Run(ShowList(list, target)), callBack);

    /// <summary>Flies stars to their counter, and ends when the last has landed.</summary>
    public Steps ShowStars(int total) => Coins.AddStar(total, StarInit.Position);

    /// <summary>Flies coins to their counter, and ends when the last has landed.</summary>
    public Steps ShowCoins(int total) => Coins.AddCoin(total, StarInit.Position - new Vector2(0, CoinDepth));

    public SceneObject ShowRewardTitle()
    {
        var title = new SceneObject("RewardTitle", RewardParent);
        title.Add<I18NSceneObj>().RefreshContent("fx_reward_rewardadditive");
        return title;
    }

    /// <summary>Lets the title go together with the veil behind it.</summary>
    public static void HideRewardTitle(SceneObject title) => title.GetOrAdd<FadeGroup>().FadeTo(0, TitleTime).OnComplete(() => title.Destroy());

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

    /// <summary>
    /// Begins a show as soon as no other has its turn. It takes all taps until it calls <see cref="SetOff"/>, and ends by <see cref="EndTurn"/>.
    /// </summary>
    /// <param name="callBack">Called at its end. Whoever waits for that goes on from there, so taps have to wait as well.</param>
    internal void TakeTurn(Action show, Action? callBack)
    {
        if (isShowing)
        {
            waiting.Enqueue((show, callBack));
            return;
        }
        (isShowing, whenOver) = (true, callBack);
        Home.TakeVeil(this);
        show();
    }

    /// <summary>All has been seen and flies home: taps count as soon as it is light, unless something follows.</summary>
    internal Steps SetOff()
    {
        if (whenOver is not null) yield break;
        yield return Wait.Until(static () => Home.MaskImage.Alpha == 0);
        if (waiting.Count > 0) yield break;
        IsOnTheWay = true;
        Home.GiveVeilBack(this);
    }

    internal void EndTurn()
    {
        var callBack = whenOver;
        isShowing = IsOnTheWay = false;
        if (waiting.TryDequeue(out var next)) TakeTurn(next.Show, next.CallBack);
        else Home.GiveVeilBack(this);
        callBack?.Invoke();
    }

    private Steps ShowList(List<RewardCellData> list, SceneObject? target)
    {
        // Where there is nothing to tell apart, coins needn't be shown before they fly.
        if (list is [var single] && flights.FlyInParts(single, StarInit.Position) is { } parts)
        {
            var flight = Run(parts);
            yield return Wait.For(SetOff());
            yield return Wait.For(flight);
        }
        else if (list.Count > 0) yield return Wait.For(new RewardRing(this, flights).Show(list, target));
        EndTurn();
    }
}
