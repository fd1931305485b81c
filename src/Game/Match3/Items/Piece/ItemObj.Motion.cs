namespace Game;

/// <summary>How a piece gets from one cell to another.</summary>
public sealed partial class ItemObj
{
    private const float MoveLockTime = 0.45f;
    private const float SwapFxTime = 0.23f;

    /// <summary>Above all pieces that rest.</summary>
    private const int FlightOrder = 311;

    /// <summary>How far a landing goes down at most, and the rows from which on it does so.</summary>
    private const float DeepestBounce = 0.08f, BouncePerRow = 0.2f / 9;

    /// <summary>How much lower a landing makes the piece.</summary>
    private const float LeastSquash = 0.07f, SquashByForce = 0.3f, MostSquash = 0.17f;

    private const float StretchByForce = 0.35f, MostStretch = 0.09f;

    /// <summary>A piece on its way in stays behind the edge of the board down to this height.</summary>
    private float hiddenDownTo = float.NegativeInfinity;

    /// <summary>Slides the piece to the next cell.</summary>
    /// <param name="isDepthTop">It passes above the other one.</param>
    public void SwapItemMoveAni(SwapType swapType, bool isDepthTop, Action? callBack = null)
    {
        Item.ShowSwapAnim();
        Item.PlaySwapOrderLayer(isDepthTop);
        ItemState = ItemState.Swap;
        Object.MoveLocalTo(Object.LocalPosition + swapType.Way() * DataManage.GridVectorSize, DataManage.TimeItemSwap).Ease(Ease.OutSine).OnComplete(() =>
        {
            Item.RefreshOrderLayer();
            Arrive();
            callBack?.Invoke();
        });
        Settle();
        const float Half = DataManage.TimeItemSwap / 2;
        new Sequence(AniParent)
            .Append(AniParent.ScaleTo(isDepthTop ? 1.1f : 0.9f, Half).Ease(Ease.Linear))
            .Append(AniParent.ScaleTo(1, Half).Ease(Ease.Linear));
    }

    /// <summary>The piece belongs to another cell from now on.</summary>
    public void SwapPoint(Point newPoint)
    {
        ItemState = ItemState.Swap;
        GameManager.Instance.SetItemObj(newPoint, this);
        Object.Name = $"ItemObj-{newPoint.Row}_{newPoint.Col}";
    }

    public void SwapEnd() => Arrive();

    /// <summary>The piece shakes its head.</summary>
    public void SwapFailAni(SwapType swapType)
    {
        if (!IsCanSwap(false)) return;
        SwapPoint(Point);
        Tween.Kill(Object);
        Settle();
        var (rest, way) = (GameManager.GetPositionByRowCol(Point), swapType.Way());
        var moves = new Sequence(Object);
        foreach (var part in (ReadOnlySpan<float>)[0.1f, -0.1f, 0.1f, 0]) moves.Append(Object.MoveLocalTo(rest + way * part, 0.1f));
        moves.OnComplete(Arrive);
        var squash = new Sequence(AniParent);
        foreach (var size in (ReadOnlySpan<float>)[0.8f, 1.1f, 1]) squash.Append(AniParent.ScaleTo(way.X != 0 ? new Vector2(1, size) : new Vector2(size, 1), 0.1f));
    }

    public void ShowSwapFx(SwapType swapType)
    {
        var effect = Effect("Scenes/Game/GameFX/MatchItemSwap/MatchItemSwap", GameManager.Instance.FXParent, Object.LocalPosition);
        effect.Get<MatchItemSwapAni>()!.InitData(swapType);
        SceneObjectPool.DestroyPoolObject(effect, SwapFxTime);
    }

    /// <summary>Moves the piece to another cell, wherever that is. Whoever is there has to be moved too.</summary>
    public void MoveToNewPoint(Point newPoint, float duration, float delay)
    {
        GameManager.Instance.SetItemObj(newPoint, this);
        GameManager.Instance.SetLockGridObj(newPoint, MoveLockTime);
        LockItem(delay + MoveLockTime);
        var to = GameManager.GetPositionByRowCol(newPoint);
        if (duration > 0) Object.MoveLocalTo(to, duration).Delay(delay).Ease(Ease.OutSine).OnComplete(Arrive);
        else PutTo(to);
    }

    /// <summary>Flies to a new place while the board is mixed. With one point the piece is put there at once.</summary>
    public void ShuffleAni(Vector2[] path, float duration)
    {
        if (path.Length == 1)
        {
            PutTo(path[0]);
            return;
        }
        Item.SetUpItemOrder();
        SetOrder(FlightOrder);
        Object.MoveLocalAlong(path, duration).Ease(Ease.InOutCubic).OnComplete(() =>
        {
            Item.ResetItemOrder();
            Arrive();
        });
    }

