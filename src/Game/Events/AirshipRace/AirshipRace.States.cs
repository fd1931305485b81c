/*
 * Sets up scenes of the airship race for the gallery. Each one first waits for Join, which feeds
 * the race made-up standings through RaceScenes, and then opens the window to be shown. Look does
 * both for the list window. The number of others must fit the stage, as GetShips counts the player
 * too: four others at stage 1, three at stage 2, two at stage 3.
 */
using Gallery;

namespace Game;

/// <summary>What tools/gallery shows of the airship race.</summary>
internal static class AirshipRaceStates
{
    public static Steps Invitation()
    {
        // Null instead of a race id, with no others and no cups, stands for a player who hasn't
        // joined yet.
        yield return Wait.For(Join(null, stage: 2, [], cups: 0));
        UIManager.OpenUIWindow<AirshipRaceStartWindow>();
    }

    public static Steps Running() => Look(stage: 1, [5, 4, 2, 1], cups: 3);

    public static Steps SecondStage() => Look(stage: 2, [7, 3, 2], cups: 5);

    public static Steps LastStage() => Look(stage: 3, [9, 2], cups: 10);

    public static Steps Won() => Look(stage: 1, [5, 4, 2, 1], cups: 7);

    /// <summary>
    /// Another ship has reached the goal of 7 while the player has 5.
    /// </summary>
    public static Steps Lost()
    {
        yield return Wait.For(Look(stage: 1, [7, 4, 2, 1], cups: 5));
        yield return 2;
    }

    public static Steps NoConnection()
    {
        yield return Wait.For(Join("1", stage: 1, [5, 4, 2, 1], cups: 3));
        // The server goes only after the race is joined, so the window opens on known standings
        // without a connection.
        ServicesManager.FindServer = null;
        UIManager.OpenUIWindow<AirshipRaceListWindow>();
    }

    public static Steps Chest()
    {
        yield return Wait.For(Look(stage: 3, [9, 2], cups: 10));
        yield return 0.5f;
        // Look has already opened the window, so it is fetched here, not opened again.
        var window = UIManager.GetUI<AirshipRaceListWindow>()!;
        window.OnClickChest(window.Object.GetInChildren<AirshipRaceChest>()!);
    }

    public static Steps Rules()
    {
        yield return Wait.For(Join("1", stage: 2, [7, 3, 2], cups: 5));
        UIManager.OpenUIWindow<AirshipRaceInfoWindow>();
    }

    // The boat race takes this place from Monday to Thursday.
    [State(Clock = "2027-03-06 18:00")]
    public static Steps BeforeALevel()
    {
        yield return Wait.For(Join("1", stage: 2, [7, 3, 2], cups: 5));
        UIManager.OpenUIWindow<GameStartWindow>();
    }

    [State(Clock = "2027-03-06 18:00")]
    public static Steps InvitationBeforeALevel()
    {
        yield return Wait.For(Join(null, stage: 1, [], cups: 0));
        UIManager.OpenUIWindow<GameStartWindow>();
    }

    private static Steps Look(int stage, int[] others, int cups)
    {
        yield return Wait.For(Join("1", stage, others, cups));
        UIManager.OpenUIWindow<AirshipRaceListWindow>();
    }

    private static Steps Join(string? race, int stage, int[] others, int cups)
    {
        // Gives 7, 9 and 11 wins for the stages 1 to 3. At stage 1, 7 cups therefore count as won
        // and 3 don't.
        var goal = 5 + 2 * stage;
        return RaceScenes.Join(ActivitiesAirshipRace.Instance, "airship", "airshipRaceID", race, others, cups, goal, prizes: 1, $$"""
            "winTimes":{{goal}},"level":{{stage}},"isWin":{{(cups >= goal ? "true" : "false")}},
            """);
    }
}
