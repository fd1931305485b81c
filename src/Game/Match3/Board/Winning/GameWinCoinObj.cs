/*
 * Flies a pooled coin from where the caller has placed it out to middle, then on to end, where it
 * reports through the callback and returns to the pool.
 */
namespace Game;

/// <summary>One coin on its way to the counter.</summary>
public sealed class GameWinCoinObj : Component
{
    private const float Speed = 15;

    public SceneObject Item = null!;
    public SceneObject Shadow = null!;

    public void InitFlyData(Vector2 middle, Vector2 end, Action callback)
    {
        // A coin reused from the pool is still hidden from its last landing.
        Show(true);
        // Only the second leg depends on distance: 30 units take 2 seconds.
        var seconds = Vector2.Distance(middle, end) / Speed;
        new Sequence(Shadow)
            .Append(Shadow.MoveLocalYTo(-0.5f, seconds / 2))
            .Append(Shadow.MoveLocalYTo(0, seconds / 2));
        new Sequence(Object)
            .Append(Object.MoveTo(middle, 0.4f).Ease(Ease.OutQuad))
            .Append(Object.MoveTo(end, seconds).Ease(Ease.InQuad))
            .OnComplete(() =>
            {
                callback();
                Show(false);
                SceneObjectPool.DestroyPoolObject(Get<PoolObject>()!, 0.5f);
            });
    }

    private void Show(bool isShown)
    {
        Item.SetActive(isShown);
        Shadow.SetActive(isShown);
    }
}
