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

    /// <summary>What its blast is to the cells that it hits.</summary>
    protected abstract ExplodeType Hit { get; }

    protected void Init(string key, ItemObj itemObj, ItemType itemType, float aniCreateTime, CreateItemType createItemType)
    {
        (Key, ItemObj, ItemType, AniCreateTime) = (key, itemObj, itemType, aniCreateTime);
        InitView(createItemType);
    }

    public void InitView(CreateItemType createItemType)
    {
        specialItemAnim = PutView(Folder + View).Get<SpecialItemAnim>();
        specialItemAnim?.SetItemObj(ItemObj);
        if (createItemType == CreateItemType.Create) specialItemAnim?.ChangeAnim(ItemAnimState.Create);
        if (createItemType == CreateItemType.CreateTake) specialItemAnim?.ChangeAnim(ItemAnimState.CreateTake);
    }

    /// <summary>Trembles, since it will go off any moment.</summary>
    public void GetReady() => specialItemAnim?.Animator.Trigger("Ready");

    public override bool IsCanExplodeGrass() => true;
    public override void PlayExplodeFX(ExplodeType explodeType) { }

    public override void PlayFallEndAni(FallType crossType, float fallTimes)
    {
        if (Clock.Now - ItemCreateTime >= QuietTime) specialItemAnim?.ChangeAnim(ItemAnimState.FallEnd);
    }
}
