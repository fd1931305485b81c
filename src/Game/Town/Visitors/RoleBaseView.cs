namespace Game;

/// <summary>
/// One of the townspeople: strolls along the lanes and stops to look around and to wave. Now and then they come from outside with a wish, and
/// leave when it has come to its end.
/// </summary>
public sealed class RoleBaseView : MapMoveBaseView, ITouchable
{
    /// <summary>How far from each other people walk and stand, in units.</summary>
    private const float Distance = 0.7f;

    /// <summary>Whoever walks closer behind another falls back.</summary>
    private const float Gap = 0.6f;

    /// <summary>How far from the middle of the lane they step aside for each other.</summary>
    private const float Room = 0.42f;

    /// <summary>How far beyond the last waypoint nobody is seen any more.</summary>
    private const float OffTheMap = 0.8f;

    /// <summary>Units that the feet cover in a second of the animation "walk".</summary>
    private const float Stride = 0.7f;

    /// <summary>Seconds that a mood is seen.</summary>
    private const float MoodTime = 5;

    public Skeleton View = null!;
    public RoleBubble Bubble = null!;

    /// <summary>Takes a tap while there is a wish.</summary>
    public SceneObject Touch = null!;

    private FaceType mood;
    private double moodEnd;
    private bool isAway;
    private RoleNeedGoodObj? shownNeed;

    /// <summary>Where it means to stay next.</summary>
    public PathNode? Goal { get; private set; }

    public RoleListRow Role { get; private set; } = null!;

    float ITouchable.Height => 1.2f;

    /// <param name="isArriving">Comes in from outside there.</param>
    public void InitData(RoleListRow row, PathNode place, bool isArriving)
    {
        Role = row;
        Object.Name = $"Role_{row.ID}";
        View.Skin = $"{row.ID}";
        Speed = row.Speed / 100f;
        // Whoever overtakes another passes beside them.
        Aside = Dice.Range(0.08f, 0.18f);
        PlaceAt(place);
        shownNeed = FindNeed();
        if (isArriving) Object.LocalPosition -= new Vector2(OffTheMap, 0);
        Run(isArriving ? ComeIn() : Stroll(isResting: true));
    }

    /// <summary>Opens the window in which the player can sell what is wanted.</summary>
    public void OnTapSelf()
    {
        if (FindNeed() is { } need) UIManager.OpenUIWindow<RoleNeedGoodWindow>()?.InitData(need);
    }

    /// <summary>Who wants nothing is glad to be seen, and waves.</summary>
    void ITouchable.Touch()
    {
        if (FindNeed() is not null) OnTapSelf();
        else if (ShowTalkAni())
        {
            AudioPlayManager.PlaySFX2D(AudioKey.Map_hello);
            ShowRoleFace(FaceType.Happy);
        }
    }

    /// <summary>Shows what the bubble has to say now.</summary>
    public void RefreshFace()
    {
        var need = FindNeed();
        if (need is not null && need != shownNeed)
        {
            // The wish is what they come back with.
            need = null;
            StopRoutines();
            Run(GoHome(null, Dice.Range(3f, 8f)));
        }
        Touch.SetActive(need is not null);
        if (Clock.Now < moodEnd) Bubble.Show(mood);
        else Bubble.Show(need is null ? FaceType.None : FaceType.Need, need);
    }

    /// <summary>Has got what was wanted, or was sent away, and goes home for a while.</summary>
    public void ShowRoleSellCom(bool isSuccess)
    {
        ShowRoleFace(isSuccess ? FaceType.Happy : FaceType.Gloomy);
        StopRoutines();
        Run(GoHome(isSuccess ? "happly" : "gloomy", Dice.Range(20f, 60f)));
    }

    public void ShowBuildAni()
    {
        if (isAway) return;
        ShowRoleFace(FaceType.Happy);
        StopRoutines();
        Run(Stop("happly", Dice.Range(0, 0.5f)));
    }

    /// <summary>Stops and waves to the player. False for whoever is on the way home.</summary>
    public bool ShowTalkAni()
    {
        if (isAway) return false;
        StopRoutines();
        Run(Stop("greet", 0));
        return true;
    }

