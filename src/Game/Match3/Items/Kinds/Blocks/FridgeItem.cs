namespace Game;

/// <summary>A cupboard with nine plates. Unlike other large pieces it is hit in each of its cells, so that a blast clears several plates.</summary>
public sealed class FridgeItem() : PlatesItem(ItemType.Fridge, nameof(FridgeItem), hits: 10, units: 9)
{
    /// <summary>The blast that has opened the door takes no plates.</summary>
    private int doorBlast;

    protected override string PlateEffect => "fx_lemonbox_explode_lemon";
    protected override string DoorEffect => "fx_lemonbox_explode_door";
    protected override string BoxEffect => "fx_lemonbox_explode_box";

    public override bool IsHitByEachSide() => true;

    protected override int PlatesAt(int level) => Math.Min(level + 1, 9);

    // Without its number, because the main part takes each blast only once.
    protected override void PassOn(ExplodeData data)
    {
        if (data.ExplodeIndex > 0 && data.ExplodeIndex == (MainItem!.Item as FridgeItem)?.doorBlast) return;
        MainItem!.TryExplode(new ExplodeData(data.ExplodeType, data.ExplodePoint, data.GoalInfoObj, data.StartDelay, data.MatchType) { IsHaveWater = data.IsHaveWater });
    }

    protected override void Hit(ExplodeData data)
    {
        if (IsClosed) doorBlast = data.ExplodeIndex;
        base.Hit(data);
    }
}
