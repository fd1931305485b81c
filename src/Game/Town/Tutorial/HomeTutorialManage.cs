namespace Game;

/// <summary>
/// Leads a new player through town and farm, chapter by chapter. It only ever points at what can be done at that moment. What can't, or was
/// done before, is passed over, so nobody is kept from anything, wherever the game was left and whatever a finger did in between.
/// </summary>
public sealed class HomeTutorialManage : SingletonComponent<HomeTutorialManage>
{
    /// <summary>
    /// Seconds in which nothing happens, after which a step is passed over whose target is out of reach. Fingers are kept from everything
    /// meanwhile, and nobody should notice.
    /// </summary>
    public const float Patience = 0.7f;

    /// <summary>The same for what can't be done at all.</summary>
    private const float Glance = 0.2f;

    /// <summary>The step that the player has reached.</summary>
    public static readonly Saved<string> HomeTutorialKey = new("HomeTutorial", "HomeTutorialKey");

    /// <summary>Frames between two looks at the screen.</summary>
    private const int CheckEvery = 6;

    /// <summary>Seconds in which the player sees what came of a step, before its window makes room for the next one.</summary>
    private const float LookTime = 1;

    private int frames;
    private double quietSince;
    private bool hasTalked, isLed, isMapMoving;

    /// <summary>Null between two chapters.</summary>
    public GuidesRow? CurrGuideObj { get; private set; }

    private HomeTutorialView View => Get<HomeTutorialView>()!;

    /// <summary>
    /// Nothing keeps a finger from the town, or from the page of the pets where the step leads there. The last coins needn't have landed: whoever
    /// waits for them may find the player in the next level.
    /// </summary>
    private bool IsTownFree =>
        UIManager.GetNormalUICount() == 0 && !HomeScene.Instance!.HomeMask.Object.IsActive
        && (CurrGuideObj!.Target >= GuideTarget.Pets || HomeSceneBottom.Instance!.SelectBtnIndex == HomeSceneBottom.HomePage);

    /// <summary>The home screen can be used: goes on where the player left, or begins the chapter of the player's level.</summary>
    public static void InitTutorial()
    {
        // It points into windows, so it lies above them.
        var tutorial = Templates.Create("UI/HomeTutorial", UIManager.UILayerManager.GetUICameraDataByKey().PopUpLayerParent)!.Get<HomeTutorialManage>()!;
        if (FindLeft() is { } left) tutorial.GoTo(left);
        else tutorial.Begin(FindChapter());
        foreach (var key in Enum.GetValues<DoEventsKey>()) GlobalEvent.AddEvent(key, args => TutorialEvent(key, args is [string value] ? value : ""));
    }

    /// <summary>The town has something to teach as soon as the player comes there.</summary>
    public static bool IsDue() => (FindLeft() ?? FindChapter()) is not null;

    /// <summary>The player has done something.</summary>
    public static void TutorialEvent(DoEventsKey eventKey, string value = "") => Instance?.Hear(new GuideTriggerObj(eventKey, value));

    /// <summary>Nothing else opens by itself during a chapter.</summary>
    public static bool KeepsPopUps() => Instance?.CurrGuideObj is not null;

    /// <summary>The step is about something that has opened over a bed or a pen, and a finger that misses it must not close that.</summary>
    public static bool CheckMouseDownDisable() => Instance?.CurrGuideObj?.Target is GuideTarget.Seed or GuideTarget.Animal or GuideTarget.Feed;

    /// <summary>Ends the chapter, if there is one. The player gets what it would still have brought.</summary>
    public static bool Skip()
    {
        if (Instance is not { CurrGuideObj: { } last } tutorial) return false;
        List<GuidesRow> left = [];
        while (GuidesRow.Find(last.Next) is { } next) left.Add(last = next);
        HomeTutorialKey.Value = last.ID;
        tutorial.GoTo(null);
        Give(left);
        return true;
    }

