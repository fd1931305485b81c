namespace Game;

/// <summary>Gives its goal something with every hit and stays. Once the goal has enough, all pieces of the kind end together.</summary>
public abstract class GivingItem : ObstacleItem
{
    /// <summary>There is always more in it, so many planes may fly to it at once.</summary>
    private const int Endless = 10;

    private const float LeaveDelay = 0.1f;

    protected void InitView(string template)
    {
        ItemObj.SetLevel(Endless);
        ShowView(template);
    }

    /// <summary>How it looks and sounds when something comes out.</summary>
    protected abstract void Give();

    public override bool IsStaticItem() => true;
    public override bool IsCanExplodeWithSideExplode() => true;
    public override bool IsCanCross() => false;
    public override bool IsExplodeByDrill() => false;

    /// <summary>No more planes, to all of its kind together, than the goal still needs.</summary>
    public override int? GetPlaneHits(GoalObj goal) => goal.CountAfterFlight > CountPlanes() ? base.GetPlaneHits(goal) : null;

    public override void WaitExplode(ExplodeData data)
    {
        ItemObj.ItemState = ItemState.Normal;
        if (!IsHarmedBy(data) || GameGoalManager.Instance.GetGoalObj(ItemObj.GoalType) is not { CountAfterFlight: > 0 }) return;
        Give();
        Report();
    }

    public override void RefreshGoal(GoalObj goal, GoalData data)
    {
        GameGoalManager.Instance.ShowGoalFlyTo(goal, data);
        if (goal.CountAfterFlight > 0) return;
        foreach (var item in GameManager.Instance.ItemObjs)
            if (item?.Item is GivingItem other && other.ItemType == ItemType) other.End();
    }

    /// <summary>The last that the goal needs is on its way.</summary>
    protected override void End()
    {
        ItemObj.ItemState = ItemState.Explode;
        GameManager.Instance.Run(Leave());
    }

    private Steps Leave()
    {
        yield return LeaveDelay;
        ItemObj.ExplodeNormalAni();
        ItemObj.ExplodeEnd(ShrinkTime, true);
    }

    private int CountPlanes()
    {
        var count = 0;
        foreach (var item in GameManager.Instance.ItemObjs)
            if (item?.Item.ItemType == ItemType) count += item.PlaneNum;
        return count;
    }
}
