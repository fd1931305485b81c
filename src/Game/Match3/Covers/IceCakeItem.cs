namespace Game;

/// <summary>One cell of a curtain. Nothing gets through, but the sign in its middle shakes and tells what opens it.</summary>
public sealed class IceCakeItem : TopItem
{
    public SpriteRenderer Cloth = null!;

    /// <summary>The colour that opens it, as it stands in the names of pictures.</summary>
    public string Colour => $"{(MatchType)(Level + 1)}".ToLowerInvariant();

    public override void InitData(Point point, int level, TopItemObj topObj, int group)
    {
        base.InitData(point, level, topObj, group);
        Cloth.Sprite = Sprites.Find("TopItems-Curtain-" + Colour);
    }

    public override int GetPlaneMaxCount() => 0;
    public override void OnTapItem() => Refuse();

    public override bool IsCanSwap(bool isSwap)
    {
        if (isSwap) Refuse();
        return false;
    }

    public override void TryExplode(ExplodeType explodeType)
    {
        if (explodeType != ExplodeType.IceCake)
        {
            Refuse();
            return;
        }
        ShowFX("IceCakeItem/FX/fx_icecake_block_" + Colour, 1.2f);
        TopObj.CleanTopData();
    }

    private void Refuse() => TopManager.Instance.GetIceCakePoolByGroup(Group)?.PoolPlayAni("shake_l");
}
