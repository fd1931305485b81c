namespace Game;

/// <summary>The screen to which the player comes back between levels. Features say what it shows first, and what it opens by itself.</summary>
public sealed class HomeScene : SingletonComponent<HomeScene>
{
    private const int MaskOrder = 1200, PlayOrder = 1050, FreePlayOrder = 1250;

    private const float SlideTime = 0.35f, TitleTime = 0.2f;

    /// <summary>Frames between two looks at what is new.</summary>
    private const int UpdateEvery = 15;

    public SceneObject TownCanvas = null!;
    public Canvas TopUI = null!;
    public Canvas TaskBar = null!;
    public Canvas HomePlayBtn = null!;
    public Canvas HomeMask = null!;
    public Image MaskImage = null!;
    public Text TxtMask = null!;

    /// <summary>With which a new player is shown around.</summary>
    private const int FirstTune = 2;

    /// <summary>The tune that is played, or was last: 1 or 2.</summary>
    private static int musicIndex;

    private readonly HashSet<object> veilOwners = [];
    private int upIndex;
    private bool hasWindows;
    private bool isHidden;
    private bool isShowUI = true;
    private double touchedAt = double.NegativeInfinity;
    private Tween? slide;

    /// <summary>All that the player was to see first has been shown.</summary>
    public bool IsInitEnd { get; private set; }

    /// <summary>The counters are about to show what the player has. Whoever still has something to book, or to hold back, does it now.</summary>
    public static Moment Opens { get; } = new();

    /// <summary>What the player sees first, one after another. The screen can be used when all of it has been shown.</summary>
    public static List<Func<Steps>> Arrivals { get; } = [];

    /// <summary>The player can use the screen from now on.</summary>
    public static Moment Ready { get; } = new();

    /// <summary>Whether somebody shows the player around on this visit.</summary>
    public static Chain ShowsAround { get; } = new();

    /// <summary>What opens by itself: one after another, the highest rank first, as soon as nothing else is on the screen.</summary>
    public static Chain PopUps { get; } = new();

    /// <summary>The screen is gone, with all that lies on it.</summary>
    public static Moment Closed { get; } = new();

    static HomeScene() => Statics.OnReset(static () =>
    {
        Arrivals.Clear();
        musicIndex = 0;
    });

    /// <summary>A finger is down, or was a moment ago and may come down again.</summary>
    private bool IsHandBusy => Pointers.First.IsDown || Clock.Now - touchedAt < Haste.NextTapTime;

    /// <summary>Whether nothing else is on the screen that the player has to look at.</summary>
    public static bool CheckIsCanShowWindow() =>
        !GameEntry.IsCovered
        && Instance?.isShowUI != false
        && RewardManager.Instance?.CheckHaveReward() != true
        && UIManager.UIStackManager.GetLastUI(UIType.TopBar)?.IsCanCloseByBackKey() != false
        && UIManager.GetNormalUICount() == 0;

    /// <summary>Whoever looks at another page, or writes there, isn't disturbed, nor who has opened something on the map.</summary>
    public void ShowNextWindow()
    {
        if (IsInitEnd && HomeSceneBottom.Instance!.SelectBtnIndex == HomeSceneBottom.HomePage && !PopUpPanel.IsAnyOpen && CheckIsCanShowWindow()) PopUps.Ask();
    }

    /// <summary>
    /// Opens what is due before the player can use the screen again. The last sparks of what was won needn't be over: whoever waits for them may find
    /// the player in the next level.
    /// </summary>
    public static void ShowWhatIsDue()
    {
        if (!GameEntry.IsCovered && UIManager.GetNormalUICount() == 0) PopUps.Ask();
    }

    /// <summary>
    /// Shows another page, unless a reward is on the screen. Where the player asked for it nothing may refuse: that is
    /// <see cref="HomeSceneBottom.ChangeHomePage"/>.
    /// </summary>
    public void ChangePage(int index, bool init)
    {
        if (RewardManager.Instance?.KeepsScreen != true) HomeSceneBottom.Instance!.ChangeHomePage(index, init);
    }

    /// <summary>A page that covers the whole town spares drawing it. Life goes on there.</summary>
    public void SetTownIsSeen(bool isSeen) => TownCanvas.GetOrAdd<FadeGroup>().Alpha = isSeen ? 1 : 0;

    /// <summary>Lets counters, buttons and tabs slide away, so that only the map is left. Nothing can be tapped until they are back.</summary>
    /// <param name="isSeed">The counters stay, above the veil, since something is to be bought.</param>
    /// <param name="isVeiled">False for a page that shows the map with buttons of its own.</param>
    public void HideUI(bool isSeed = false, bool isVeiled = true)
    {
        if (isHidden) return;
        isHidden = true;
        isShowUI = false;
        GameEntry.KeyBackIsEnable = isSeed || !isVeiled;
        if (isVeiled) TakeVeil(this);
        if (isSeed) ChangeMaskOrder(MaskOrderState.SeedPlant);
        HomeSceneHomeTab.Instance!.Get<Animator>()!.Play(isSeed ? "hideButCounters" : "hide");
        SlideBottom(-700);
    }

    public void ShowUI()
    {
        if (!isHidden) return;
        isHidden = false;
        HomeSceneHomeTab.Instance!.Get<Animator>()!.Play("show");
        SlideBottom(0).OnComplete(() =>
        {
            isShowUI = GameEntry.KeyBackIsEnable = true;
            GiveVeilBack(this);
            ChangeMaskOrder(MaskOrderState.Normal);
        });
    }

    /// <summary>From now on nobody has to wait: the button of the next level comes in. Before the screen can be used, it lies above the veil.</summary>
    public void ShowPlayButton() => HomePlayBtn.Object.SetActive(true);

