/*
 * Connects the timed events to the rest of the game. Register walks through All and adds each
 * event's own methods to the shared lists for records, progress, level results, purchases, buttons
 * and pop-ups, which call them later. An event that is left out of All gets none of these calls
 * from here.
 */
namespace Game;

/// <summary>All timed events.</summary>
public static class ActivitiesManager
{
    /// <summary>In the order in which they begin.</summary>
    private static IEnumerable<ITimedEvent> All =>
    [
        ActivitiesGoldCup.Instance,
        ActivitiesTeamBattle.Instance,
        ActivitiesTownPass.Instance,
        ActivitiesEndlessTreasure.Instance,
        ActivitiesTownTreasure.Instance,
        ActivitiesBoatRace.Instance,
        ActivitiesAirshipRace.Instance,
        ActivitiesWeekly.Instance,
        ActivitiesSuperLB.Instance,
        ActivitiesFishingDay.Instance,
        ActivitiesLevelGiftOffer.Instance,
        ActivitiesRemoveAds.Instance,
        ActivitiesChampionAward.Instance,
    ];

    /// <summary>Lets each event take part in what happens to the whole game.</summary>
    public static void Register()
    {
        foreach (var timed in All)
        {
            SavedValues.Declare(timed.GetType());
            Moments.RecordReplaced.Add(timed.Clear);
            Moments.ProgressKnown.Add(timed.Begin);
            LevelResult.Won.Add(timed.Won);
            LevelResult.Lost.Add(_ => timed.Lost());
            PurchaseManager.Bought.Add(timed.Bought);
            // The answer is turned round: an event that can't be skipped keeps the player. The
            // lambda asks anew at each call, as the answer changes while the game runs.
            LevelHomecoming.KeepsPlayer.Add(() => !timed.CheckIsCanSkip());
            if (timed.Button is { } button) EventButtons.All.Add(button);
            if (timed.StartList is { } list) GameStartWindow.RaceLists.Add(list);
            foreach (var (rank, show) in timed.PopUps) HomeScene.PopUps.Add(show, rank);
        }
    }
}
