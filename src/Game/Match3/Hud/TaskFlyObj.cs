namespace Game;

/// <summary>Rises from the board where something was collected for the player's task.</summary>
public sealed class TaskFlyObj : PoolObject
{
    private const float RiseTime = 1;

    public Image Icon = null!;
    public Text TxtCount = null!;

    public void InitData(CollectType type, int count)
    {
        Icon.Sprite = Sprites.Find(type == CollectType.Plane ? "total_propeller_collect" : "total_book_collect");
        // Planes come one by one.
        TxtCount.Value = type == CollectType.Plane ? "" : $"+{count}";
        SceneObjectPool.DestroyPoolObject(this, RiseTime);
    }
}
