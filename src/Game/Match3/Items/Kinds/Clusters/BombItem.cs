namespace Game;

/// <summary>A bomb whose fuse gets shorter with each hit. One that goes off takes those of its group with it, step by step.</summary>
public sealed class BombItem() : ClusterItem(ItemType.Bomb, "BombItem/BombItemObj", level: 4)
{
    private const float StepTime = 0.1f, SweepTime = 0.05f, ClosedTime = 0.3f;

    private static readonly Vector2[] Quarters = [new(-0.285f, 0.285f), new(0.285f, 0.285f), new(-0.285f, -0.285f), new(0.285f, -0.285f)];

    public override bool IsHitThroughCover() => true;
    public override int GetGoalCount(GoalType goal) => goal == GoalType.Bomb ? 1 : 0;

    /// <summary>Planes work on one bomb of a group until it goes off.</summary>
    public override int? GetPlaneHits(GoalObj goal) => base.GetPlaneHits(goal) is not null && IsNext(static bomb => bomb.Level - bomb.PlaneNum) ? 4 - ItemObj.Level : null;

    /// <summary>No other bomb of the group goes off sooner.</summary>
    public bool IsShortest() => IsNext(static bomb => bomb.Level);

    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX($"{Root}BombItem/FX/fx_bomb_explode{ItemObj.Level}", 0.8f);
    public override void ShowTapAnim(bool isMain) => Tap(AudioKey.Common_tap_2, ItemObj.Level);

    public override void WaitExplode(ExplodeData data)
    {
        if (data.ExplodeType == ExplodeType.Bomb) GoOff(data.ExplodePoint);
        else base.WaitExplode(data);
    }

    protected override void LoseLayer(int level)
    {
        PlayExplodeFX(ExplodeType.Simple);
        Anim?.ChangeAniByLevel(level);
        AudioPlayManager.PlaySFX2D(AudioKey.Bomb_state, $"_{level}");
    }

    protected override void End() => GoOff(ItemObj.Point);

    /// <param name="from">The bomb that has set this one off, or itself.</param>
    private void GoOff(Point from)
    {
        var at = ItemObj.Point;
        ItemObj.SetLevel(0);
        GameManager.Instance.Run(Sweep(GetViewPosition(), new Vector2(at.Col - from.Col, at.Row - from.Row)));
        GameManager.Instance.Run(SetOffNeighbours(at));
        Report();
        AudioPlayManager.PlaySFX2D(AudioKey.Bomb_break);
        Anim?.ChangeAniByLevel(0);
        ItemObj.ExplodeEnd(ShrinkTime, true);
        GameManager.Instance.SetLockGridObj(at, ClosedTime);
    }

    /// <summary>The blast crosses the cell on its way.</summary>
    private Steps Sweep(Vector2 middle, Vector2 way)
    {
        foreach (var quarter in Quarters)
            if (Vector2.Dot(quarter, way) <= 0) Burst(middle + quarter);
        yield return SweepTime;
        foreach (var quarter in Quarters)
            if (Vector2.Dot(quarter, way) > 0) Burst(middle + quarter);
    }

    private void Burst(Vector2 at) =>
        SceneObjectPool.DestroyPoolObject(ItemObj.Effect(Root + "BombItem/FX/fx_bomb_explode0", GameManager.Instance.FXParent, at), 1.3f);

    private bool IsNext(Func<ItemObj, int> fuse) => ItemManager.GetListByGroup(GroupID).TrueForAll(other => fuse(ItemObj) <= fuse(other));

    // By now another piece may have the node of this one.
    private Steps SetOffNeighbours(Point at)
    {
        yield return StepTime;
        foreach (var dir in (FindDir[])[FindDir.Up, FindDir.Down, FindDir.Left, FindDir.Right])
            if (IsMember(at.Step(dir))) GameManager.Instance.GetItem(at.Step(dir))!.TryExplode(new ExplodeData(ExplodeType.Bomb, at));
    }
}
