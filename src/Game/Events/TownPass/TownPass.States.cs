/*
 * Puts the town pass into situations worth a look, by writing its saved values and opening its
 * windows. Settle plays the turn of a month, Take marks rewards as taken, and Look sets points and
 * pass before it opens the track. Saved values come first, because the windows read them in
 * OnOpen.
 */
using Gallery;

namespace Game;

/// <summary>What tools/gallery shows of the town pass.</summary>
internal static class TownPassStates
{
    /// <summary>
    /// Gives the ID "2027_3". Settle needs a running month other than its own "2027_2", or nothing
    /// would be paid.
    /// </summary>
    private const string Month = "2027-03-12 18:00";

    [State(Clock = Month)] public static void Begin() => UIManager.OpenUIWindow<TownPassBeginWindow>();
    [State(Clock = Month)] public static void Over() => UIManager.OpenUIWindow<TownPassOverWindow>();

    [State(Clock = Month)]
    public static void OverAndPaid()
    {
        Settle();
        UIManager.OpenUIWindow<TownPassOverWindow>();
    }

    /// <summary>More kinds of things can't come together.</summary>
    [State(Clock = Month)]
    public static void Paid()
    {
        Settle();
        // With the running month already noted, ShowMonth passes over both windows and goes
        // straight to ShowSettled.
        ActivitiesTownPass.LastTownPassID.Value = Pass.ID;
    }

    [State(Clock = Month)] public static void Buy() => UIManager.OpenUIWindow<TownPassBuyWindow>();
    [State(Clock = Month)] public static void InTheShop() => HomeScene.Instance!.ChangePage(0, init: false);
    [State(Clock = Month)] public static void Thanks() => PaySuccessWindow.Thank(ProductRow.Get(Memberships.TownPass));
    [State(Clock = Month)] public static void Info() => UIManager.OpenUIWindow<TownPassInfoWindow>();

    [State(Clock = Month)] public static void First() => Look(seen: 0, points: 0, isPass: false);

    [State(Clock = Month)]
    public static void Free()
    {
        Take(levels: 6, PassClaimType.Free);
        Look(seen: 46, points: 46, isPass: false);
    }

    [State(Clock = Month)]
    public static void Bought()
    {
        Take(levels: 6, PassClaimType.Free);
        Take(levels: 4, PassClaimType.Pass);
        Look(seen: 46, points: 46, isPass: true);
    }

    [State(Clock = Month)] public static void PetAhead() => Look(seen: 85, points: 85, isPass: false);

    /// <summary>In the middle of filling up.</summary>
    [State(Clock = Month)]
    public static Steps Filling()
    {
        // The bar starts at 30 and has 22 points to go, so the wait ends while it runs.
        Look(seen: 30, points: 52, isPass: true);
        yield return 1.9f;
    }

    [State(Clock = Month)]
    public static Steps Chest()
    {
        Look(seen: 12, points: 12, isPass: false);
        yield return 0.6f;
        var window = UIManager.GetUI<TownPassWindow>()!;
        window.OnClickReward(window.List.RowOf(5)!.Get<TownListCell>()!.Free);
    }

    [State(Clock = Month)] public static void PiggyLocked() => Look(seen: 262, points: 262, isPass: false);

    [State(Clock = Month)]
    public static Steps PiggyFilling()
    {
        Look(seen: 262, points: 285, isPass: true);
        yield return 1.9f;
    }

    [State(Clock = Month)] public static void PiggyFull() => Look(seen: 342, points: 342, isPass: true);

    [State(Clock = Month)]
    public static Steps Home()
    {
        ActivitiesTownPass.LastTownPassID.Value = Pass.ID;
        // Equal counts leave HasNews false, as the next mark lies above 50.
        Pass.TotalCount.Value = Pass.ShowCount.Value = 50;
        foreach (var contest in (Contest[])[ActivitiesGoldCup.Instance, ActivitiesBoatRace.Instance, ActivitiesAirshipRace.Instance]) contest.IsInvited = true;
        UIManager.CloseAllUI(isPlayAnim: false);
        yield return 0.5f;
    }

    private static TownPassMonth Pass => ActivitiesTownPass.Instance.GetTownPass();

    /// <summary>The month before, of which nothing was taken.</summary>
    private static void Settle()
    {
        var last = new TownPassMonth("2027_2");
        last.TotalCount.Value = TownPassRow.Levels[^1].TotalCount;
        last.BuyPass();
        // Begin drops the month in use and asks for it again, which finds this older ID and
        // settles it. Points, pass and ID must be written before that.
        ActivitiesTownPass.RunningID.Value = last.ID;
        ActivitiesTownPass.Instance.Begin();
    }

    private static void Take(int levels, PassClaimType type)
    {
        // Goes to the month itself, so neither points nor pass are checked and nothing is paid
        // out. Six levels are rows 0 to 5.
        foreach (var level in TownPassRow.Levels.Take(levels)) Pass.Take(level, type);
    }

    private static void Look(int seen, int points, bool isPass)
    {
        (Pass.ShowCount.Value, Pass.TotalCount.Value) = (seen, points);
        // HasPass follows from this end as long as the month isn't noted as bought; 0 lies before
        // the month's end, so it gives no pass.
        Memberships.TownPassEnd.Value = isPass ? Pass.EndTime : 0;
        UIManager.OpenUIWindow<TownPassWindow>();
    }
}
