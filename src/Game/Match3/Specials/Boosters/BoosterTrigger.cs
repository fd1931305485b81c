namespace Game;

/// <summary>Moves over the board with a mower or shears, and reports every cell that it enters.</summary>
public sealed class BoosterTrigger : PoolObject
{
    private Action<CellObj, int>? callBack;
    private int index;

    /// <param name="index">The number of the explosion.</param>
    public void SetCallback(Action<CellObj, int> callBack, int index) => (this.callBack, this.index) = (callBack, index);

    protected internal override void OnCreate() => Get<TriggerArea>()!.Met += collider =>
    {
        if (collider.Get<CellObj>() is { } cell) callBack?.Invoke(cell, index);
    };

    protected internal override void OnRecycle() => callBack = null;
}
