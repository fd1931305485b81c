/*
 * Runs an obstacle that starts at level 1 and, when it ends, sows GrassY around its cell.
 * LoseLayer only changes sound and look; the grass comes from End alone. GetBroughtGoal names the
 * goal key "GY", which ties the piece to that grass before any of it is on the board.
 */
namespace Game;

/// <summary>A sunflower: the first hit opens it, with the second it goes and leaves yellow grass all around.</summary>
public sealed class SunflowerItem : ObstacleItem
{
    private const string Spread = "Scenes/Game/GridItems/GrassYItem/FX/fx_grassY_spread";
    private const float SproutTime = 0.1f;

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        Take(key, itemObj, ItemType.Sunflower);
        itemObj.SetLevel(1);
        ShowView("SunflowerItem/SunflowerItemObj");
        ShowState();
        InitSaveBoardData();
    }

    public override bool IsCanExplodeWithSideExplode() => true;
    public override bool IsCanCross() => false;
    public override string GetBroughtGoal() => "GY";
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX($"{Root}SunflowerItem/FX/fx_sunflower_explode{ItemObj.Level}", 1.3f);
    public override void ShowTapAnim(bool isMain) => Tap(AudioKey.Common_tap_2, ItemObj.Level);
    public override string GetItemDataStr() => LevelText();

    protected override void LoseLayer(int level)
    {
        PlayExplodeFX(ExplodeType.Simple);
        AudioPlayManager.PlaySFX2D(AudioKey.FlowerOpen, $"{Dice.Range(1, 3)}");
        Anim?.ChangeAniByLevel(level);
    }

    protected override void End()
    {
        AudioPlayManager.PlaySFX2D(AudioKey.FlowerClear);
        // The spread starts from the ItemObj before ShrinkAway sends the piece off, so it still
        // starts from a piece in its place. Keep this order.
        GrassSpread.Start(ItemObj, 1, GridItemType.GrassY, Spread, SproutTime);
        ShrinkAway();
        AudioPlayManager.PlaySFX2D(AudioKey.FlowerBreak, $"{Dice.Range(1, 3)}");
    }
}
