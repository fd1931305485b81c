namespace Game;

/// <summary>A special piece that makes way for its blast at once.</summary>
public abstract class BlastItem : SpecialItem
{
    public override void WaitExplode(ExplodeData data)
    {
        CurrPoint = ItemObj.GetPointByLocalVec();
        StartExplode(data);
    }

    /// <summary>The piece goes off and leaves the board.</summary>
    protected void StartExplode(ExplodeData data)
    {
        AddGameWinCoin();
        if (data.ExplodeType == ExplodeType.Lightball) ItemObj.CleanAllAnimations();
        Blast();
        DestroyAnimPoolObject();
        ItemObj.ExplodeGrass(Hit);
        ItemObj.ExplodeEnd(0, true);
        if (IsHaveWater) GameManager.Instance.AddGridWaterByPoint(ItemObj.Point, 0, DirType.None);
    }

    /// <summary>Starts what clears the board around <see cref="Item.CurrPoint"/>, but not the piece itself.</summary>
    protected abstract void Blast();
}
