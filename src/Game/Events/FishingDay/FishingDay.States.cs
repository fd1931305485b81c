using Gallery;

namespace Game;

/// <summary>What tools/gallery shows of the fishing day.</summary>
internal static class FishingDayStates
{
    private const string Monday = "2027-03-08 09:00";

    [State(Clock = Monday)] public static Steps Start() => Look(wins: 0);
    [State(Clock = Monday)] public static Steps Fishing() => Look(wins: 3);
    [State(Clock = Monday)] public static Steps Reached() => Look(wins: 12);

    private static Steps Look(int wins)
    {
        Progress.SelectLevel.Value = ActivitiesFishingDay.FishingDayPassLevel;
        ActivitiesFishingDay.FishingIsOpened.Value = true;
        // What else opens at such a level comes first.
        for (var popUps = 0; popUps < 5; popUps++)
        {
            yield return 0.5f;
            UIManager.CloseAllUI(isPlayAnim: false);
        }
        if (wins > 0)
        {
            ActivitiesFishingDay.Instance.TakeLife();
            yield return 1;
            RewardManager.Instance!.TapToContinue();
            yield return 2;
        }
        // The ladder of levels is shorter, which the game has noticed meanwhile.
        Progress.SelectLevel.Value = ActivitiesFishingDay.FishingDayPassLevel;
        for (var win = 0; win < wins; win++) ActivitiesFishingDay.Instance.Won(new LevelWin(0, 0));
        WinCounts.Clear();
        UIManager.OpenUIWindow<FishingDayWindow>();
    }
}