    /// <summary>Lays a veil over the screen that takes all taps. It lies there as long as anybody holds it.</summary>
    /// <param name="owner">Whoever takes the veil gives it back, whatever others do with it meanwhile.</param>
    public void TakeVeil(object owner)
    {
        if (veilOwners.Add(owner) && veilOwners.Count == 1) SetHomeMaskIsShow(true, "", 0);
    }

    public void GiveVeilBack(object owner)
    {
        veilOwners.Remove(owner);
        SetHomeMaskIsShow(false, "");
    }

    /// <summary>Where nobody has to look on at the arrivals, taps go through their veil. Anybody else's still takes them, and the answer is false.</summary>
    public bool LetTapsThrough(bool isFree)
    {
        MaskImage.CatchesPointer = !isFree || veilOwners.Count > 1;
        return !MaskImage.CatchesPointer;
    }

    /// <summary>Shows the veil with a line on it, or lifts it if nobody holds it.</summary>
    /// <param name="title">Key of the line on it, or nothing.</param>
    /// <param name="alpha">How dark it is; less than 0 leaves it as it is.</param>
    public void SetHomeMaskIsShow(bool isShow, string title, float alpha = -1)
    {
        if (!isShow && veilOwners.Count > 0) return;
        // Whoever goes on in the middle of a show leaves it dark.
        if (!isShow && HomeMask.Object.IsActive && MaskImage.Alpha > 0) AfterImage.Leave();
        HomeMask.Object.SetActive(isShow);
        SetTitle(title);
        if (!isShow || alpha < 0) return;
        Tween.Kill(MaskImage);
        MaskImage.Alpha = alpha;
    }

    /// <summary>Darkens the veil, or lightens it without lifting it.</summary>
    /// <param name="title">Key of the line that appears on it in the end.</param>
    public void SetHomeMaskFade(float fade, float duration, string title = "")
    {
        HomeMask.Object.SetActive(true);
        SetTitle("");
        Tween.Kill(MaskImage);
        var change = MaskImage.FadeTo(fade, duration);
        // Otherwise a line that somebody wrote meanwhile stays.
        if (title != "") change.OnComplete(() => SetTitle(title));
    }

    public void ChangeMaskOrder(MaskOrderState state)
    {
        HomeMask.Order = state == MaskOrderState.TaskCollect ? 1100 : MaskOrder;
        TaskBar.Order = state switch { MaskOrderState.Normal => 1100, MaskOrderState.TaskCollect => 1150, _ => 1050 };
        TopUI.Order = state == MaskOrderState.SeedPlant ? 1500 : 1000;
    }

    /// <param name="isInit">The other tune than last time. Otherwise the last one goes on.</param>
    public static void PlayHomeSceneMusic(bool isInit)
    {
        if (isInit) musicIndex = musicIndex > 0 ? 3 - musicIndex : ShowsAround.Ask() ? FirstTune : Dice.Range(1, 3);
        AudioPlayManager.PlayMusic2D($"Music/Home/Home_{musicIndex}");
    }

    protected override void Started()
    {
        SceneObjectPool.CleanPoolNew();
        PlayHomeSceneMusic(isInit: true);
        Run(ShowArrivals());
    }

    protected override void Frame()
    {
        if (Pointers.First.IsDown) touchedAt = Clock.Now;
        if (!IsInitEnd) return;
        var isDue = ++upIndex % UpdateEvery == 0;
        if (isDue && TimeServices.Instance.CheckCurrIsNewDay()) Moments.DayBegins.Happen();
        var hadWindows = hasWindows;
        hasWindows = UIManager.GetNormalUICount() > 0;
        // Nothing comes under a finger that is about to tap. But one follows the other at once, or the town would flash up between them and take double taps.
        if (isDue && !IsHandBusy || hadWindows && !hasWindows) ShowNextWindow();
    }

    // A hidden scene must not leave the next one without a back key.
    protected override void Destroyed()
    {
        base.Destroyed();
        GameEntry.KeyBackIsEnable = true;
        Closed.Happen();
    }

    private Tween SlideBottom(float y)
    {
        slide?.Kill();
        return slide = HomeSceneBottom.Instance!.Object.Rect!.MoveTo(new Vector2(0, y), SlideTime).Ease(Ease.InOutQuad);
    }

    private Steps ShowArrivals()
    {
        TakeVeil(Arrivals);
        HomePlayBtn.Object.SetActive(false);
        HomePlayBtn.Order = FreePlayOrder;
        while (GameEntry.IsLoadingScene) yield return Wait.Frame;
        foreach (var show in Arrivals) yield return Wait.For(Run(show()));
        InitEnd();
    }

    private void InitEnd()
    {
        IsInitEnd = true;
        // Whoever could use the screen already is in the middle of something.
        var isInUse = !MaskImage.CatchesPointer && IsHandBusy;
        MaskImage.CatchesPointer = true;
        GiveVeilBack(Arrivals);
        ShowPlayButton();
        HomePlayBtn.Order = PlayOrder;
        Ready.Happen();
        if (!isInUse) ShowWhatIsDue();
    }

    private void SetTitle(string title)
    {
        Tween.Kill(TxtMask);
        if (title == "")
        {
            TxtMask.FadeTo(0, TitleTime).OnComplete(() => TxtMask.Object.SetActive(false));
            return;
        }
        TxtMask.Key = title;
        if (!TxtMask.Object.IsActive) TxtMask.Alpha = 0;
        TxtMask.Object.SetActive(true);
        TxtMask.FadeTo(1, TitleTime);
    }
}
