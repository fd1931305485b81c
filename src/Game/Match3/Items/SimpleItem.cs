namespace Game;

/// <summary>A piece whose kind has no rules of its own: it falls, can be swapped, and leaves with its first hit.</summary>
public sealed class SimpleItem : Item
{
    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType) => throw new NotImplementedException();
    public override void WaitExplode(ExplodeData data) => throw new NotImplementedException();
    public override void PlayExplodeFX(ExplodeType explodeType) => throw new NotImplementedException();
}