    protected override void Frame()
    {
        if (CurrGuideObj is not { } step) return;
        Hold();
        if (frames++ % CheckEvery != 0) return;
        // First the eyes follow what was harvested, given or sent off.
        if (FlyingGood.IsAnyUnderWay || CarView.IsWatched || RewardManager.Instance!.IsOnTheWay)
        {
            quietSince = Clock.Now;
            return;
        }
        var target = GuideTargets.Find(step.Target);
        var isQuiet = !isMapMoving && !GameEntry.IsLoadingScene && IsTownFree;
        if (!isQuiet) quietSince = Clock.Now;
        var canBeShown = CanBeShown(step, target);
        if (isQuiet && !hasTalked && canBeShown && step.TalkID != 0) Talk(step.TalkID, target);
        else if (isQuiet && !isLed && target?.Get<GoodBaseView>() is not null) LeadTo(target);
        else if (!isMapMoving && target is not null && View.IsFree(target))
        {
            View.Show(step, target);
            // Whoever looks at it for long has all the time for what comes after the tap.
            quietSince = Clock.Now;
        }
        else
        {
            // It was on the screen until something came in between.
            if (View.IsShown) isLed = false;
            View.Clear();
            if (Clock.Now - quietSince > (canBeShown ? Patience : Glance)) PassOver(step);
        }
    }

    /// <summary>There is something to tap, or to hear.</summary>
    private bool CanBeShown(GuidesRow step, SceneObject? target) => target is not null || step.Target == GuideTarget.None && step.TalkID != 0 && !hasTalked;

    /// <summary>Goes on to the next step that can be shown. All others before it are left behind in the same moment.</summary>
    private void PassOver(GuidesRow? step)
    {
        do Begin(step = GuidesRow.Find(step!.Next));
        while (step is not null && !CanBeShown(step, GuideTargets.Find(step.Target)));
    }

    /// <summary>Whoever is quick must not be gone to the next level before the hand is there: a chapter would never come to its end.</summary>
    private void Hold() => View.Hold(CurrGuideObj is not null && IsTownFree);

    private void Hear(GuideTriggerObj trigger)
    {
        if (CurrGuideObj is not { } step || step.EndTrigger != trigger) return;
        if (step.CloseUI && UIManager.UIStackManager.GetLastUI(UIType.Normal) is { } window) Run(Leave(window));
        Begin(GuidesRow.Find(step.Next));
    }

    /// <summary>The step at which the player left the game or the town. The last one of a chapter doesn't come again.</summary>
    private static GuidesRow? FindLeft() => GuidesRow.Find(HomeTutorialKey.Value) is { Next: not "" } left ? left : null;

    /// <summary>The chapter after the one that was seen last, if the player has come so far. Whoever is beyond the first without having seen it knows the town.</summary>
    private static GuidesRow? FindChapter()
    {
        var level = Progress.SelectLevel.Value;
        return GuidesRow.Find(HomeTutorialKey.Value) is { } last
            ? GuidesRow.Rows.SkipWhile(row => row != last).Skip(1).FirstOrDefault(row => row.Level > 0 && row.Level <= level)
            : GuidesRow.Rows.FirstOrDefault(row => row.Level == level);
    }

    // What a step brings is saved together with having reached it, so it comes once.
    private void Begin(GuidesRow? step)
    {
        GoTo(step);
        if (step is null) return;
        HomeTutorialKey.Value = step.ID;
        Give([step]);
    }

    private void GoTo(GuidesRow? step)
    {
        CurrGuideObj = step;
        hasTalked = isLed = false;
        frames = 0;
        quietSince = Clock.Now;
        View.Clear();
        Hold();
    }

    private static void Give(List<GuidesRow> steps)
    {
        var stars = steps.Sum(static step => step.Star);
        foreach (var (i, good) in steps.SelectMany(static step => step.Goods ?? []).Index())
        {
            StoreManager.Instance.AddGood(good.GoodId, good.Count);
            UserService.UpdateRewards();
            // Far enough apart for both counts to be read.
            FlyingGood.Show(Vector2.Zero, good, i * 4);
        }
        if (stars > 0) RewardManager.Instance!.GetRewardByList([new RewardCellData(RewardType.Star, stars)]);
    }

    private void LeadTo(SceneObject target)
    {
        isLed = isMapMoving = true;
        HomeScene.Instance!.TakeVeil(this);
        GameMapManager.Instance!.SetMapMoveTo(target, callBack: () =>
        {
            isMapMoving = false;
            HomeScene.Instance.GiveVeilBack(this);
        });
    }

    private void Talk(int id, SceneObject? target)
    {
        hasTalked = true;
        UIManager.OpenUIWindow<RoleTalkWindow>()?.InitData(id, target?.Get<GoodBaseView>() is null ? null : target);
    }

    private static Steps Leave(UIWindowBase window)
    {
        yield return LookTime;
        window.OnClickClose();
    }
}
