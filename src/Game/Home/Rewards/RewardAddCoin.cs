namespace Game;

/// <summary>One of the coins that fly to the counter, with its share of the whole.</summary>
public sealed class RewardAddCoin : PoolObject
{
    /// <summary>Seconds in which the coin jumps up and falls before it leaves.</summary>
    private const float JumpTime = 0.8f;

    /// <summary>How far the shadow falls behind a coin in the air, in design pixels.</summary>
    private const float Height = -60;

    private const float ShadowAlpha = 0.2f;

    public Image Item = null!;
    public Image Shadow = null!;

    /// <param name="target">Asked when the coin leaves: the player may have gone to another page while it jumped.</param>
    /// <param name="arrived">Called when it lands on the counter.</param>
    public Routine InitFlyData(Func<Vector2> target, float flyTime, Action arrived) => Run(Fly(target, Math.Max(0.5f, flyTime - JumpTime), arrived));

    private Steps Fly(Func<Vector2> target, float duration, Action arrived)
    {
        var side = Dice.Range(-1f, 1f);
        var start = Object.Position + new Vector2(side, 0);
        Object.Position = start;
        Object.LocalScale = new Vector2(0.1f);
        Item.Alpha = Shadow.Alpha = 0;
        Item.FadeTo(1, 0.15f);
        Shadow.FadeTo(ShadowAlpha, 0.3f);
        Shadow.Object.MoveLocalYTo(Height, 0.3f);
        yield return Wait.For(Object.ScaleTo(1, 0.3f).Ease(Ease.OutBack));

        var rest = start + new Vector2(side / 2, Dice.Range(-1f, -0.3f));
        yield return Wait.For(Object.MoveTo(rest, JumpTime - 0.3f).Ease(Ease.OutQuad));

        var end = target();
        Shadow.Object.MoveLocalYTo(0, duration);
        Object.ScaleTo(0.72f, duration).Ease(Ease.InQuad);
        Object.TurnTo(side * 200, duration).Ease(Ease.InQuad);
        // First to its own side and then up, so that the coins come in a wide bow.
        var bow = new Vector2(rest.X + side * 3.2f, rest.Y + (end.Y - rest.Y) * 0.3f);
        yield return Wait.For(Object.MoveCurvedTo(end, bow, new Vector2(end.X + side, end.Y - 2.4f), duration).Ease(Ease.InQuad));
        Object.Turn = 0;
        SceneObjectPool.DestroyPoolObject(this);
        arrived();
    }
}
