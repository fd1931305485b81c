namespace Game;

/// <summary>A collected piece on its way to its goal. Those of one match dip below the board first and arrive like pearls on a string.</summary>
public sealed class GoalFlyObj : PoolObject
{
    private const int Order = 900, MouseOrder = 800;

    /// <summary>Units a second, a little less from higher rows.</summary>
    private const float Speed = 19, SlowerByRow = 0.2f;

    /// <summary>Between two pieces of one match, in seconds.</summary>
    private const float Interval = 0.08f;

    /// <summary>The shadow falls this far behind, as if the piece were high up.</summary>
    private const float Height = -1;

    public SpriteRenderer Item = null!;
    public SpriteRenderer Shadow = null!;

    private GoalData goalData = null!;
    private GoalType goalType;
    private float shadowRest;

    public void Init(GoalData goalData, GoalType goalType)
    {
        (this.goalData, this.goalType) = (goalData, goalType);
        var isPiece = IsColour || goalType == GoalType.Coin;
        var piece = isPiece ? ItemsRow.Get(goalData.ItemObj.GetKey()) : null;
        Item.Sprite = Sprites.Find(piece?.ResName ?? $"Fly-{goalType}");
        Shadow.Sprite = Sprites.Find(piece?.ResShadowName ?? $"Fly-{goalType}-shadow");
        Item.Order = goalType == GoalType.Bird ? MouseOrder - goalData.GoalIndex : Order;
        Shadow.Order = Item.Order - 1;
        Item.Enabled = Shadow.Enabled = true;
        Object.LocalScale = Vector2.One;
    }

    /// <param name="arrived">Called once, whatever happens on the way, and never before this call returns.</param>
    /// <param name="isItemCollect">The goal is a counter on the board.</param>
    public void SetFlyTo(Vector2 endVec, Action arrived, bool isItemCollect) => Run(Fly(endVec, arrived, isItemCollect));

    private bool IsColour => goalType is GoalType.Red or GoalType.Yellow or GoalType.Green or GoalType.Blue or GoalType.Pink;

    protected internal override void OnCreate() => shadowRest = Shadow.Object.LocalPosition.Y;

    // Ways are laid out at once: a moment later the pieces of the match may be others.
    private Steps Fly(Vector2 end, Action arrived, bool isItemCollect)
    {
        yield return Wait.For(goalType switch
        {
            GoalType.Coin => FlyAsCoin(end),
            GoalType.Bird => FlyInArc(GetArcPath(end), 1),
            GoalType.Stone => FlyInArc(GetArcPath(end), 0.5f),
            GoalType.Toas => FlyStraight(end, 0.5f),
            GoalType.CC => FlyStraight(end, 0.2f),
            _ => FlyAsPiece(IsColour && !isItemCollect ? GetMatchItemFlyToGoalPath(end) : [Object.Position, end])
        });
        arrived();
        Item.Enabled = Shadow.Enabled = false;
        SceneObjectPool.DestroyPoolObject(this);
    }

    private Steps FlyAsPiece(Vector2[] path)
    {
        var duration = Duration(path);
        Lift(duration);
        yield return Wait.For(Object.MoveAlong(path, duration).Ease(Ease.InQuad));
    }

    private Steps FlyInArc(Vector2[] path, float delay)
    {
        yield return delay;
        var duration = Duration(path) * 0.8f;
        Lift(duration);
        yield return Wait.For(Object.MoveAlong(path, duration).Ease(Ease.InQuad));
    }

    private Steps FlyStraight(Vector2 end, float delay)
    {
        yield return delay;
        var duration = Math.Min(Vector2.Distance(Object.Position, end) / 16, 0.8f);
        Lift(duration);
        yield return Wait.For(Object.MoveTo(end, duration).Ease(Ease.InQuad));
    }

    // Coins spring out of their piece, mostly downwards, before they set off.
    private Steps FlyAsCoin(Vector2 end)
    {
        var start = Object.Position;
        var right = start.X - end.X;
        var angle = right > 0 ? Dice.Range(0, 30) - right * 40 / 7 : Dice.Range(0, 20) - right * 5;
        var first = GetVecByAngle(start, DataManage.GridVectorSize + Dice.Range(-0.5f, 0.5f), angle + 270);
        var duration = Vector2.Distance(first, end) / (Speed + Dice.Range(0, 8));
        yield return Wait.For(Object.MoveTo(first, 0.2f).Ease(Ease.OutQuad));
        LiftShadow(duration);
        yield return Wait.For(Object.MoveTo(end, duration).Ease(Ease.InQuad));
    }

    public static Vector2 GetVecByAngle(Vector2 vec, float radius, float angle) => vec + Ways.Towards(angle) * radius;

    /// <summary>Off the board towards the eye, and down to the size of the icon at the end.</summary>
    private void Lift(float duration)
    {
        LiftShadow(duration);
        new Sequence(Object)
            .Append(Object.ScaleTo(1.2f, duration * 0.3f).Ease(Ease.OutQuad))
            .Insert(duration * 0.65f, Object.ScaleTo(0.7f, duration * 0.35f).Ease(Ease.InQuad));
    }

    private void LiftShadow(float duration)
    {
        Tween.Kill(Shadow.Object);
        new Sequence(Shadow.Object)
            .Append(Shadow.Object.MoveLocalYTo(Height, duration / 2))
            .Append(Shadow.Object.MoveLocalYTo(shadowRest, duration / 2));
    }

    private float Duration(Vector2[] path) => goalData.GoalIndex * Interval + Ways.Length(path) / (Speed - SlowerByRow * goalData.FirstItemObj.Point.Row);

    /// <summary>Down first, each piece of the match a little deeper, and then in a bow to the icon.</summary>
    private Vector2[] GetMatchItemFlyToGoalPath(Vector2 end)
    {
        var start = Object.Position;
        var first = goalData.FirstItemObj.Object.Position;
        var depth = goalData.GoalIndex * (goalData.GoalDirection == GoalDirection.Vertical ? -0.8f : -0.6f) - 0.5f;
        var side = 0.2f * (first.X - end.X);
        side = side < 0 ? Math.Min(side, -1.2f) : Math.Max(side, 1.2f);
        var bow = new Vector2(start.X - side, start.Y - 0.3f * goalData.CenterItemObj.Point.Row + 0.5f * (first.Y - end.Y));
        return Ways.Bezier(start, start + new Vector2(0, depth), bow, end, Segments(start, end));
    }

    private Vector2[] GetArcPath(Vector2 end)
    {
        var start = Object.Position;
        var rise = new Vector2(start.X + (end.X - start.X) / 2, start.Y + (end.Y - start.Y) / 5);
        return Ways.Bezier(start, rise, end - new Vector2(0, DataManage.GridVectorSize), end, Segments(start, end));
    }

    private static int Segments(Vector2 start, Vector2 end) => Math.Clamp((int)MathF.Round(Vector2.Distance(start, end) / 0.3f), 5, 50);
}
