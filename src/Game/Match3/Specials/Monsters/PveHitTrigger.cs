/*
 * Carries a coloured look and reports touched cells to the callback given in SetCallback. The look
 * is a separate pooled object that must go back whenever this one is recycled or changes colour.
 */
namespace Game;

/// <summary>A spark on its way to the monster, which reports every cell that it enters.</summary>
public sealed class PveHitTrigger : PoolObject
{
    private const string Path = "Scenes/Game/Items/MonsterItem/";

    private Action<CellObj, PveHitTrigger>? callBack;

    /// <summary>The look, which depends on the colour.</summary>
    public PveHitFX? PveHitFX { get; private set; }

    public SortingGroup Sorting => Get<SortingGroup>()!;

    public void SetCallback(Action<CellObj, PveHitTrigger> callBack, MatchType matchType)
    {
        this.callBack = callBack;
        InitFxView(matchType);
    }

    public void InitFxView(MatchType matchType)
    {
        CleanPveFX();
        PveHitFX = (PveHitFX)SceneObjectPool.GetPoolObject($"{Path}FX/fx_item_boss_{matchType.ToString().ToLowerInvariant()}", Object);
        PveHitFX.Object.LocalPosition = Vector2.Zero;
        PveHitFX.SetFireActive(true);
    }

    public void CleanPveFX()
    {
        if (PveHitFX is not null) SceneObjectPool.DestroyPoolObject(PveHitFX);
        // Cleared so that a second call can't return the same look twice.
        PveHitFX = null;
    }

    /// <summary>
    /// The handler reads callBack at each contact, so a reused spark needs no new subscription, and
    /// after OnRecycle contacts do nothing.
    /// </summary>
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
