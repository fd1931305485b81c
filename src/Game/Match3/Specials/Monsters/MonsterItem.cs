namespace Game;

/// <summary>One of the cells that a monster takes. It is hit like a piece, never leaves, and passes its hits on to the goal.</summary>
public sealed class MonsterItem : Item
{
    private const string Path = "Scenes/Game/Items/MonsterItem/FX/";
    private const int Endless = 1000;
    private const double FeatherInterval = 0.5;
    private const float FXTime = 1;

    /// <summary>What a match takes from the monster, and what anything else does.</summary>
    private const int MatchHit = 1, SpecialHit = 5;

    private double lastTime;

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        (Key, ItemObj, ItemType) = (key, itemObj, ItemType.Monster);
        itemObj.SetLevel(Endless);
        SetImageNull();
    }

    public override void WaitExplode(ExplodeData data)
    {
        ItemObj.ItemState = ItemState.Normal;
        GameGoalManager.Instance.RefreshGoal(new GoalData(ItemObj) { ExplodeType = data.ExplodeType });
        if (GameGoalManager.Instance.IsGoalCompleted())
        {
            PveManager.Instance.PlayDeadAni();
            return;
        }
        AudioPlayManager.PlaySFX2D(data.ExplodeType == ExplodeType.Simple ? AudioKey.Monster_hit_normal : AudioKey.Monster_hit_skill);
        PlayExplodeFX(data.ExplodeType);
        if (data.ExplodeType != ExplodeType.Simple) GameManager.Instance.CameraShaker(2, 6, 0.2f);
        PveManager.Instance.PlayHitAni(data.ExplodeType);
    }

    public override void PlayExplodeFX(ExplodeType explodeType)
    {
        if (Clock.Now - lastTime > FeatherInterval)
        {
            lastTime = Clock.Now;
            ShowFX(Path + "fx_monster1_eagle_feather", FXTime);
        }
        if (explodeType is ExplodeType.RocketV or ExplodeType.RocketH) ShowFX(Path + "fx_explode_boss_rocket", FXTime);
        if (explodeType == ExplodeType.Simple) ShowFX(Path + "fx_explode_boss_match", FXTime);
    }

    public override void RefreshGoal(GoalObj goal, GoalData data) => goal.DecreaseGoal(data.ExplodeType == ExplodeType.Simple ? MatchHit : SpecialHit);

    /// <summary>The monster towers above its cells, on the side where no pieces are.</summary>
    public override Vector2 GetViewPosition() => ItemObj.Object.LocalPosition - new Vector2(0, DataManage.GridVectorSize);

    public override bool IsCanSwap() => false;
    public override bool IsCanExplodeWithSideExplode() => true;
    public override bool IsStaticItem() => true;
    public override bool IsExplodeByDrill() => false;
}
