namespace Game;

/// <summary>
/// Moves one piece from cell to cell. It gives its own cell free on the way, so the next piece can follow, and flows on without a
/// stop as long as there is somewhere to go.
/// </summary>
public sealed class FallComponent : Component
{
    private const float InitialSpeed = 5;
    private const float MaxSpeed = 32.5f;
    private const float Acceleration = 25;

    /// <summary>Fastest start of a piece that joins a column which already falls.</summary>
    private const float NewItemSpeed = 14;

    // Distances from the goal at which a piece looks for the next one.
    private const float NewItemDistance = 0.171f;
    private const float StraightDistance = 0.741f;
    private const float CrossDistance = 0.285f;

    // Distances after which a piece has left its cell.
    private const float StraightLeave = 0.363888f;
    private const float CrossLeave = 0.114f;

    private const float CrossFactor = 1.06f;
    private const float Arrived = 0.001f;

    private ItemObj itemObj = null!;
    private GridObj? nextGrid;
    private FallType fallType;
    private FallType? shownType;
    private float currentSpeed;

    /// <summary>Rows of the present fall, which make the landing softer or harder.</summary>
    private int fallCount;

    /// <summary>For a piece that has entered a portal: the entrance, and the cell below it, into which it sinks.</summary>
    private GridObj? nowGrid;
    private Vector2 fakeEnd;

    private bool IsCross => fallType != FallType.FallNormal;

    public FallState FallState { get; private set; }

    /// <summary>The cell to which the piece falls, or its own.</summary>
    public Point Target => nextGrid?.Point ?? itemObj.Point;

    /// <summary>Units a second.</summary>
    public float Speed => currentSpeed;

    /// <summary>How fast the piece is, from 0 at the start of a fall to 1 after the longest.</summary>
    public float Force => (currentSpeed - InitialSpeed) / (MaxSpeed - InitialSpeed);

    public void InitFallComponent(ItemObj item)
    {
        itemObj = item;
        ResetData();
    }

    public void ResetData()
    {
        FallState = FallState.Steady;
        nextGrid = null;
        currentSpeed = InitialSpeed;
        fallCount = 1;
        fallType = FallType.FallNormal;
        shownType = null;
        Release(GetNowGridObj());
    }

    /// <summary>The piece leaves the board and no longer needs the cell it was falling to.</summary>
    public void ClearFall() => Release(nextGrid);

    /// <summary>A resting piece sets off.</summary>
    public void SetFirstItemFall(GridObj grid)
    {
        FallState = FallState.FirstFalling;
        Aim(grid);
    }

    /// <summary>A new piece comes in from above, nearly as fast as those it follows.</summary>
    public void SetNewItemFall(GridObj grid)
    {
        nextGrid = grid;
        FallState = FallState.NewItemFalling;
        currentSpeed = Math.Min(NewItemSpeed, SpeedAhead(grid.Point));
        itemObj.Object.Name = $"ItemObj-{grid.Point}";
    }

    public void OnUpdate()
    {
        if (nextGrid is null) return;
        if (itemObj.ItemState == ItemState.Explode)
        {
            Release(nextGrid);
            return;
        }
        itemObj.RefreshOrderLayer(nextGrid.Point);
        if (nextGrid.Point != itemObj.Point && GetNowGridObj() is { IsTransferInPoint: true } entrance) TransferInFall(entrance, nextGrid);
        else if (FallState == FallState.NewItemFalling) NewItemFall();
        else if (IsCross) FallCross();
        else FallStraight();
    }

    /// <summary>Sinks into the portal. False when the piece has gone.</summary>
    public bool OnFakeItemUpdate()
    {
        Step(fakeEnd, GetStepDistance(false));
        if (nowGrid is not null && HasLeft(nowGrid.Point, StraightLeave) && IsBelow(nowGrid.Point))
        {
            Release(nowGrid);
            nowGrid = null;
        }
        if (Vector2.Distance(itemObj.Object.LocalPosition, fakeEnd) >= Arrived) return true;
        Release(nowGrid);
        itemObj.CleanFakeItem();
        return false;
    }

    private void NewItemFall()
    {
        var left = MoveToNextGrid(1, isStraight: true);
        if (left < NewItemDistance) ArriveNextGrid(FallState.FirstFalling, left);
    }

    private void FallStraight()
    {
        var left = MoveToNextGrid(1, isStraight: true);
        if (itemObj.Point.Row != nextGrid!.Point.Row)
        {
            SetFallInfo();
            if (FallState == FallState.Falling || HasLeft(itemObj.Point, StraightLeave) && IsBelow(itemObj.Point)) UpItemToNextGridPoint();
        }
        if (left >= StraightDistance) return;
        UpItemToNextGridPoint();
        ArriveNextGrid(FallState.Falling, left);
    }

    private void FallCross()
    {
        var left = MoveToNextGrid(CrossFactor, isStraight: false);
        if (itemObj.Point.Row == nextGrid!.Point.Row)
        {
            if (left < CrossDistance) ArriveNextGrid(FallState.Falling, left);
            return;
        }
        SetFallInfo();
        if (FallState != FallState.Falling && !HasLeft(itemObj.Point, CrossLeave)) return;
        AudioPlayManager.PlaySFX2D(AudioKey.Fall_Cross, $"{FallManager.Instance.AddCrossIndex()}");
        UpItemToNextGridPoint();
    }

