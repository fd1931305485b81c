/*
 * Hides a special piece that the key names, or a random one if the key names none. Init shows the
 * content on the parcel and starts it at level 2, and LoseLayer unwraps it. End doesn't remove the
 * ItemObj as other obstacles do: it reports the parcel and then turns the same ItemObj into the
 * content.
 */
namespace Game;

/// <summary>A parcel that is unwrapped hit by hit. In it is a special piece, which stays in its place.</summary>
public sealed class SkillPackItem : ObstacleItem
{
    private const int Wrapped = 2;

    /// <summary>
    /// A lightball is not among these, so it comes only from a parcel with the key "SPLB".
    /// </summary>
    private static readonly ItemType[] Surprises = [ItemType.Plane, ItemType.Tnt, ItemType.RocketH, ItemType.RocketV];

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        Take(key, itemObj, ItemType.SP);
        itemObj.SetLevel(Wrapped);
        ShowView("SkillPackItem/SkillPackItemObj");
        (Anim as SkillPackAni)?.ShowContent(GetContent() is { } special ? ItemsRow.Get(DataManage.GetKeyByItemType(special, MatchType.None)).ResName : null);
        Anim?.ShowLevel(Wrapped);
        InitSaveBoardData();
    }

    public override bool IsCanExplodeWithSideExplode() => true;
    public override bool IsCanCross() => false;
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX($"{Root}SkillPackItem/FX/fx_skillpack_explode_{ItemObj.GetLevel()}", 1.3f);
    public override string GetItemDataStr() => LevelText();

    protected override void LoseLayer(int level)
    {
        PlayExplodeFX(ExplodeType.Simple);
        Anim?.ChangeAniByLevel(level);
        AudioPlayManager.PlaySFX2D(AudioKey.SkillPack_unwrap);
    }

    protected override void End()
    {
        PlayExplodeFX(ExplodeType.Simple);
        Report();
        AudioPlayManager.PlaySFX2D(AudioKey.SkillPack_open);
        // With the key "SPT" this is a Tnt; with an unlisted key GetContent is null and one of
        // Surprises is drawn.
        ItemObj.ChangeItemByItemType(GetContent() ?? Dice.Pick(Surprises), false, MatchType.None);
        // The ItemObj lives on as the new piece, so it has to be in the normal state again.
        ItemObj.ItemState = ItemState.Normal;
    }

    private ItemType? GetContent() => Key switch
    {
        "SPLB" => ItemType.Lightball,
        "SPT" => ItemType.Tnt,
        "SPP" => ItemType.Plane,
        "SPH" => ItemType.RocketH,
        "SPV" => ItemType.RocketV,
        _ => null
    };
}
