namespace Game;

/// <summary>Half a rocket on its way, which reports every cell that it enters.</summary>
public sealed class RocketTrigger : PoolObject
{
    private const float StopTime = 0.12f, TrailTime = 0.5f;

    private CellObj? lastCellObj;
    private TriggerItemCallback? callBack;
    private int index;

    public delegate void TriggerItemCallback(CellObj cell, int index, bool isHaveWater, DirType dir, RocketTrigger rocketTrigger);

    public SceneObject RocketView = null!;
    public List<Trail> TrailRenderers = [];

    /// <summary>The half spreads water from here on.</summary>
    public bool IsWater;

    protected internal override void OnCreate() => Get<TriggerArea>()!.Met += OnEnter;

    protected internal override void OnRecycle() => callBack = null;

    /// <summary>Makes the half ready for a new flight.</summary>
    /// <param name="index">The number of the explosion.</param>
    public void SetCallback(TriggerItemCallback callBack, int index, bool isWater)
    {
        (this.callBack, this.index, IsWater, lastCellObj) = (callBack, index, isWater, null);
        RocketView.SetActive(true);
        CleanTrailRender();
    }

    public void CleanTrailRender()
    {
        foreach (var trail in TrailRenderers) trail.Clear();
    }

    public void HideRocketView() => RocketView.SetActive(false);

    /// <summary>Something is too large to fly through.</summary>
    public void Stop(Action hit)
    {
        callBack = null;
        Object.ScaleTo(1, StopTime).OnComplete(() =>
        {
            Tween.Kill(Object);
            HideRocketView();
            SceneObjectPool.DestroyPoolObject(this, TrailTime);
            hit();
        });
    }

    private void OnEnter(Collider collider)
    {
        if (callBack is null || collider.Get<CellObj>() is not { } cell) return;
        var dir = lastCellObj is null ? DirType.None : DataManage.GetDirByPoint(lastCellObj.Point, cell.Point);
        callBack(cell, index, IsWater, dir, this);
        // Water that lies in a cell is carried on to the next ones.
        IsWater |= GameManager.Instance.CheckHaveWaterByPoint(cell.Point);
        lastCellObj = cell;
    }
}
