/*
 * Pops up with the amount, rises while it fades, and returns to the pool.
 */
namespace Game;

/// <summary>Says how much came, and rises.</summary>
public sealed class RewardAddCoinClew : PoolObject
{
    private const float Rise = 2, Stay = 2.5f;

    public Text TxtCount = null!;
    public FadeGroup Content = null!;

    public void InitData(int count)
    {
        TxtCount.Value = $"+{count:N0}";
        Object.PopFrom(0.4f, 0.3f);
        Content.Alpha = 0;
        new Sequence(Content).Append(Content.FadeTo(1, 0.2f)).Interval(1.1f).Append(Content.FadeTo(0, 0.3f));
        Object.MoveYTo(Object.Position.Y + Rise, 1.5f).Delay(0.3f).Ease(Ease.OutSine);
        // The fade ends after 0.2 + 1.1 + 0.3 = 1.6 seconds and the rise after 0.3 + 1.5 = 1.8,
        // both within Stay.
        SceneObjectPool.DestroyPoolObject(this, Stay);
    }
}
