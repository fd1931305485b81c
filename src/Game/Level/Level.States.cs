/*
 * Lists levels for the gallery through the State attribute; the empty methods need nothing more,
 * while StartCoins also selects another level and opens its start window.
 */
namespace Game;

/// <summary>What tools/gallery shows of the way into a level.</summary>
internal static class LevelStates
{
    private const int CoinLevel = 80008;

    [State(Level = 12)] public static void Usual() { }
    [State(Level = 45)] public static void Hard() { }
    [State(Level = 49)] public static void VeryHard() { }
    [State(Level = 851)] public static void Stage() { }
    [State(Level = 22)] public static void Fight() { }

    [State(Level = 40)]
    public static void StartCoins()
    {
        // Selected before the window opens, so 80008 is already set by then.
        Progress.SetSelectLevel(CoinLevel);
        UIManager.OpenUIWindow<GameStartWindow>();
    }
}