    // People who meet bend to their own right, more the nearer they are. Nobody pushes past a slower one: they stroll on together.
    protected override Vector2 Steer(Vector2 direction, float distance)
    {
        var (lean, pace) = (0f, 1f);
        // A list seen through its interface would leave an enumerator behind.
        var roles = MapRoleManager.Instance!.Roles;
        for (var i = 0; i < roles.Count; i++)
        {
            var other = roles[i];
            var between = other.Object.LocalPosition - Object.LocalPosition;
            var apart = between.Length();
            var isInTheWay = other != this && apart <= Math.Min(Distance, distance) && Vector2.Dot(between, direction) > 0;
            if (!isInTheWay) continue;
            if (Follows(other, between, direction)) pace = Math.Clamp(other.Speed * other.Pace / Speed * apart / Gap, 0.3f, pace);
            var isLeft = Vector2.Dot(between, RightOf(direction)) < 0.1f;
            lean += (isLeft ? 2 : -2) * (1 - apart / Distance);
        }
        if (pace != Pace) View.Speed = Speed * (Pace = pace) / Stride;

        // Not into the flowers.
        if (lean * Astray > 0) lean *= Math.Max(0, 1 - MathF.Abs(Astray) / Room);
        return Vector2.Normalize(direction + RightOf(direction) * lean);
    }

    // Measured along both ways: where two lanes meet each may have the other before them, and only one of them should fall back.
    private bool Follows(RoleBaseView other, Vector2 between, Vector2 direction) =>
        other.View.Current == "walk" && Vector2.Dot(other.Heading, direction) > 0.5f && Vector2.Dot(between, Heading + other.Heading) > 0;

    // The pictures look to the left.
    protected override void Face(float direction) => View.Object.LocalScale = new Vector2(direction < 0 ? 1 : -1, 1);

    // One story without nested ones: it never ends, and each of those would leave a little garbage.
    private Steps Stroll(bool isResting)
    {
        while (true)
        {
            if (!isResting && (Goal = MapRoleManager.Instance!.FindRandomMoveByRole(Role)) is not null && SetViewMoveTo(Goal))
            {
                Play("walk", Speed / Stride);
                while (!Walk()) yield return Wait.Frame;
            }
            isResting = false;
            if (MapRoleManager.Instance!.FindAni(CurrNode) is { } ani)
            {
                Play(ani);
                yield return Dice.Range(5f, 9f);
                Play("idle");
                yield return Dice.Range(0.5f, 2f);
                continue;
            }
            Play("idle");
            yield return Dice.Range(0.8f, 4f);
            if (Dice.Range(0, 2) == 0) Face(View.Object.LocalScale.X);
            Play("greet");
            yield return Dice.Range(1.5f, 3f);
            Play("idle");
            yield return Dice.Range(0.5f, 2f);
        }
    }

    /// <param name="mood">An animation that comes first, or null.</param>
    private Steps GoHome(string? mood, float awayTime)
    {
        isAway = true;
        if (mood is not null)
        {
            Play(mood);
            yield return 2.4f;
        }
        Goal = Map.NodeAt(0, 0)!;
        Play("walk", Speed / Stride);
        if (SetViewMoveTo(Goal))
            while (!Walk()) yield return Wait.Frame;
        var outside = Object.LocalPosition - new Vector2(OffTheMap, 0);
        while (!StepTo(outside)) yield return Wait.Frame;
        yield return awayTime;
        isAway = false;
        shownNeed = FindNeed();
        yield return Wait.For(ComeIn());
    }

    private Steps ComeIn()
    {
        Play("walk", Speed / Stride);
        var edge = Object.LocalPosition + new Vector2(OffTheMap, 0);
        while (!StepTo(edge)) yield return Wait.Frame;
        yield return Wait.For(Stroll(isResting: false));
    }

    private Steps Stop(string animation, float delay)
    {
        yield return delay;
        Play(animation);
        yield return Dice.Range(3f, 4f);
        yield return Wait.For(Stroll(isResting: false));
    }

    private RoleNeedGoodObj? FindNeed() => isAway ? null : RoleNeeds.Find(Role.ID);

    private void ShowRoleFace(FaceType face)
    {
        (mood, moodEnd) = (face, Clock.Now + MoodTime);
        RefreshFace();
    }

    private void Play(string animation, float speed = 1)
    {
        View.Speed = speed;
        View.Play(animation, true);
    }
}
