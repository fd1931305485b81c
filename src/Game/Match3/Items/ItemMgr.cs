namespace Game;

/// <summary>
/// Every kind of piece, by the name that the table of pieces has for it. A new kind is its class and template, an <see cref="ItemType"/>, a line here,
/// and its row in that table. To be a goal it needs a <see cref="GoalType"/> with a picture, to stand in levels a line in the content builder's
/// <c>PieceKind</c>, and to be thrown by others one in <see cref="DataManage.GetKeyByItemType"/>.
/// </summary>
public sealed class ItemMgr : Singleton<ItemMgr>
{
    private readonly Dictionary<string, Func<Item>> factories = [];

    public ItemMgr()
    {
        RegisterItemFactory<MatchItem>();
        RegisterItemFactory<LightballItem>();
        RegisterItemFactory<LightballSuperItem>();
        RegisterItemFactory<TntItem>();
        RegisterItemFactory<RocketHItem>();
        RegisterItemFactory<RocketVItem>();
        RegisterItemFactory<PlaneItem>();
        RegisterItemFactory<BoxItem>();
        RegisterItemFactory<OwlItem>();
        RegisterItemFactory<EggItem>();
        RegisterItemFactory<MagicHatItem>();
        RegisterItemFactory<PotItem>();
        RegisterItemFactory<SeedBoxItem>();
        RegisterItemFactory<SunflowerItem>();
        RegisterItemFactory<HoneycombItem>();
        RegisterItemFactory<MouseItem>();
        RegisterItemFactory<JumpOwlItem>();
        RegisterItemFactory<ChargerItem>();
        RegisterItemFactory<ColorLightItem>();
        RegisterItemFactory<DrillItem>();
        RegisterItemFactory<CoinItem>();
        RegisterItemFactory<BarrelItem>();
        RegisterItemFactory<SheepItem>();
        RegisterItemFactory<PumpkinItem>();
        RegisterItemFactory<LampItem>();
        RegisterItemFactory<BatteryItem>();
        RegisterItemFactory<MonsterItem>();
        RegisterItemFactory<BushItem>();
        RegisterItemFactory<SafeItem>();
        RegisterItemFactory<BirdnestItem>();
        RegisterItemFactory<TimeBombItem>();
        RegisterItemFactory<HamsterItem>();
        RegisterItemFactory<PotionItem>();
        foreach (var colour in (MatchType[])[MatchType.Red, MatchType.Yellow, MatchType.Green, MatchType.Blue, MatchType.Pink])
            RegisterItemFactory($"{nameof(PotionItem)}{$"{colour}"[0]}", () => new PotionItem(colour));
        RegisterItemFactory<FridgeItem>();
        RegisterItemFactory<FishCanItem>();
        RegisterItemFactory<WoodItem>();
        RegisterItemFactory<StoneCrushItem>();
        RegisterItemFactory<BombItem>();
        RegisterItemFactory<BulbItem>();
        RegisterItemFactory<StoneItem>();
        RegisterItemFactory<ColorBoxItem>();
        RegisterItemFactory<PigItem>();
        RegisterItemFactory<UFOItem>();
        RegisterItemFactory<CandyCanItem>();
        RegisterItemFactory<GashaponItem>();
        RegisterItemFactory<SkillPackItem>();
        RegisterItemFactory<ToyDuckItem>();
    }

    /// <summary>Whoever has a name first keeps it.</summary>
    public void RegisterItemFactory(string name, Func<Item> factory) => factories.TryAdd(name, factory);

    /// <summary>Null when nobody makes pieces of that name.</summary>
    public Func<Item>? GetItemFactory(string name) => factories.GetValueOrDefault(name);

    /// <summary>A new piece, or null as well. Levels are checked for that before they are built.</summary>
    public Item? CreateItem(string name) => GetItemFactory(name)?.Invoke();

    private void RegisterItemFactory<T>() where T : Item, new() => RegisterItemFactory(typeof(T).Name, static () => new T());
}
