/*
 * Runs an obstacle that starts at level 3 and shows one bubble fewer with each layer lost.
 * LoseLayer pops a bubble, and End shrinks the duck away with a quack. RefreshGoal has it fly to
 * its goal.
 */
namespace Game;

/// <summary>A duck in its bath: three bubbles to pop, then it comes along.</summary>
public sealed class ToyDuckItem : ObstacleItem
{
    private const int Bubbles = 3;

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        Take(key, itemObj, ItemType.ToyDuck);
        itemObj.SetLevel(Bubbles);
        ShowView("ToyDuckItem/ToyDuckItemObj");
        Anim?.ShowLevel(Bubbles);
        InitSaveBoardData();
    }

    public override bool IsCanExplodeWithSideExplode() => true;
    public override bool IsCanCross() => false;
    public override void RefreshGoal(GoalObj goal, GoalData data) => GameGoalManager.Instance.ShowGoalFlyTo(goal, data);
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX(Root + "ToyDuckItem/FX/fx_toyduck_pop", 1);
    public override string GetItemDataStr() => LevelText();

    protected override void LoseLayer(int level)
    {
        PlayExplodeFX(ExplodeType.Simple);
        Anim?.ChangeAniByLevel(level);
        // The level is the suffix of the sound, so each level passed in needs its own clip, while
        // the effect is the same for all.
        AudioPlayManager.PlaySFX2D(AudioKey.ToyDuck_pop, $"{level}");
    }

    protected override void End()
    {
        ShrinkAway();
        AudioPlayManager.PlaySFX2D(AudioKey.ToyDuck_quack);
    }
}
