/*
 * Sets up scenes of the boat race for the gallery. Join feeds the race standings with a fixed goal
 * of 15 and three prizes, and each scene that needs them waits for it before it opens its window.
 * Look does both for the list window. Four others and the player make up the five boats.
 */
using Gallery;

namespace Game;

/// <summary>What tools/gallery shows of the boat race.</summary>
internal static class BoatRaceStates
{
    public static Steps Invitation()
    {
        yield return Wait.For(Join(null, [], cups: 0));
        UIManager.OpenUIWindow<BoatRaceStartWindow>();
    }

    public static Steps Running() => Look([9, 7, 4, 2], cups: 6);

    /// <summary>
    /// Just one other boat has reached 15, so the player, with 15 too, is second at worst and
    /// within the three prizes.
    /// </summary>
    public static Steps Won() => Look([15, 11, 9, 2], cups: 15);

    public static Steps Lost()
    {
        // Three others at the goal have taken all three prizes, so 9 cups can't win one any more.
        yield return Wait.For(Look([15, 15, 15, 2], cups: 9));
        yield return 2;
    }

    public static Steps NoConnection()
    {
        yield return Wait.For(Join("1", [9, 7, 4, 2], cups: 6));
        ServicesManager.FindServer = null;
        UIManager.OpenUIWindow<BoatRaceListWindow>();
    }

    public static Steps Chest()
    {
        // Running leaves the list window open, which the lines below rely on to find the chest.
        yield return Wait.For(Running());
        yield return 0.5f;
        var window = UIManager.GetUI<BoatRaceListWindow>()!;
        window.OnClickChest(window.Object.GetInChildren<BoatRaceChest>()!);
    }

    public static void RaceOver() => UIManager.OpenUIWindow<ActivitiesRaceFailWindow>();

    public static Steps InvitationBeforeALevel()
    {
        yield return Wait.For(Join(null, [], cups: 0));
        UIManager.OpenUIWindow<GameStartWindow>();
    }

    public static Steps BeforeALevel()
    {
        yield return Wait.For(Join("1", [9, 7, 4, 2], cups: 6));
        UIManager.OpenUIWindow<GameStartWindow>();
    }

    public static Steps OverBeforeALevel()
    {
        yield return Wait.For(Join("1", [15, 15, 15, 2], cups: 9));
        UIManager.OpenUIWindow<GameStartWindow>();
    }

    /// <summary>
    /// Opens no window, so that the home page itself is seen with a race running.
    /// </summary>
    public static Steps Home() => Join("1", [9, 7, 4, 2], cups: 6);

    private static Steps Look(int[] others, int cups)
    {
        yield return Wait.For(Join("1", others, cups));
        UIManager.OpenUIWindow<BoatRaceListWindow>();
    }

    private static Steps Join(string? race, int[] others, int cups) =>
        RaceScenes.Join(ActivitiesBoatRace.Instance, "boat", "boatRaceID", race, others, cups, goal: 15, ActivitiesBoatRace.Prizes);
}
