/*
 * Opens the hatchery window with tickets in the warehouse, and with an egg in the nest for the
 * states that go through Begin.
 */
namespace Game;

/// <summary>What tools/gallery shows of the hatchery.</summary>
internal static class HatcheryStates
{
    public static void Empty()
    {
        StoreManager.Instance.AddGood(StoreManager.HatcheryTicket, 15);
        UIManager.OpenUIWindow<HatcheryWindow>();
    }

    public static void Breeding() => Begin(0);
    public static void Hatched() => Begin(100_000);

    private static void Begin(int secondsAgo)
    {
        // Has to come before Hatchery.Begin, which pays with these tickets.
        StoreManager.Instance.AddGood(StoreManager.HatcheryTicket, 15);
        Hatchery.Begin(Hatchery.Pets.Find("Pet_1004", 1)!);
        Hatchery.Egg!.TimeStamp -= secondsAgo;
        UIManager.OpenUIWindow<HatcheryWindow>();
    }
}
