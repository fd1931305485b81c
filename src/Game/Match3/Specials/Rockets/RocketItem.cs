namespace Game;

/// <summary>A rocket, whose halves fly apart and clear a line of the board.</summary>
public abstract class RocketItem : BlastItem
{
    public override void WaitExplode(ExplodeData data)
    {
        CurrPoint = ItemObj.GetPointByLocalVec();
        if (data.StartDelay > 0) GameManager.Instance.Run(OnPlayExplodeAni(data));
        else StartExplode(data);
    }

    protected override void Blast() => RocketExplodeManager.Instance.CreateRocket(CurrPoint, ItemType, ExplodeIndex, ignoreCenter: true, IsHaveWater);

    private Steps OnPlayExplodeAni(ExplodeData data)
    {
        yield return data.StartDelay;
        // The node may belong to another piece by now.
        if (ItemObj.Item == this && ItemObj.ItemState == ItemState.Explode) StartExplode(data);
    }
}
