/*
 * Brings a piece home once it reaches an end cell with no lock on top of it. CheckArriveEnd does
 * this, and derived classes add the sound through PlayHome. Hits lead to End, which here removes
 * nothing.
 */
namespace Game;

/// <summary>A little animal that nothing harms. It wants to the lowest cell of a column, and goes home from there.</summary>
public abstract class HomeboundItem(ItemType type, string look) : ObstacleItem
{
    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        Take(key, itemObj, type);
        ShowView(look);
        foreach (var grid in GameManager.Instance.GridObjs) grid!.ShowWayHome();
    }

    public override void CheckArriveEnd(bool isTop)
    {
        var grid = ItemObj.GetGridObj();
        // The state test keeps a piece that is already leaving from being counted twice.
        if (!grid.IsBirdEndPoint || ItemObj.IsHaveTopLock() || ItemObj.ItemState == ItemState.Explode) return;
        ItemObj.ItemState = ItemState.Explode;
        // The cell numbers its arrivals: with FallIndex at 2, this one gets GoalIndex 3.
        GameGoalManager.Instance.RefreshGoal(new GoalData(ItemObj) { GoalIndex = ++grid.FallIndex });
        PlayHome();
        ItemObj.SetImageIsHide(true);
        ItemObj.ExplodeEnd(ShrinkTime, true);
    }

    protected abstract void PlayHome();

    /// <summary>A hit only startles it.</summary>
    protected override void End()
    {
        ItemObj.ExplodeGrass(ExplodeType.Simple);
        // Without this a startled piece could be left in the Explode state, and CheckArriveEnd
        // would then turn it away.
        ItemObj.ItemState = ItemState.Normal;
        Anim?.PlayAniByName("Shake");
        AudioPlayManager.PlaySFX2D(AudioKey.Common_tap_1);
    }

    public override bool IsCanExplodeGrass() => true;
    public override bool IsCanCross() => false;
    public override bool IsCanDig() => false;
    public override bool IsCanLockByPlane() => ItemObj.IsHaveTopLock();
    public override void PlayExplodeFX(ExplodeType explodeType) { }
    public override void RefreshGoal(GoalObj goal, GoalData data) => GameGoalManager.Instance.ShowGoalFlyTo(goal, data);
    public override void ShowTapAnim(bool isMain) => Tap(AudioKey.Common_tap_1, 0);
}
