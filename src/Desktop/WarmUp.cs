using System.Reflection;
using System.Runtime.CompilerServices;
using Engine;
using Game;
using SkiaSharp;

namespace Desktop;

/// <summary>
/// Has templates read, code compiled and pictures unpacked beside the game, before they are needed. Otherwise the first fall of a board and each window
/// that opens for the first time would falter for a moment.
/// </summary>
internal static class WarmUp
{
    /// <summary>What nearly every player sees in the first minute, in that order.</summary>
    private static readonly string[] Town =
    [
        "TownGround", "TownRuins", "TownClutter", "TownNature", "TownBuildings", "TownPeople", "TownAnimals", "TownCrops", "TownShops", "TownPortraits",
        "FarmGoods", "Home", "UIMainAtlas", "Heads", "Interface", "Contests", "GoldCup", "TownPass", "Treasures", "BoatRace", "AirshipRace", "Offers",
        "Loading", "Windows", "Rewards", "Shop", "PetYard", "Pets", "TownScenery",
    ];

    private static readonly string[] Level = ["LevelBackground", "Meadow", "GameCellSpriteAtlas", "Poppy", "GameItemsSpriteAtlas", "FXItemsExplodeAtlas"];

    /// <summary>Loads the drawing library and the game's classes while the window opens, which takes as long.</summary>
    public static void Begin() => Run(static () =>
    {
        using (new SKPaint()) _ = typeof(GameStart).Assembly.GetTypes();
    });

    public static void Start()
    {
        // A new player comes to the level first, all others to the town.
        var isNew = !StartScene.EnterGame.Value;
        Sprites.Prepare(isNew ? [.. Level, .. Town] : [.. Town, .. Level]);
        Run(() => Prepare(isNew ? ["Game", "Home"] : ["Home", "Game"]));
    }

    private static void Run(Action work) => new Thread(() => work()) { IsBackground = true, Priority = ThreadPriority.BelowNormal, Name = "warm-up" }.Start();

    private static void Prepare(string[] scenes)
    {
        foreach (var scene in scenes) Templates.Prepare($"Scenes/{scene}/{scene}");
        CompileAll();
    }

    /// <summary>Gives the number of methods.</summary>
    internal static int CompileAll()
    {
        var count = 0;
        foreach (var assembly in (Assembly[])[typeof(GameStart).Assembly, typeof(Stage).Assembly])
            foreach (var type in assembly.GetTypes())
                if (!type.ContainsGenericParameters) count += Compile(type);
        return count;
    }

    private static int Compile(Type type)
    {
        const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;
        var methods = type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own & ~BindingFlags.Static)).Where(HasCode).ToArray();
        foreach (var method in methods) RuntimeHelpers.PrepareMethod(method.MethodHandle);
        return methods.Length;
    }

    /// <summary>Delegates and what lies in other libraries have none of their own.</summary>
    private static bool HasCode(MethodBase method) =>
        method is { IsAbstract: false, ContainsGenericParameters: false, MethodImplementationFlags: MethodImplAttributes.IL or MethodImplAttributes.AggressiveInlining or MethodImplAttributes.AggressiveOptimization }
        && !method.Attributes.HasFlag(MethodAttributes.PinvokeImpl);
}
