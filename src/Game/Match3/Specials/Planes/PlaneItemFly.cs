/*
 * Flies one pooled plane from take-off to impact, as a state machine that Frame steps. InitPlane
 * starts it, either dispersing by a tween or searching right away. FindTarget books a target from
 * PlaneTargetManager, then steers there frame by frame, or by a tween when the target is too near.
 * CheckTargetValid guards each flying frame and sends the plane back to searching when the target
 * is lost. FlyEndExplode returns the plane to the pool and then hits. A booked target has to be
 * released on each way out, since other planes choose by that count.
 */
namespace Game;

/// <summary>A paper plane in the air: it looks for a target, turns towards it, gets faster, and hits it.</summary>
public sealed class PlaneItemFly : PoolObject
{
    private const string Burst = "Scenes/Game/Items/SpecialItems/PlaneItem/FX/fx_special_plane_explode";

    // Units and seconds
    private const float InitialSpeed = 0.8f, MaxSpeed = 28, Acceleration = 14, DivingAcceleration = 21, TurnRate = 3.5f;
    /// <summary>
    /// Nested rings around the target: under 0.6 the plane dives, under 0.3 it stops steering,
    /// under 0.1 it counts as there.
    /// </summary>
    private const float MinDistance = 0.1f, LandingDistance = 0.3f, DivingDistance = 0.6f;

    /// <summary>So near a plane keeps its target, even when it has become a bad one.</summary>
    private const float SureDistance = 1;

    private const float UsualSize = 1.3f, SmallestSize = 0.7f, DivingSize = 1.6f;
    private const float DisperseTime = 0.4f, OutTime = 0.4f, BackTime = 0.2f, BurstTime = 0.4f;

    /// <summary>Each step without a target takes it up a little. After a while it flies off.</summary>
    private const float Drift = 0.05f, GiveUpTime = 3;

    /// <summary>
    /// Null while there is nothing to fly to. FindTarget books it, so it may be set but not yet
    /// booked for a frame.
    /// </summary>
    private TargetItem? targetItem;
    private Sound? planeFlyAudio;
    private PlaneFlyState planeFlyState;
    private PlaneType planeType;
    private PlaneTargetType targetType;
    private float acceleration;
    private float currentSpeed;
    /// <summary>
    /// Seconds spent without a usable target, set back to zero as soon as one is booked.
    /// </summary>
    private float searchTime;

    /// <summary>Degrees against the clock from "up the board".</summary>
    private float heading;

    private bool isHaveWater;

    /// <summary>
    /// Must be set before InitPlane, which turns it through Face; the shadow may be missing.
    /// </summary>
    public SceneObject RotationObject = null!;
    public SceneObject? ShadowSprite;

    /// <summary>Starts a flight from where the plane is.</summary>
    /// <param name="startVec">Where it begins to look for a target.</param>
    public void InitPlane(Vector2 startVec, PlaneType planeType, PlaneTargetType targetType, bool isWater)
    {
        (this.planeType, this.targetType, isHaveWater) = (planeType, targetType, isWater);
        (acceleration, currentSpeed, searchTime, targetItem) = (Acceleration, InitialSpeed, 0, null);
        SetSize(UsualSize);
        // Hidden clears the field, so a reused plane starts a new loop here, while one that still
        // has its sound keeps it.
        planeFlyAudio ??= AudioPlayManager.PlaySFX2DInLoop(AudioKey.Plane_Fly);
        Get<Animator>()?.Trigger(targetType switch
        {
            PlaneTargetType.Area => "Plane_Tnt",
            PlaneTargetType.Row or PlaneTargetType.Column => "Plane_Rocket",
            _ => "Plane"
        });
        // Too short a way gives no direction to face. ShowPlaneFly passes the same place twice, so
        // a single plane skips Disperse and searches in its first frame.
        var way = startVec - Object.LocalPosition;
        var isFar = way.Length() >= MinDistance;
        Face(isFar ? HeadingOf(way) : 0);
        planeFlyState = isFar ? PlaneFlyState.Disperse : PlaneFlyState.Init;
        if (isFar) Object.MoveLocalTo(startVec, DisperseTime).Ease(Ease.Linear).OnComplete(() => planeFlyState = PlaneFlyState.Init);
    }

    /// <summary>
    /// A move left running would carry the pooled object on, and its callback would change the
    /// state of a later flight.
    /// </summary>
    protected internal override void OnRecycle() => Tween.Kill(Object);

