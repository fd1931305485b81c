namespace Game;

/// <summary>A piece that clears a part of the board when it is tapped or hit.</summary>
public abstract class SpecialItem : Item
{
    protected const string Folder = "Scenes/Game/Items/SpecialItems/";

    /// <summary>After it was made a special piece lands without a bounce of its own.</summary>
    private const double QuietTime = 0.5;

    private SpecialItemAnim? specialItemAnim;

    /// <summary>The template of its look, below the folder of the special pieces.</summary>
    protected abstract string View { get; }

    protected abstract ExplodeType Hit { get; }

    protected void Init(string key, ItemObj itemObj, ItemType itemType, float aniCreatTime, CreateItemType createItemType)
    {
        (this.key, this.itemObj, this.itemType, this.aniCreatTime) = (key, itemObj, itemType, aniCreatTime);
        InitView(createItemType);
    }

    public void InitView(CreateItemType createItemType)
    {
        SetImageNull();
        animPoolObject = SceneObjectPool.GetPoolObject(Folder + View, itemObj.itemChildObjParent);
        animPoolObject.Object.LocalPosition = Vector2.Zero;
        animPoolObject.Object.LocalScale = Vector2.One;
        GetSortingGroup();
        specialItemAnim = animPoolObject.Get<SpecialItemAnim>();
        specialItemAnim?.SetItemObj(itemObj);
        if (createItemType == CreateItemType.Create) specialItemAnim?.ChangeAnim(ItemAnimState.Create);
        if (createItemType == CreateItemType.CreateTake) specialItemAnim?.ChangeAnim(ItemAnimState.CreateTake);
    }

    public override void WaitExplode(ExplodeData data)
    {
        currPoint = itemObj.GetPointByLocalVec();
        StartExplode(data);
    }

    public override void PlayExplodeFX(ExplodeType explodeType) { }

    public override void PlayFallEndAni(FallType crossType, float fallTimes)
    {
        if (Clock.Now - itemCreateTime >= QuietTime) specialItemAnim?.ChangeAnim(ItemAnimState.FallEnd);
    }

    /// <summary>The piece goes off and leaves the board.</summary>
    protected void StartExplode(ExplodeData data)
    {
        AddGameWinCoin();
        if (data.explodeType == ExplodeType.Lightball) itemObj.CleanAllAnimations();
        Blast();
        DestroyAnimPoolObject();
        itemObj.ExplodeGrass(Hit);
        itemObj.ExplodeEnd(0, true);
        if (isHaveWater) GameManager.Instance.AddGridWaterByPoint(itemObj.point, 0, DirType.None);
    }

    /// <summary>Starts what clears the board around <see cref="Item.currPoint"/>, but not the piece itself.</summary>
    protected abstract void Blast();

    /// <summary>Hits a cell, if it is one, but not the piece's own.</summary>
    protected void HitCell(int row, int col)
    {
        var point = new Point(row, col);
        if (point != currPoint) GameManager.Instance.GetCellObj(point)?.TryExplode(Hit, explodeIndex, 0, isHaveWater, DataManage.GetDirByPoint(currPoint, point));
    }
}
