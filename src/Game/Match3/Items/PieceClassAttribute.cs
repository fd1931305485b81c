namespace Game;

/// <summary>The class of a board piece.</summary>
public sealed class PieceClassAttribute() : NamesAttribute($"class in {nameof(ItemMgr)}")
{
    public override bool IsThere(string name) => ItemMgr.Instance.GetItemFactory(name) is not null;
}