    // However the flight ends, its sound does too.
    protected override void Hidden()
    {
        planeFlyAudio?.Stop();
        planeFlyAudio = null;
    }

    protected override void Frame()
    {
        // Disperse and Explode have no case: the first waits for its tween, the second is over.
        // The guards have side effects, but the state is matched first, so CheckTargetValid runs
        // only once in a pass through this switch.
        switch (planeFlyState)
        {
            case PlaneFlyState.Init:
                RefreshTarget();
                FindTarget();
                break;
            case PlaneFlyState.FindTarget:
                FindTarget();
                break;
            case PlaneFlyState.Flying when CheckTargetValid():
                SetFlyMoveToNew();
                break;
            case PlaneFlyState.FlyToSide when CheckTargetValid():
                break;
            // Reached only when the check has failed and already dropped the target. The sideways
            // move must be killed, or its callbacks would still fire.
            case PlaneFlyState.Flying or PlaneFlyState.FlyToSide:
                Tween.Kill(Object);
                planeFlyState = PlaneFlyState.FindTarget;
                break;
        }
    }

    private void RefreshTarget()
    {
        planeFlyState = PlaneFlyState.FindTarget;
        targetItem = PlaneTargetManager.Instance.FindGoalItem(targetType, isHaveWater);
    }

    private void FindTarget()
    {
        // The limit is tested before this plane is booked, so it doesn't count itself. A failed
        // try only fetches a new candidate, which is examined in the next frame.
        if (!CheckTargetValid() || targetItem!.IsMaxPlan())
        {
            searchTime += Clock.Delta;
            if (searchTime > GiveUpTime) StopFly();
            else RefreshTarget();
            return;
        }
        searchTime = 0;
        targetItem.AddPlaneNum();
        var end = targetItem.GetViewPosition(targetType);
        // Steering needs some distance to turn in, so a plane already at its target makes a short
        // loop by tween.
        if (Vector2.Distance(end, Object.LocalPosition) <= MinDistance)
        {
            SetFlyToSide(end);
            return;
        }
        planeFlyState = PlaneFlyState.Flying;
        SetFlyMoveToNew();
    }

    /// <summary>Drops a target that is gone, or that can't be hit any more.</summary>
    private bool CheckTargetValid()
    {
        // A destroyed target is dropped even at close range; nearness only excuses one that has
        // become invalid.
        if (targetItem is { } target && !target.IsTargetExplode())
        {
            var distance = Vector2.Distance(target.GetViewPosition(PlaneTargetType.Single), Object.LocalPosition);
            if (distance <= SureDistance || target.IsTargetValid()) return true;
        }
        // Does nothing for a target that was never booked, so candidates can be dropped here too.
        targetItem?.DelPlaneNum();
        targetItem = null;
        currentSpeed = InitialSpeed;
        Object.Position += new Vector2(0, Drift);
        return false;
    }

    private void SetFlyMoveToNew()
    {
        var way = targetItem!.GetViewPosition(targetType) - Object.LocalPosition;
        var distance = way.Length();
        // Uses the speed from before this frame's gain: at speed 0.8, acceleration 14 and 0.02 s
        // the step is 0.016 + 0.0028 = 0.0188, and the speed then becomes 1.08.
        var step = currentSpeed * Clock.Delta + acceleration / 2 * Clock.Delta * Clock.Delta;
        currentSpeed = Math.Min(currentSpeed + acceleration * Clock.Delta, MaxSpeed);
        // The shadow meets the plane where it comes down.
        if (ShadowSprite is not null) ShadowSprite.LocalPosition = new Vector2(0, Math.Max(-distance / 10, -0.5f));
        if (distance < LandingDistance)
        {
            Object.LocalPosition += way * Math.Min(distance / step, 1);
            // The distance was measured before the move above, so a plane that has just landed
            // hits in a later frame.
            if (distance < MinDistance) FlyEndExplode();
            return;
        }
        if (distance < DivingDistance)
        {
            // Shrinks with the distance: 0.5 gives 0.5 * 1.6 * 1.3 = 1.04, and from about 0.34
            // inwards the lower limit of 0.7 holds.
            SetSize(Math.Max(SmallestSize, distance * DivingSize * UsualSize));
            acceleration = DivingAcceleration;
        }
        // Takes the shorter way round: from heading 170 to -170 the plain difference is -340,
        // which becomes 20.
        var turn = MathF.IEEERemainder(HeadingOf(way) - heading, 360);
        // Closes a larger share of the gap the nearer the target is: a step of 0.1 at distance 0.7
        // turns it by half.
        Face(heading + turn * Math.Min(step / distance * TurnRate, 1));
        var (sin, cos) = MathF.SinCos(heading * MathF.PI / 180);
        Object.LocalPosition += new Vector2(-sin, cos) * step;
    }