    public void OnFallUpdate()
    {
        FallComponent.OnUpdate();
        if (Object.LocalPosition.Y <= hiddenDownTo) ShowWhole();
        if (GetItemType() == ItemType.Match && ItemState == ItemState.Normal && IsFalling()) Stretch();
    }

    /// <summary>Sinks into a portal, whose edge hides it.</summary>
    public bool OnFakeItemUpdate()
    {
        HideBeyondEdge(float.NegativeInfinity);
        return FallComponent.OnFakeItemUpdate();
    }

    public void SetNewItemFall(GridObj grid)
    {
        HideBeyondEdge(GameManager.GetPositionByRowCol(grid.Point).Y);
        FallComponent.SetNewItemFall(grid);
    }

    public void SetFirstItemFall(GridObj grid) => FallComponent.SetFirstItemFall(grid);

    public void ClearFall() => FallComponent.ClearFall();

    public void PlayFallStartAni(FallType fallType)
    {
        Touch.SelectItemAni(false);
        Item.PlayFallStartAni(fallType);
    }

    public void PlayFallEndAni(FallType crossType, float fallTimes)
    {
        Item.RefreshOrderLayer();
        Item.PlayFallEndAni(crossType, fallTimes);
    }

    public void CheckFallEnd() => Item.CheckArriveEnd(false);

    /// <summary>The piece leans into a diagonal fall.</summary>
    public void CrossFallAni(FallType fallType)
    {
        if (fallType is FallType.FallLeft or FallType.FallRight) AniParent.TurnTo(-(int)fallType, 0.05f);
    }

    /// <summary>The piece lands: down and up again, the deeper the farther it fell.</summary>
    public void ArriveEndAni(FallType crossType, float fallTimes)
    {
        Settle(keepTurn: true);
        var depth = Math.Min(fallTimes * BouncePerRow, DeepestBounce);
        if (crossType is FallType.FallLeft or FallType.FallRight) LandAslant((int)crossType, depth / 2);
        else LandUpright(depth);
    }

    /// <summary>The faster it falls, the longer and thinner a piece gets, until it lands.</summary>
    private void Stretch()
    {
        var more = Math.Min(FallComponent.Force * StretchByForce, MostStretch);
        AniParent.LocalScale = Vector2.Lerp(AniParent.LocalScale, new Vector2(1 - more / 2, 1 + more), 0.35f);
    }

    private void LandUpright(float depth)
    {
        // A fall of one row is felt too, and a long one more.
        var squash = Math.Min(LeastSquash + FallComponent.Force * SquashByForce, MostSquash);
        new Sequence(AniParent)
            .Append(AniParent.MoveLocalYTo(-depth, 0.05f))
            .Append(AniParent.MoveLocalYTo(depth / 2, 0.1f))
            .Append(AniParent.MoveLocalYTo(0, 0.05f));
        // What gets wider gets lower.
        new Sequence(AniParent)
            .Append(AniParent.ScaleTo(new Vector2(1.02f, 1 - squash), 0.05f))
            .Append(AniParent.ScaleTo(new Vector2(0.99f, 1 + squash / 2), 0.1f))
            .Append(AniParent.ScaleTo(1, 0.05f));
        if (AniParent.Turn != 0) AniParent.TurnTo(0, 0.05f);
    }

    private void LandAslant(int side, float half)
    {
        new Sequence(AniParent)
            .Append(AniParent.MoveLocalTo(new Vector2(half * side, -half), 0.05f))
            .Append(AniParent.MoveLocalTo(new Vector2(-half * side, half), 0.1f))
            .Append(AniParent.MoveLocalTo(Vector2.Zero, 0.05f));
        new Sequence(AniParent)
            .Append(AniParent.TurnTo(-side, 0.05f))
            .Append(AniParent.TurnTo(side, 0.1f))
            .Append(AniParent.TurnTo(0, 0.05f));
    }

    private void Arrive()
    {
        ItemState = ItemState.Normal;
        Item.CheckArriveEnd(false);
    }

    private void PutTo(Vector2 place)
    {
        Object.LocalPosition = place;
        Arrive();
    }

    private void HideBeyondEdge(float downTo)
    {
        hiddenDownTo = downTo;
        Item.SetSpriteRendererMask(MainParent);
    }

    private void ShowWhole()
    {
        hiddenDownTo = float.NegativeInfinity;
        Item.SetSpriteRendererMaskNone(MainParent);
    }
}
