/*
 * Supplies the look and sound of a jar; GivingItem decides when it gives and when it ends. Give
 * shakes it and plays a random note, leaving the breaking effect to PlayExplodeFX.
 */
namespace Game;

/// <summary>A jar that gives a candy cane with each hit, and plays a note to it.</summary>
public sealed class CandyCanItem : GivingItem
{
    private static readonly AudioKey[] AudioKeys = [AudioKey.Speaker_Note1, AudioKey.Speaker_Note2, AudioKey.Speaker_Note3, AudioKey.Speaker_Note4];

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        Take(key, itemObj, ItemType.CC);
        InitView("CandyCanItem/CandyCanItemObj");
    }

    /// <summary>
    /// The tap uses 0, as the level is a fixed supply for planes and not a stage to show.
    /// </summary>
    public override void ShowTapAnim(bool isMain) => Tap(AudioKey.Common_tap_2, 0);

    public override void PlayExplodeFX(ExplodeType explodeType)
    {
        AudioPlayManager.PlaySFX2D(AudioKey.PigBreak, $"{Dice.Range(1, 4)}");
        ShowFX(Root + "CandyCanItem/FX/fx_candycan_explode", 1);
    }

    protected override void Give()
    {
        Anim?.Shake();
        AudioPlayManager.PlaySFX2D(Dice.Pick(AudioKeys));
    }
}
