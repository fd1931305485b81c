namespace Game;

/// <summary>
/// Shows on the home screen what the player got. All of it is saved before: these are only pictures of it, which end with the scene.
/// </summary>
public sealed partial class RewardManager : SingletonComponent<RewardManager>
{
    private const string Icon = "HomeUI/Task/TaskRewardIcon";

    /// <summary>Above the veil: everything that flies lies here.</summary>
    public SceneObject rewardParent = null!;

    /// <summary>Where coins and stars come from.</summary>
    public SceneObject starInit = null!;

    /// <summary>Shown rewards that wait for a tap, and who wants to know when they have flown.</summary>
    private readonly List<TaskRewardIcon> rewardViews = [];
    private readonly List<SceneObject> titles = [];
    private Action? claimed;
    private double showRewardTime;

    private bool isHaveReward;

    private static HomeScene Home => HomeScene.Instance!;
    private static HomeSceneHomeTab Tab => HomeSceneHomeTab.Instance!;

    /// <summary>Something is being shown, so that pages and windows have to wait.</summary>
    public bool CheckHaveReward() => chestView is not null || isHaveReward || rewardParent.Children.Count > 0;

    /// <summary>Nothing but the question whether to leave the game is closed while a reward is shown.</summary>
    public static bool KeepsBackKey() => Instance?.CheckHaveReward() == true && UIManager.GetUI<GameExitWindow>() is null;

    /// <summary>A tap on the veil: opens the chest, or sends what is shown to where it belongs.</summary>
    public void TapToContinue()
    {
        if (chestView is not null) TapChest();
        else if (rewardViews.Count > 0 && Clock.Now - showRewardTime >= 1) Run(ClaimShown());
    }

    /// <summary>An icon that already stands on the screen waits for a tap from now on.</summary>
    public void AddRewardData(TaskRewardIcon rewardView, Action whenClaimed)
    {
        rewardViews.Add(rewardView);
        claimed = whenClaimed;
        titles.Add(ShowRewardTitle());
        Home.SetHomeMaskIsShow(true, "txt_Tap_to_Claim");
    }

    public SceneObject ShowRewardTitle() => SceneObjectPool.CreateObject("HomeUI/Reward/RewardTitle", rewardParent);

    /// <summary>A pooled object on the reward layer.</summary>
    public T Take<T>(string path, Vector2 place) where T : PoolObject
    {
        var taken = (T)SceneObjectPool.GetPoolObject(path, rewardParent);
        taken.Object.Position = place;
        return taken;
    }

    /// <summary>Plays an effect once.</summary>
    public void ShowFx(string path, Vector2 place, float seconds = 1) =>
        SceneObjectPool.DestroyPoolObject(Take<PoolObject>(path, place), seconds);

    public TaskRewardIcon CreateIcon(Vector2 place, float scale)
    {
        var made = SceneObjectPool.CreateObject(Icon, rewardParent);
        made.Position = place;
        made.LocalScale = new Vector2(scale);
        return made.Get<TaskRewardIcon>()!;
    }

    private Steps ClaimShown()
    {
        Home.SetHomeMaskIsShow(true, "");
        Home.SetHomeMaskFade(0, 0.5f);
        foreach (var title in titles) title.Destroy();
        titles.Clear();
        var (views, whenClaimed) = (rewardViews.ToArray(), claimed);
        rewardViews.Clear();
        claimed = null;
        var longest = 0f;
        foreach (var view in views)
        {
            view.ChangeIconState(RewardIconState.Normal);
            longest = Math.Max(longest, ShowGetReward(view.Object, view.rewardData!));
        }
        yield return longest + 0.3f;
        if (rewardViews.Count == 0 && chestView is null) Home.SetHomeMaskIsShow(false, "");
        whenClaimed?.Invoke();
    }
}
