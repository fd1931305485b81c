/*
 * Collects the coin on its first hit: WaitExplode goes straight to End, so no layers are counted.
 */
namespace Game;

/// <summary>A coin, which any hit collects.</summary>
public sealed class CoinItem : ObstacleItem
{
    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        Take(key, itemObj, ItemType.Coin);
        var entry = ItemsRow.Get(key);
        MatchType = entry.MatchType;
        ShowSprites(entry.ResName, entry.ResShadowName);
    }

    public override bool IsCanExplodeWithSideExplode() => true;
    public override bool IsCanCross() => false;
    public override void RefreshGoal(GoalObj goal, GoalData data) => GameGoalManager.Instance.ShowGoalFlyTo(goal, data);
    public override void WaitExplode(ExplodeData data) => End();

    /// <summary>
    /// The sound belongs to the effect here, so whoever calls this gets both, and End plays neither
    /// by itself.
    /// </summary>
    public override void PlayExplodeFX(ExplodeType explodeType)
    {
        ShowFX(Root + "CoinItem/FX/fx_item_explode_Coin", 1);
        AudioPlayManager.PlaySFX2D(AudioKey.UI_coin_collect);
    }

    protected override void End()
    {
        Report();
        ItemObj.ExplodeNormalAni();
        // ShrinkTime keeps the end back until the animation started above has had its time.
        ItemObj.ExplodeEnd(ShrinkTime, true);
    }
}
