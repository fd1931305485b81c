namespace Game;

/// <summary>
/// One of the townspeople: strolls along the lanes and stops to look around and to wave. Now and then they come from outside with a wish, and
/// leave when it has come to its end.
/// </summary>
public sealed class RoleBaseView : MapStrollerView, ITouchable
{
    /// <summary>How far from each other people walk and stand, in units.</summary>
    private const float Distance = 0.7f;

    /// <summary>Whoever walks closer behind another falls back.</summary>
    private const float Gap = 0.6f;

    /// <summary>How far from the middle of the lane they step aside for each other.</summary>
    private const float Room = 0.42f;

    /// <summary>How far beyond the last waypoint nobody is seen any more.</summary>
    private const float OffTheMap = 0.8f;

    /// <summary>Places within a waypoint that they look at before they take the emptiest.</summary>
    private const int Choices = 20;

    /// <summary>Seconds that a mood is seen.</summary>
    private const float MoodTime = 5;

    public RoleBubble Bubble = null!;

    /// <summary>Takes a tap while there is a wish.</summary>
    public SceneObject Touch = null!;

    private FaceType mood;
    private double moodStart = double.NegativeInfinity;
    private bool isAway;
    private RoleNeedGoodObj? shownNeed;

    /// <summary>Where it means to stay next.</summary>
    public PathNode? Goal { get; private set; }

    public RoleListRow Role { get; private set; } = null!;

    float ITouchable.Height => 1.2f;

    protected override float Stride => 0.7f;

    protected override string[] IdleAnis { get; } = [IdleAni, "greet"];

    /// <param name="isArriving">Comes in from outside there.</param>
    public void InitData(RoleListRow row, PathNode place, bool isArriving)
    {
        Role = row;
        Object.Name = $"Role_{row.ID}";
        View.Skin = $"{row.ID}";
        InitSpeed = row.Speed / 100f;
        // Whoever overtakes another passes beside them.
        Aside = Dice.Range(0.08f, 0.18f);
        PlaceAt(place);
        shownNeed = FindNeed();
        if (isArriving) Object.LocalPosition -= new Vector2(OffTheMap, 0);
        Run(isArriving ? ComeIn() : RunWalkOrIdle(IdleAni));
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
        if (Clock.Now < moodStart + MoodTime) Bubble.Show(mood);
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

    protected override string GetRandomAniByNode(PathNode node) =>
        MapRoleManager.Instance!.CheckRolesCountPass(node) && WantsToStay(node) ? MapRoleManager.Instance.FindAni(node) ?? IdleAni : WalkAni;

    protected override PathNode? ChooseGoal() => Goal = MapRoleManager.Instance!.FindRandomMoveByRole(Role);

    // People don't linger over a snack as animals do.
    protected override float GetAniPlayDuration(string ani) => Dice.Range(3f, 5f);

    protected override Vector2 FindSpot(PathNode node)
    {
        var (best, room) = (node.Object.LocalPosition, -1f);
        for (var i = 0; node.IsRectSize && i < Choices; i++)
        {
            var spot = node.GetNodeVec();
            var free = MapRoleManager.Instance!.RoomAt(spot, this);
            if (free > room) (best, room) = (spot, free);
        }
        return best;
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
        other.View.Current == WalkAni && Vector2.Dot(other.Heading, direction) > 0.5f && Vector2.Dot(between, Heading + other.Heading) > 0;

    /// <param name="mood">An animation that comes first, or null.</param>
    private Steps GoHome(string? mood, float awayTime)
    {
        isAway = true;
        if (mood is not null)
        {
            SetViewPlayAni(mood);
            yield return 2.4f;
        }
        Goal = Map.NodeAt(0, 0)!;
        var isFar = SetViewMoveTo(Goal);
        SetViewPlayAni(WalkAni);
        while (isFar && !Walk()) yield return Wait.Frame;
        var outside = Object.LocalPosition - new Vector2(OffTheMap, 0);
        while (!StepTo(outside)) yield return Wait.Frame;
        yield return awayTime;
        isAway = false;
        shownNeed = FindNeed();
        yield return Wait.For(ComeIn());
    }

    private Steps ComeIn()
    {
        SetViewPlayAni(WalkAni);
        var edge = Object.LocalPosition + new Vector2(OffTheMap, 0);
        while (!StepTo(edge)) yield return Wait.Frame;
        yield return Wait.For(RunWalkOrIdle(WalkAni));
    }

    private Steps Stop(string animation, float delay)
    {
        yield return delay;
        SetViewPlayAni(animation);
        yield return Dice.Range(3f, 4f);
        yield return Wait.For(RunWalkOrIdle(WalkAni));
    }

    private RoleNeedGoodObj? FindNeed() => isAway ? null : RoleNeeds.Find(Role.ID);

    private void ShowRoleFace(FaceType face)
    {
        if (face == mood && Clock.Now < moodStart + MoodTime) return;
        (mood, moodStart) = (face, Clock.Now);
        RefreshFace();
    }
}
