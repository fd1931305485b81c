/*
 * Sets up treasure scenes for the gallery by playing the real ladders forward, with no payment
 * started. Look brings a ladder to a given step and opens its window; Take builds on it and starts
 * the animation of a taken step, then waits so that a chosen moment of it is on screen.
 */
using Gallery;

namespace Game;

/// <summary>What tools/gallery shows of the treasures.</summary>
internal static class TreasuresStates
{
    /// <summary>
    /// Day 5 is the one day that both ladders share: one runs from 5 to 7, the other from 1 to 5.
    /// </summary>
    private const string Friday = "2027-03-12 18:00";

    [State(Clock = Friday, Level = 60)] public static void Endless() => UIManager.OpenUIWindow<EndlessTreasureWindow>();
    [State(Clock = Friday, Level = 60)] public static void EndlessPaid() => Look(ActivitiesEndlessTreasure.Instance, 11);
    [State(Clock = Friday, Level = 60)] public static Steps EndlessTaken() => Take(ActivitiesEndlessTreasure.Instance, 0);
    [State(Clock = Friday, Level = 60)] public static Steps EndlessMoving() => Take(ActivitiesEndlessTreasure.Instance, 0.6f);

    [State(Clock = Friday, Level = 60)] public static void Town() => UIManager.OpenUIWindow<TownTreasureWindow>();
    [State(Clock = Friday, Level = 60)] public static void TownPaid() => Look(ActivitiesTownTreasure.Instance, 17);
    [State(Clock = Friday, Level = 60)] public static Steps TownMoving() => Take(ActivitiesTownTreasure.Instance, 0.6f);

    [State(Clock = Friday, Level = 60)]
    public static Steps TownChest()
    {
        Look(ActivitiesTownTreasure.Instance, 17);
        yield return 0.6f;
        var window = UIManager.GetUI<TownTreasureWindow>()!;
        window.OnClickRewardCell((TownTreasureListCell)window.RewardCell);
    }

    [State(Clock = Friday, Level = 60)]
    public static Steps Home()
    {
        // After a visit IsNew is false, so ShowNew won't open the treasure windows over the home
        // page.
        ActivitiesEndlessTreasure.Instance.Visit();
        ActivitiesTownTreasure.Instance.Visit();
        ActivitiesTownPass.LastTownPassID.Value = ActivitiesTownPass.Instance.GetTownPass().ID;
        foreach (var contest in (Contest[])[ActivitiesGoldCup.Instance, ActivitiesTeamBattle.Instance, ActivitiesBoatRace.Instance, ActivitiesAirshipRace.Instance]) contest.IsInvited = true;
        UIManager.CloseAllUI(isPlayAnim: false);
        yield return 0.5f;
    }

    private static void Look(TreasureLadder ladder, int index)
    {
        ladder.Visit();
        // Needs the visit above, since ClaimFree refuses while the ladder is new. Each round moves
        // Index by one, through a claim or a purchase.
        while (ladder.Index < index)
            if (!ladder.ClaimFree()) ladder.Bought(ProductRow.Get(ladder.GetStep(ladder.Index).BuyID));
        // Bought queued its rewards as gifts, which the home screen would hand over.
        UserService.Instance!.Gifts.Clear();
        ladder.Open();
    }

    private static Steps Take(TreasureLadder ladder, float seconds)
    {
        Look(ladder, 0);
        yield return 0.6f;
        ladder.ClaimFree();
        // ClaimFree moves Index but animates nothing. Thank gets the window to show it, and needs
        // just some product that the ladder sells, here that of step 2.
        ladder.Thank(ProductRow.Get(ladder.GetStep(2).BuyID));
        yield return seconds;
    }
}
