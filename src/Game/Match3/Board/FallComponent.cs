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

    private bool isCross => fallType != FallType.FALL_NORMAL;

    public FallState fallState { get; private set; }

    public void InitFallComponent(ItemObj item)
    {
        itemObj = item;
        ResetData();
    }

    public void ResetData()
    {
        fallState = FallState.Steady;
        nextGrid = null;
        currentSpeed = InitialSpeed;
        fallCount = 1;
        fallType = FallType.FALL_NORMAL;
        shownType = null;
        Release(GetNowGridObj());
    }

    /// <summary>The piece leaves the board and no longer needs the cell it was falling to.</summary>
    public void ClearFall() => Release(nextGrid);

    /// <summary>A resting piece sets off.</summary>
    public void SerFirstItemFall(GridObj grid)
    {
        fallState = FallState.FirstFalling;
        Aim(grid);
    }

    /// <summary>A new piece comes in from above, nearly as fast as those it follows.</summary>
    public void SetNewItemFall(GridObj grid)
    {
        nextGrid = grid;
        fallState = FallState.NewItemFalling;
        currentSpeed = Math.Min(NewItemSpeed, SpeedAhead(grid.point));
        itemObj.Object.Name = $"ItemObj-{grid.point}";
    }

    public void OnUpdate()
    {
        if (nextGrid is null) return;
        if (itemObj.itemState == ItemState.Explode)
        {
            Release(nextGrid);
            return;
        }
        itemObj.RefreshOrderLayer(nextGrid.point);
        if (nextGrid.point != itemObj.point && GetNowGridObj() is { isTransferInPoint: true } entrance) TransferInFall(entrance, nextGrid);
        else if (fallState == FallState.NewItemFalling) NewItemFall();
        else if (isCross) FallCross();
        else FallStraight();
    }

    /// <summary>Sinks into the portal. False when the piece has gone.</summary>
    public bool OnFakeItemUpdate()
    {
        Step(fakeEnd, GetStepDistance(false));
        if (nowGrid is not null && HasLeft(nowGrid.point, StraightLeave) && IsBelow(nowGrid.point))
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
        if (itemObj.point.row != nextGrid!.point.row)
        {
            SetFallInfo();
            if (fallState == FallState.Falling || HasLeft(itemObj.point, StraightLeave) && IsBelow(itemObj.point)) UpItemToNextGridPoint();
        }
        if (left >= StraightDistance) return;
        UpItemToNextGridPoint();
        ArriveNextGrid(FallState.Falling, left);
    }

    private void FallCross()
    {
        var left = MoveToNextGrid(CrossFactor, isStraight: false);
        if (itemObj.point.row == nextGrid!.point.row)
        {
            if (left < CrossDistance) ArriveNextGrid(FallState.Falling, left);
            return;
        }
        SetFallInfo();
        if (fallState != FallState.Falling && !HasLeft(itemObj.point, CrossLeave)) return;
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
            fallState = FallState.Falling;
            nextGrid = entrance;
            return;
        }
        nowGrid = entrance;
        itemObj.collider2D.Enabled = false;
        entrance.fallingItem = itemObj;
        fakeEnd = GameManager.GetPositionByRowCol(itemObj.point.row - 1, itemObj.point.col);
        GameManager.Instance.SetItemNullByPoint(itemObj.point);
        FallManager.Instance.CreatItemFillByItem(itemObj, exit.point);
        FallManager.Instance.AddFakeItem(itemObj);
    }

    /// <summary>Moves the piece on and answers how far it still has to go.</summary>
    private float MoveToNextGrid(float factor, bool isStraight)
    {
        var to = GameManager.GetPositionByRowCol(nextGrid!.point);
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
        if (isStraight && nextGrid is { } grid && GameManager.Instance.GetItem(new Point(grid.point.row - 1, grid.point.col)) is { } ahead && ahead.IsFalling())
            currentSpeed = Math.Min(currentSpeed, ahead.fallComponent.currentSpeed);
        var distance = currentSpeed * Clock.Delta + Acceleration / 2 * Clock.Delta * Clock.Delta;
        currentSpeed = Math.Min(MaxSpeed, currentSpeed + Acceleration * Clock.Delta);
        return distance;
    }

    private float SpeedAhead(Point point)
    {
        for (var row = point.row - 1; row >= 0; row--)
        {
            if (GameManager.Instance.GetItemObj(row, point.col) is not { } ahead) continue;
            if (ahead.IsFalling()) return Following(ahead);
            break;
        }
        var speed = InitialSpeed;
        for (var side = -1; side <= 1; side += 2)
            if (GameManager.Instance.GetItem(new Point(point.row - 1, point.col + side)) is { } beside && beside.IsFalling()) speed = Following(beside);
        return speed;
    }

    private static float Following(ItemObj ahead) => Math.Max(InitialSpeed, ahead.fallComponent.currentSpeed - 0.5f);

    /// <summary>The next cell may have changed on the way, and with it the direction.</summary>
    private void SetFallInfo()
    {
        var aside = GameManager.GetPositionByRowCol(nextGrid!.point).X - itemObj.Object.LocalPosition.X;
        fallType = aside >= CrossDistance ? FallType.FALL_RIGHT : aside <= -CrossDistance ? FallType.FALL_LEFT : FallType.FALL_NORMAL;
        if (shownType == fallType) return;
        shownType = fallType;
        itemObj.PlayFallStartAni(fallType);
    }

    /// <summary>From here on the piece counts for the cell it falls to, and its old one is free.</summary>
    private void UpItemToNextGridPoint()
    {
        fallState = FallState.Falling;
        Release(nextGrid);
        if (itemObj.point == nextGrid!.point) return;
        itemObj.Object.Name = $"ItemObj-{nextGrid.point}";
        GameManager.Instance.SetItemObj(nextGrid.point, itemObj);
    }

    private void ArriveNextGrid(FallState state, float left)
    {
        if (FallManager.Instance.GetNextGrid(itemObj.point, true) is { } next)
        {
            fallState = state;
            fallCount += itemObj.point.row - next.point.row;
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
        grid.fallingItem = itemObj;
    }

    private void Release(GridObj? grid)
    {
        if (grid is not null && grid.fallingItem == itemObj) grid.fallingItem = null;
    }

    private bool HasLeft(Point cell, float distance) => Vector2.Distance(itemObj.Object.LocalPosition, GameManager.GetPositionByRowCol(cell)) >= distance;

    private bool IsBelow(Point cell) => itemObj.Object.LocalPosition.Y < GameManager.GetPositionByRowCol(cell).Y;

    private GridObj? GetNowGridObj() => GameManager.Instance.GetGridObj(itemObj.point);
}
