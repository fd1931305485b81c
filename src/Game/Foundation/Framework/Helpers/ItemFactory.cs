namespace Game;

/// <summary>Makes items of one kind.</summary>
public sealed class ItemFactory<T> : BaseItemFactory where T : new()
{
    public override object Create() => new T();
}
