/*
 * Decides whether another paper plane may aim at this place, by weighing planeNum against the hits
 * the floor can still use.
 */
namespace Game;

/// <summary>The floor as a target of paper planes.</summary>
public sealed partial class GridObj
{
    public void AddPlaneNum() => planeNum++;
    public void DelPlaneNum() => planeNum--;

    /// <summary>
    /// One plane for each layer of grass: level 1 allows 2, level 0 allows 1.
    /// </summary>
    public int GetMaxPlaneNum() => grassItem is not null ? grassItem.GetLevel() + 1 : WantsWater() ? 1 : 0;

    public bool IsMaxPlan()
    {
        if (grassItem is null)
        {
            if (!WantsWater()) return false;
            if (CheckGrideHaveWater()) return true;
        }
        return planeNum >= GetMaxPlaneNum();
    }

    public bool IsTargetValid()
    {
        // Greater, not equal: with a maximum of 0, a first plane may still aim at a cover here,
        // while a second is refused.
        if (planeNum > GetMaxPlaneNum()) return false;
        if (GetTopObj() is { } top && top.IsNeedExplode()) return true;
        if (goalType is GoalType.Grass or GoalType.GrassY && grassItem is null) return false;
        return !WantsWater() || CheckGrideHaveWater() ? goalType != GoalType.None : true;
    }

    public bool IsCanLockByPlane() => !IsNullGrid() && IsTargetValid() && !IsMaxPlan();

    private static bool WantsWater() => GameGoalManager.Instance.IsHaveGoal(GoalType.Water);
}
