namespace Game;

/// <summary>A tin of five fishes. Its lid withstands matches; once a blast has opened it, everything helps.</summary>
public sealed class FishCanItem() : PlatesItem(ItemType.FishCan, nameof(FishCanItem), hits: 7, units: 6)
{
    protected override string PlateEffect => "fx_fishcan_plateexplode01";
    protected override string DoorEffect => "fx_fishcan_doorexplode";
    protected override string BoxEffect => "fx_fishcan_explode";

    protected override int PlatesAt(int level) => Math.Min(level, 5);

    protected override void Hit(ExplodeData data)
    {
        if (IsClosed && data.ExplodeType == ExplodeType.Simple)
        {
            ItemObj.ItemState = ItemState.Normal;
            Tap(AudioKey.Common_tap_2, ItemObj.Level);
            return;
        }
        var wasClosed = IsClosed;
        base.Hit(data);
        if (!wasClosed || ItemObj.Level < 0) return;
        // Whatever else comes in the same moment finds the lid still in the air.
        ItemObj.ItemState = ItemState.Explode;
        GameManager.Instance.Run(Open());
    }

    private Steps Open()
    {
        yield return Wait.EndOfFrame;
        if (ItemObj.Item == this && ItemObj.Level >= 0) ItemObj.ItemState = ItemState.Normal;
    }
}
