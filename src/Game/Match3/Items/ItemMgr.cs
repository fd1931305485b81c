namespace Game;

/// <summary>Makes the kinds of pieces by the names that the table of pieces has for them.</summary>
public sealed class ItemMgr : Singleton<ItemMgr>
{
    private readonly Dictionary<string, BaseItemFactory> m_Factories = [];

    /// <summary>A name keeps the factory that it got first.</summary>
    public void RegisterItemFactory(string name, BaseItemFactory factory) => m_Factories.TryAdd(name, factory);

    public BaseItemFactory? GetItemFactory(string name) => m_Factories.GetValueOrDefault(name);

    /// <summary>Null when there is no such kind.</summary>
    public Item? CreateItem(string name) => (Item?)GetItemFactory(name)?.Create();
}
