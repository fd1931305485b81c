namespace Game;

/// <summary>A paper plane. It hits the cells around it as it takes off, and then flies to where the level needs it most.</summary>
public sealed class PlaneItem : SpecialItem
{
    private const string Flight = Folder + "PlaneItem/PlaneItemObjFly", TakeOff = Folder + "PlaneItem/FX/fx_special_plane";
    private const float FXTime = 1.1f, LockTime = 0.15f, HitDelay = 0.075f;

    private static readonly FindDir[] Sides = [FindDir.Down, FindDir.Up, FindDir.Left, FindDir.Right];

    protected override string View => "PlaneItem/PlaneItemObj";
    protected override ExplodeType Hit => ExplodeType.Plane;

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType) =>
        Init(key, itemObj, ItemType.Plane, 1, createItemType);

    public override void WaitExplode(ExplodeData data)
    {
        if (data.StartDelay > 0) GameManager.Instance.Run(OnPlayExplodeAni(data));
        else StartExplode(data);
    }

    /// <summary>The combo sends planes of its own; this one only takes off.</summary>
    public override void ComboExplode(ComboType comboType, ItemObj selectItem, bool isWater)
    {
        IsHaveWater = isWater;
        StartFly();
    }

    public override void ShowSwapAnim() => AnimPoolObject?.Get<SpecialItemAnim>()?.ChangeAnim(ItemAnimState.Slow);

    /// <summary>Sends a plane into the air.</summary>
    /// <param name="start">Where it is seen first.</param>
    /// <param name="startVec">Where it begins to look for a target.</param>
    public static void ShowPlaneFly(Vector2 start, Vector2 startVec, bool isWater)
    {
        var plane = (PlaneItemFly)SceneObjectPool.GetPoolObject(Flight, GameManager.Instance.PlaneParent);
        plane.Object.LocalPosition = start;
        plane.InitPlane(startVec, PlaneType.Single, PlaneTargetType.Single, isWater);
    }

    private Steps OnPlayExplodeAni(ExplodeData data)
    {
        yield return data.StartDelay;
        // The node may belong to another piece by now.
        if (ItemObj.Item == this && ItemObj.ItemState == ItemState.Explode) StartExplode(data);
    }

    private void StartExplode(ExplodeData data)
    {
        AddGameWinCoin();
        if (data.ExplodeType == ExplodeType.Lightball) ItemObj.CleanAllAnimations();
        ShowPlaneFly(GetViewPosition(), GetViewPosition(), IsHaveWater);
        StartFly();
    }

    /// <summary>The piece leaves the board, and the wind of that hits its neighbours.</summary>
    private void StartFly()
    {
        CurrPoint = ItemObj.GetPointByLocalVec();
        AudioPlayManager.PlaySFX2D(AudioKey.Plane_Take_Off);
        ShowFX(TakeOff, FXTime);
        if (!IsCreateByLightball) GameManager.Instance.Run(SetExplodeList(ItemObj.Object.Position));
        var point = ItemObj.Point;
        GameManager.Instance.SetLockGridObj(point, LockTime);
        ItemObj.ExplodeGrass(ExplodeType.Plane);
        DestroyAnimPoolObject();
        ItemObj.ExplodeEnd(0, true);
        if (IsHaveWater) GameManager.Instance.AddGridWaterByPoint(point, 0, DirType.None);
    }

    private Steps SetExplodeList(Vector2 from)
    {
        yield return HitDelay;
        var redCount = 0;
        foreach (var side in Sides)
        {
            if (GameManager.Instance.GetCellObj(CurrPoint.Step(side)) is not { } cell) continue;
            if (GameTaskManager.IsTaken(cell, ExplodeType.Plane)) redCount++;
            cell.TryExplode(ExplodeType.Plane, ExplodeIndex, 0, IsHaveWater);
        }
        GameTaskManager.Instance.AddTaskBookByVec(from, redCount);
    }
}
