namespace Game;

/// <summary>A spark on its way to the monster, which reports every cell that it enters.</summary>
public sealed class PveHitTrigger : PoolObject
{
    private const string path = "Scenes/Game/Items/MonsterItem/";

    private Action<CellObj, PveHitTrigger>? callBack;

    /// <summary>The look, which depends on the colour.</summary>
    public PveHitFX? pveHitFX { get; private set; }

    public SortingGroup sorting => Get<SortingGroup>()!;

    public void SetCallback(Action<CellObj, PveHitTrigger> callBack, MatchType matchType)
    {
        this.callBack = callBack;
        InitFxView(matchType);
    }

    public void InitFxView(MatchType matchType)
    {
        CleanPveFX();
        pveHitFX = (PveHitFX)SceneObjectPool.GetPoolObject($"{path}FX/fx_item_boss_{matchType.ToString().ToLowerInvariant()}", Object);
        pveHitFX.Object.LocalPosition = Vector2.Zero;
        pveHitFX.SetFireActive(true);
    }

    public void CleanPveFX()
    {
        if (pveHitFX is not null) SceneObjectPool.DestroyPoolObject(pveHitFX);
        pveHitFX = null;
    }

    protected internal override void OnCreate() => Get<TriggerArea>()!.Met += collider =>
    {
        if (collider.Get<CellObj>() is { } cell) callBack?.Invoke(cell, this);
    };

    protected internal override void OnRecycle()
    {
        callBack = null;
        CleanPveFX();
    }
}