    private void SetFlyToSide(Vector2 end)
    {
        // Frame keeps checking the target in this state, and kills the move if it is lost.
        planeFlyState = PlaneFlyState.FlyToSide;
        Face(0);
        Object.MoveLocalTo(end + new Vector2(0, DataManage.GridVectorSize), OutTime).Ease(Ease.Linear).OnComplete(() =>
        {
            Face(180);
            Object.MoveLocalTo(end, BackTime).Ease(Ease.Linear).OnComplete(() =>
            {
                // It may have gone in this very frame.
                if (CheckTargetValid()) FlyEndExplode();
                else planeFlyState = PlaneFlyState.FindTarget;
            });
        });
    }

    private void FlyEndExplode()
    {
        planeFlyState = PlaneFlyState.Explode;
        AudioPlayManager.PlaySFX2D(AudioKey.Plane_Hit, nowPlay: true);
        var burst = SceneObjectPool.GetPoolObject(Burst, GameManager.Instance.FXParent);
        burst.Object.LocalPosition = Object.LocalPosition;
        SceneObjectPool.DestroyPoolObject(burst, BurstTime);
        // StopFly clears the field, so the target is kept here for the hit.
        var target = targetItem!;
        StopFly();
        if (planeType == PlaneType.Single)
        {
            target.TryPlaneExplode(isHaveWater);
            return;
        }
        // TryPlaneExplode releases the booking itself; here the carried piece does the hitting, so
        // it has to be released by hand.
        target.DelPlaneNum();
        CreateNewSpecialItem(target.GetPoint());
    }

    /// <summary>The piece that the plane has carried goes off.</summary>
    private void CreateNewSpecialItem(Point point)
    {
        var explodeIndex = DataManage.Instance.GetExplodeIndex();
        // The blast is wet if the plane brought water or the cell it lands on has some.
        var isWater = isHaveWater || GameManager.Instance.CheckHaveWaterByPoint(point);
        if (targetType == PlaneTargetType.Area) TntExplodeManager.Instance.CreateTnt(point, 2, explodeIndex, false, isWater);
        if (targetType == PlaneTargetType.Row) RocketExplodeManager.Instance.CreateRocket(point, ItemType.RocketH, explodeIndex, false, isWater);
        if (targetType == PlaneTargetType.Column) RocketExplodeManager.Instance.CreateRocket(point, ItemType.RocketV, explodeIndex, false, isWater);
    }

    /// <summary>
    /// Forgets the target without releasing it, so a caller that has booked one must do that
    /// itself.
    /// </summary>
    private void StopFly()
    {
        planeFlyState = PlaneFlyState.Explode;
        targetItem = null;
        SetSize(1);
        SceneObjectPool.DestroyPoolObject(this);
    }

    /// <summary>
    /// In PVE the height is negative, which flips the plane upright: 1.3 becomes (1.3, -1.3).
    /// </summary>
    private void SetSize(float size) => Object.LocalScale = new Vector2(size, size * GetPlanScaleByPVE());

    private void Face(float heading)
    {
        // Kept unmirrored, because steering works in board space; only the drawn turn is mirrored,
        // 30 to 150.
        this.heading = heading;
        // The plane is drawn upright on a board that stands on its head, so its way is mirrored in its own space.
        RotationObject.Turn = GetPlanScaleByPVE() > 0 ? heading : 180 - heading;
        if (ShadowSprite is not null) ShadowSprite.Turn = RotationObject.Turn;
    }

    /// <summary>
    /// Atan2 counts from the right, so 90 is taken off to make up zero: (0, 1) gives 0 and (-1, 0)
    /// gives 90. Results run from -270 to 90, so differences must be wrapped.
    /// </summary>
    private static float HeadingOf(Vector2 way) => MathF.Atan2(way.Y, way.X) * 180 / MathF.PI - 90;

    private static int GetPlanScaleByPVE() => LevelDataManage.Instance.CheckIsPVE() ? -1 : 1;
}
