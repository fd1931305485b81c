namespace Game;

/// <summary>A rocket, whose halves fly apart and clear a line of the board.</summary>
public abstract class RocketItem : BlastItem
{
    public override void WaitExplode(ExplodeData data)
    {
        currPoint = itemObj.GetPointByLocalVec();
        if (data.startDelay > 0) GameManager.Instance.Run(OnPlayExplodeAni(data));
        else StartExplode(data);
    }

    protected override void Blast() => RocketExplodeManager.Instance.CreateRocket(currPoint, itemType, explodeIndex, ignoreCenter: true, isHaveWater);

    private Steps OnPlayExplodeAni(ExplodeData data)
    {
        yield return data.startDelay;
        // The node may belong to another piece by now.
        if (itemObj.item == this && itemObj.itemState == ItemState.Explode) StartExplode(data);
    }
}
