namespace Game;

/// <summary>Every kind of piece that has rules of its own. All others fall, can be swapped and leave with their first hit.</summary>
public sealed partial class GameManager
{
    private static void RegisterItem()
    {
        Register<MatchItem>();
        Register<LightballItem>();
        Register<LightballSuperItem>();
        Register<TntItem>();
        Register<RocketHItem>();
        Register<RocketVItem>();
        Register<PlaneItem>();
    }

    private static void Register<T>() where T : Item, new() => ItemMgr.Instance.RegisterItemFactory(typeof(T).Name, new ItemFactory<T>());
}
