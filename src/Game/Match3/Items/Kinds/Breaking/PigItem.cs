/*
 * Runs a piece that goes at the first hit that counts. Init forces the level to 0, and IsHarmedBy
 * turns away simple explosions, so End is the only answer to damage given here.
 */
namespace Game;

/// <summary>A piggy bank, which only blasts can break. It has no layers, whatever the level says.</summary>
public sealed class PigItem : ObstacleItem
{
    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        Take(key, itemObj, ItemType.Pig);
        itemObj.SetLevel(0);
        ShowView("PigItem/PigItemObj");
    }

    public override bool IsCanCross() => false;
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX(Root + "PigItem/FX/fx_pig_explode", 1.1f);
    public override void ShowTapAnim(bool isMain) => Anim?.ShowTapAniByLevel(0);

    protected override bool IsHarmedBy(ExplodeData data) => data.ExplodeType != ExplodeType.Simple;

    protected override void End()
    {
        Report();
        // Simple is only a filler here: PlayExplodeFX ignores its argument, though hits of that
        // type do no harm.
        PlayExplodeFX(ExplodeType.Simple);
        ItemObj.ExplodeEnd(0, true);
        AudioPlayManager.PlaySFX2D(AudioKey.PigBreak, $"{Dice.Range(1, 4)}");
    }
}
