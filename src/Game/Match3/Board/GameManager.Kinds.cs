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
        Register<BoxItem>();
        Register<OwlItem>();
        Register<EggItem>();
        Register<CoinItem>();
        Register<BarrelItem>();
        Register<SheepItem>();
        Register<PumpkinItem>();
        Register<LampItem>();
        Register<BatteryItem>();
        Register<MonsterItem>();
    }

    private static void Register<T>() where T : Item, new() => ItemMgr.Instance.RegisterItemFactory(typeof(T).Name, new ItemFactory<T>());
}
