/*
 * Limits how many paper planes may aim at one place: PlaneNum counts them, and IsCanLockByPlane
 * weighs that count against the floor's layers or missing water.
 */
namespace Game;

/// <summary>The floor as a target of paper planes.</summary>
public sealed partial class GridObj
{
    public void AddPlaneNum() => PlaneNum++;
    public void DelPlaneNum() => PlaneNum--;

    public int GetMaxPlaneNum() => GrassItem is not null ? GrassItem.GetLevel() + 1 : WantsWater() ? 1 : 0;

    public bool IsMaxPlan()
    {
        if (GrassItem is null)
        {
            // The maximum is 0 here, so the comparison below would refuse even a first plane.
            if (!WantsWater()) return false;
            if (CheckGridHaveWater()) return true;
        }
        return PlaneNum >= GetMaxPlaneNum();
    }

    public bool IsTargetValid()
    {
        if (PlaneNum > GetMaxPlaneNum()) return false;
        if (GetTopObj() is { } top && top.IsNeedExplode()) return true;
        // Grow sets the goal before its delayed grass exists, so bare floor still sprouting is no
        // target.
        if (GoalType is GoalType.Grass or GoalType.GrassY && GrassItem is null) return false;
        return !WantsWater() || CheckGridHaveWater() ? GoalType != GoalType.None : true;
    }

    public bool IsCanLockByPlane() => !IsNullGrid() && IsTargetValid() && !IsMaxPlan();

    private static bool WantsWater() => GameGoalManager.Instance.IsHaveGoal(GoalType.Water);
}