    // The piece itself sinks away and is no longer on the board; another like it comes out at the other end.
    private void TransferInFall(GridObj entrance, GridObj exit)
    {
        Release(exit);
        if (!exit.IsPossibleFall())
        {
            // Someone took the place. The piece stays until the exit is free again.
            FallState = FallState.Falling;
            nextGrid = entrance;
            return;
        }
        nowGrid = entrance;
        itemObj.Collider2D.Enabled = false;
        entrance.FallingItem = itemObj;
        fakeEnd = GameManager.GetPositionByRowCol(itemObj.Point.Row - 1, itemObj.Point.Col);
        GameManager.Instance.SetItemNullByPoint(itemObj.Point);
        FallManager.Instance.CreateItemFillByItem(itemObj, exit.Point);
        FallManager.Instance.AddFakeItem(itemObj);
    }

    /// <summary>Moves the piece on and answers how far it still has to go.</summary>
    private float MoveToNextGrid(float factor, bool isStraight)
    {
        var to = GameManager.GetPositionByRowCol(nextGrid!.Point);
        Step(to, GetStepDistance(isStraight) * factor);
        return Vector2.Distance(itemObj.Object.LocalPosition, to);
    }

    private void Step(Vector2 to, float distance)
    {
        var at = itemObj.Object.LocalPosition;
        var left = Vector2.Distance(at, to);
        itemObj.Object.LocalPosition = left <= distance ? to : at + (to - at) * (distance / left);
    }

    /// <summary>One frame's way. A piece never catches up with the one it follows.</summary>
    private float GetStepDistance(bool isStraight)
    {
        if (isStraight && nextGrid is { } grid && GameManager.Instance.GetItem(new Point(grid.Point.Row - 1, grid.Point.Col)) is { } ahead && ahead.IsFalling())
            currentSpeed = Math.Min(currentSpeed, ahead.FallComponent.currentSpeed);
        var distance = currentSpeed * Clock.Delta + Acceleration / 2 * Clock.Delta * Clock.Delta;
        currentSpeed = Math.Min(MaxSpeed, currentSpeed + Acceleration * Clock.Delta);
        return distance;
    }

    private float SpeedAhead(Point point)
    {
        for (var row = point.Row - 1; row >= 0; row--)
        {
            if (GameManager.Instance.GetItemObj(row, point.Col) is not { } ahead) continue;
            if (ahead.IsFalling()) return Following(ahead);
            break;
        }
        var speed = InitialSpeed;
        for (var side = -1; side <= 1; side += 2)
            if (GameManager.Instance.GetItem(new Point(point.Row - 1, point.Col + side)) is { } beside && beside.IsFalling()) speed = Following(beside);
        return speed;
    }

    private static float Following(ItemObj ahead) => Math.Max(InitialSpeed, ahead.FallComponent.currentSpeed - 0.5f);

    /// <summary>The next cell may have changed on the way, and with it the direction.</summary>
    private void SetFallInfo()
    {
        var aside = GameManager.GetPositionByRowCol(nextGrid!.Point).X - itemObj.Object.LocalPosition.X;
        fallType = aside >= CrossDistance ? FallType.FallRight : aside <= -CrossDistance ? FallType.FallLeft : FallType.FallNormal;
        if (shownType == fallType) return;
        shownType = fallType;
        itemObj.PlayFallStartAni(fallType);
    }

    /// <summary>From here on the piece counts for the cell it falls to, and its old one is free.</summary>
    private void UpItemToNextGridPoint()
    {
        FallState = FallState.Falling;
        Release(nextGrid);
        if (itemObj.Point == nextGrid!.Point) return;
        itemObj.Object.Name = $"ItemObj-{nextGrid.Point}";
        GameManager.Instance.SetItemObj(nextGrid.Point, itemObj);
    }

    private void ArriveNextGrid(FallState state, float left)
    {
        if (FallManager.Instance.GetNextGrid(itemObj.Point, true) is { } next)
        {
            FallState = state;
            fallCount += itemObj.Point.Row - next.Point.Row;
            Aim(next);
        }
        else if (left <= Arrived) FallEnd();
    }

    private void FallEnd()
    {
        itemObj.PlayFallEndAni(fallType, fallCount);
        itemObj.CheckFallEnd();
        FallManager.Instance.AddLanded(this);
        nextGrid = null;
        fallCount = 1;
    }

    private void Aim(GridObj grid)
    {
        nextGrid = grid;
        shownType = null;
        grid.FallingItem = itemObj;
    }

    private void Release(GridObj? grid)
    {
        if (grid is not null && grid.FallingItem == itemObj) grid.FallingItem = null;
    }

    private bool HasLeft(Point cell, float distance) => Vector2.Distance(itemObj.Object.LocalPosition, GameManager.GetPositionByRowCol(cell)) >= distance;

    private bool IsBelow(Point cell) => itemObj.Object.LocalPosition.Y < GameManager.GetPositionByRowCol(cell).Y;

    private GridObj? GetNowGridObj() => GameManager.Instance.GetGridObj(itemObj.Point);
}
