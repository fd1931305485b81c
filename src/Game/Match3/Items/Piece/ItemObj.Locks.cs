namespace Game;

/// <summary>Whatever has a claim on the piece.</summary>
public sealed partial class ItemObj
{
    private double lockStartTime;
    private float lockTime;

    /// <summary>A light ball takes the piece: nothing else hits it, and it doesn't fall.</summary>
    public bool IsLightballLock;

    /// <summary>The piece was drawn by lot to become a special one.</summary>
    public bool IsRemainingMovesLock;

    /// <summary>While something flies to the piece it takes no hits and doesn't move.</summary>
    public bool IsLockItem() => Clock.Now - lockStartTime < lockTime;

    /// <summary>Locks the piece and its cell for some seconds. A shorter lock never cuts a longer one.</summary>
    public void LockItem(float time)
    {
        if (Clock.Now + time > lockStartTime + lockTime) (lockStartTime, lockTime) = (Clock.Now, time);
        GetGridObj().LockGridFall(time);
    }

    public void SetLightballLock(bool isLock) => IsLightballLock = isLock;
    public void SetRemainingMovesLock(bool isLock) => IsRemainingMovesLock = isLock;

    public void AddPlaneNum() => PlaneNum++;
    public void DelPlaneNum() => PlaneNum--;

    /// <summary>One plane for each hit that the piece takes.</summary>
    public int GetMaxPlaneNum() => GetLevel() + 1;

    public bool IsMaxPlan() => PlaneNum >= GetMaxPlaneNum();

    public bool IsTargetValid() =>
        !IsLockItem() && !IsLightballLock && PlaneNum <= GetMaxPlaneNum() && ItemState == ItemState.Normal
        && !FallManager.Instance.CheckFakeItem(this) && Item.IsTargetValid();

    /// <summary>A plane hits the piece itself, without a cover in between.</summary>
    public bool IsOpenToPlanes() => IsCanExplodeBySkill(ExplodeType.FlyPlane) && !IsHaveTopLock();

    public bool IsCanLockByPlane()
    {
        var top = GetTopObj();
        return Item.IsCanLockByPlane() && IsTargetValid() && !IsMaxPlan() && !top.CheckKeyIsIceCake() && top.IsCanLockByPlane();
    }
}
