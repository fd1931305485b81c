namespace Game;

/// <summary>Hits, and the end of a piece.</summary>
public sealed partial class ItemObj
{
    /// <summary>Takes a hit, unless the piece may not be hit now. Whoever sent it need not ask first.</summary>
    public void TryExplode(ExplodeData data) => throw new NotImplementedException();

    /// <summary>A blast may pick the piece.</summary>
    public bool IsCanExlodeBySkill(ExplodeType explodeType) => throw new NotImplementedException();

    public bool IsCanExplodeWithSideExplode() => itemState == ItemState.Normal && item.IsCanExplodeWithSideExplode();
    public void AddExplodeIndex(int index) => explodeIndexList.Add(index);

    /// <summary>A match removes the piece: whatever stands beside it feels that.</summary>
    public void TrySideExplode(int matchIndex) => throw new NotImplementedException();
    public void TrySideExplodeItem(ItemObj? side, int matchIndex) => throw new NotImplementedException();
    public void ComboExplodeSelf(float delay) => throw new NotImplementedException();
    public void TypeExplodeMainItem(ExplodeData data) => TryExplode(data);
    public void WinTypeExplode(ExplodeData data) => TryExplode(data);
    public void ExplodeGrass(ExplodeType explodeType) => throw new NotImplementedException();
    public bool IsCanExplodeGrass() => throw new NotImplementedException();
    public bool IsCanResistPlaneExplodeGrass() => throw new NotImplementedException();
    public void ExplodeNormalAni() => throw new NotImplementedException();
    public void ExplodeByLightball() => throw new NotImplementedException();

    /// <summary>The piece leaves the board, after a time or at once.</summary>
    public void ExplodeEnd(float delay, bool isRemoveNowPointData) => throw new NotImplementedException();
    public void CleanFakeItem() => throw new NotImplementedException();
}
