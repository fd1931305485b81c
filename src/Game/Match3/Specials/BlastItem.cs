namespace Game;

/// <summary>A special piece that makes way for its blast at once.</summary>
public abstract class BlastItem : SpecialItem
{
    public override void WaitExplode(ExplodeData data)
    {
        currPoint = itemObj.GetPointByLocalVec();
        StartExplode(data);
    }

    /// <summary>The piece goes off and leaves the board.</summary>
    protected void StartExplode(ExplodeData data)
    {
        AddGameWinCoin();
        if (data.explodeType == ExplodeType.Lightball) itemObj.CleanAllAnimations();
        Blast();
        DestroyAnimPoolObject();
        itemObj.ExplodeGrass(Hit);
        itemObj.ExplodeEnd(0, true);
        if (isHaveWater) GameManager.Instance.AddGridWaterByPoint(itemObj.point, 0, DirType.None);
    }

    /// <summary>Starts what clears the board around <see cref="Item.currPoint"/>, but not the piece itself.</summary>
    protected abstract void Blast();
}
