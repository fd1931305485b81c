/*
 * Keeps a piece of two layers that is drawn from plain sprites chosen by level, without an
 * animated view. Init sets level 1 and draws it; a hit that leaves a layer plays its effect in
 * LoseLayer and redraws in LayerLost, and the last one goes to End.
 */
namespace Game;

/// <summary>A battery from a charger: full, then weak, then gone.</summary>
public sealed class BatteryItem : ObstacleItem
{
    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        Take(key, itemObj, ItemType.Battery);
        itemObj.SetLevel(1);
        ShowState();
        InitSaveBoardData();
    }

    public override bool IsCanExplodeWithSideExplode() => true;
    public override bool IsCanCross() => false;
    public override string GetItemDataStr() => LevelText();
    public override int GetGoalCount(GoalType goal) => goal == ItemObj.GoalType ? 1 : 0;
    public override void RefreshGoal(GoalObj goal, GoalData data) => GameGoalManager.Instance.ShowGoalFlyTo(goal, data);
    /// <summary>
    /// Null while planes may not aim at it; otherwise the base decides.
    /// </summary>
    public override int? GetPlaneHits(GoalObj goal) => ItemObj.IsOpenToPlanes() ? base.GetPlaneHits(goal) : null;
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX($"{Root}BatteryItem/FX/fx_batterty_grade_{ItemObj.GetLevel()}", 1.3f);

    protected override void ShowState() => ShowSprites($"Items-Battery_{ItemObj.Level}", "Items-Battery_shadow");

    protected override void LoseLayer(int level)
    {
        PlayExplodeFX(ExplodeType.Simple);
        AudioPlayManager.PlaySFX2D(AudioKey.Barrel_break2);
    }

    /// <summary>
    /// The sprite name holds the level, as in Items-Battery_1, so losing a layer needs a new
    /// picture and not an animation.
    /// </summary>
    protected override void LayerLost(int level) => ShowState();

    protected override void End()
    {
        ShrinkAway();
        AudioPlayManager.PlaySFX2D(AudioKey.Barrel_break1);
    }
}
