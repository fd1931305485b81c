/*
 * Runs an obstacle that starts at level 2 and is registered under ItemType.Shell, so look for that
 * type in goals and lookups. LoseLayer shows each step down, and End reports, locks the cell for a
 * moment and removes the piece. Effects exist only below the starting level.
 */
namespace Game;

/// <summary>A sheep that is shorn in two steps before it goes.</summary>
public sealed class SheepItem : ObstacleItem
{
    private const int Woolly = 2;

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        Take(key, itemObj, ItemType.Shell);
        itemObj.SetLevel(Woolly);
        ShowView("SheepItem/SheepItemObj");
        ShowState();
        InitSaveBoardData();
    }

    public override bool IsCanExplodeWithSideExplode() => true;
    public override void RefreshGoal(GoalObj goal, GoalData data) => GameGoalManager.Instance.ShowGoalFlyTo(goal, data);
    public override void ShowTapAnim(bool isMain) => Tap(AudioKey.Common_tap_2, ItemObj.GetLevel());
    public override string GetItemDataStr() => LevelText();

    public override void PlayExplodeFX(ExplodeType explodeType)
    {
        // Level 2 shows nothing, while 1 and 0 show fx_sheep_explode1 and fx_sheep_explode0.
        if (ItemObj.GetLevel() is < Woolly and var level) ShowFX($"{Root}SheepItem/FX/fx_sheep_explode{level}", 1.3f);
    }

    protected override void LoseLayer(int level)
    {
        PlayExplodeFX(ExplodeType.Simple);
        Anim?.ChangeAniByLevel(level);
        AudioPlayManager.PlaySFX2D(level == Woolly ? AudioKey.ShellOpen2 : AudioKey.ShellOpen1, $"{Dice.Range(1, 3)}");
    }

    protected override void End()
    {
        PlayExplodeFX(ExplodeType.Simple);
        Report();
        AudioPlayManager.PlaySFX2D(AudioKey.ShellBreak, $"{Dice.Range(1, 3)}");
        // ExplodeEnd gets a time of 0, so the lock on the cell carries ShrinkTime itself.
        GameManager.Instance.SetLockGridObj(ItemObj.Point, ShrinkTime);
        ItemObj.ExplodeEnd(0, true);
    }
}
