namespace Game;

/// <summary>Whatever has a claim on the piece.</summary>
public sealed partial class ItemObj
{
    private readonly List<object> flyObj = [];
    private double lockStartTime;
    private float lockTime;

    /// <summary>A light ball takes the piece: nothing else hits it, and it doesn't fall.</summary>
    public bool isLigthballLock;

    /// <summary>The piece was drawn by lot to become a special one.</summary>
    public bool isRemainingMovesLock;

    /// <summary>For a time, or while something flies to the piece, it takes no hits and doesn't move.</summary>
    public bool IsLockItem() => flyObj.Count > 0 || Clock.Now - lockStartTime < lockTime;

    /// <summary>Locks the piece and its cell for some seconds. A shorter lock never cuts a longer one.</summary>
    public void LockItem(float time)
    {
        if (Clock.Now + time > lockStartTime + lockTime) (lockStartTime, lockTime) = (Clock.Now, time);
        GetGridObj().LockGridFall(time);
    }

    public void LockItemByFly(object obj) => flyObj.Add(obj);
    public void RemoveLockItemByFly(object obj) => flyObj.Remove(obj);
    public void SetLightballLock(bool isLock) => isLigthballLock = isLock;
    public void SetRemainingMovesLock(bool isLock) => isRemainingMovesLock = isLock;

    public void AddPlaneNum() => planeNum++;
    public void DelPlaneNum() => planeNum--;

    /// <summary>One plane for each hit that the piece takes.</summary>
    public int GetMaxPlaneNum() => GetLevel() + 1;

    public bool IsMaxPlan() => planeNum >= GetMaxPlaneNum();

    public bool IsTargetValid() =>
        !IsLockItem() && !isLigthballLock && planeNum <= GetMaxPlaneNum() && itemState == ItemState.Normal
        && !FallManager.Instance.CheckFakeItem(this) && item.IsTargetValid();

    /// <summary>A plane hits the piece itself, without a cover in between.</summary>
    public bool IsOpenToPlanes() => IsCanExlodeBySkill(ExplodeType.FlyPlane) && !IsHaveTopLock();

    public bool IsCanLockByPlane()
    {
        var top = GetTopObj();
        return item.IsCanLockByPlane() && IsTargetValid() && !IsMaxPlan() && !top.CheckKeyIsIceCake() && top.IsCanLockByPlane();
    }
}
