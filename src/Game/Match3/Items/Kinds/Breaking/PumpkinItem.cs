/*
 * Runs an obstacle with one layer above its last, starting at level 1 whatever level the ItemObj
 * came with. LoseLayer and End share PlayHit for sound and effect; End then reports to the goal
 * and removes the piece. GetItemDataStr gives the level as text.
 */
namespace Game;

/// <summary>A pumpkin: the first hit cracks it, the second breaks it.</summary>
public sealed class PumpkinItem : ObstacleItem
{
    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        Take(key, itemObj, ItemType.Pumpkin);
        itemObj.SetLevel(1);
        ShowView("PumpkinItem/PumpkinItemObj");
        ShowState();
        InitSaveBoardData();
    }

    public override bool IsCanExplodeWithSideExplode() => true;
    public override bool IsCanCross() => false;
    /// <summary>
    /// Null means that planes get no hits to plan here; while the piece is open to them the base
    /// class decides.
    /// </summary>
    public override int? GetPlaneHits(GoalObj goal) => ItemObj.IsOpenToPlanes() ? base.GetPlaneHits(goal) : null;
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX($"{Root}PumpkinItem/FX/fx_pumpkin_explode{ItemObj.GetLevel()}", 1.3f);
    public override void ShowTapAnim(bool isMain) => Tap(AudioKey.Common_tap_2, ItemObj.GetLevel());
    public override string GetItemDataStr() => LevelText();

    protected override void LoseLayer(int level)
    {
        PlayHit(level);
        Anim?.ChangeAniByLevel(level);
    }

    protected override void End()
    {
        PlayHit(0);
        Report();
        ItemObj.ExplodeEnd(0, true);
    }

    private void PlayHit(int level)
    {
        // The parameter picks only the sound, as in "0_2" for the end; the effect takes its number
        // from the level of the ItemObj.
        AudioPlayManager.PlaySFX2D(AudioKey.Pump_level, $"{level}_{Dice.Range(1, 3)}");
        PlayExplodeFX(ExplodeType.Simple);
    }
}
