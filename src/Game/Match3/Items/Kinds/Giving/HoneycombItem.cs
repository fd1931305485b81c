namespace Game;

/// <summary>A beehive that never breaks. Each hit lets out a pot of honey, as long as the goal wants any.</summary>
public sealed class HoneycombItem : ObstacleItem
{
    /// <summary>Planes that may come at a time, less one.</summary>
    private const int Room = 10;

    private const int Closed = 0, Open = 1;

    private bool isClose;

    private static int Wanted => GameGoalManager.Instance.GetGoalObj(GoalType.Toas) is { } goal ? goal.CurrCount - goal.FlyCount : 0;

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        Take(key, itemObj, ItemType.Toas);
        itemObj.SetLevel(Room);
        ShowView("HoneycombItem/HoneycombItemObj");
        Anim?.ShowLevel(Open);
    }

    public override void WaitExplode(ExplodeData data) => End();

    public override bool IsCanExplodeWithSideExplode() => true;
    public override bool IsStaticItem() => true;
    public override bool IsExplodeEnd() => false;
    public override bool IsCanCoverGrass() => false;
    public override bool IsCanCross() => false;
    public override bool IsExplodeByDrill() => false;
    public override int? GetPlaneHits(GoalObj goal) => Wanted > ItemObj.PlaneNum ? base.GetPlaneHits(goal) : null;
    public override void RefreshGoal(GoalObj goal, GoalData data) => GameGoalManager.Instance.ShowGoalFlyTo(goal, data);
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX(Root + "HoneycombItem/FX/fx_honeycomb_drops", 1.3f);
    public override void ShowTapAnim(bool isMain) => Tap(AudioKey.Common_tap_2, isClose ? Closed : Open);

    public override void NextMove()
    {
        if (isClose || Wanted > 0) return;
        isClose = true;
        Anim?.PlayAniByName("Demotion");
        Anim?.ShowPicture(Closed);
        AudioPlayManager.PlaySFX2D(AudioKey.Toas_close);
    }

    protected override void End()
    {
        ItemObj.ItemState = ItemState.Normal;
        if (Wanted <= 0)
        {
            Tap(AudioKey.Common_tap_2, Closed);
            return;
        }
        Report();
        PlayExplodeFX(ExplodeType.Simple);
        Anim?.PlayAniByName("Demotion");
        AudioPlayManager.PlaySFX2D(AudioKey.Toas_exit);
    }
}
