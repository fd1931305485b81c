using System.Reflection;
using System.Runtime.CompilerServices;
using Engine;
using Game;

namespace Desktop;

/// <summary>
/// Has templates read, code compiled and pictures unpacked beside the game, before they are needed. Otherwise the first fall of a board and each window
/// that opens for the first time would falter for a moment.
/// </summary>
internal static class WarmUp
{
    /// <summary>What nearly every player sees in the first minute, in that order.</summary>
    private static readonly string[] Atlases =
    [
        "TownGround", "TownRuins", "TownClutter", "TownNature", "TownBuildings", "TownPeople", "TownAnimals", "TownCrops", "TownShops", "TownPortraits",
        "FarmGoods", "Home", "UIMainAtlas", "Heads", "Interface", "Windows", "Rewards", "Shop", "GameItemsSpriteAtlas", "FXItemsExplodeAtlas", "PetYard", "Pets", "TownScenery",
    ];

    public static void Start()
    {
        Sprites.Prepare(Atlases);
        new Thread(Prepare) { IsBackground = true, Priority = ThreadPriority.BelowNormal, Name = "warm-up" }.Start();
    }

    private static void Prepare()
    {
        // A new player comes to the level first, all others to the town.
        foreach (var scene in (string[])["Home", "Game"]) Templates.Prepare($"Scenes/{scene}/{scene}");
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
