/*
 * Puts the champion's dive into fixed situations by overwriting its saved counts, claiming marks
 * and opening its windows. The scenes in the sea go through Look, which sets the counts first
 * because the award window reads them as it opens. Scenes that return Steps also pause between
 * their actions.
 */
using Gallery;

namespace Game;

/// <summary>What tools/gallery shows of the champion's dive.</summary>
internal static class ChampionStates
{
    public static void Begin() => UIManager.OpenUIWindow<ChampionBeginWindow>();
    public static void Over() => UIManager.OpenUIWindow<ChampionOverWindow>();
    public static void Info() => UIManager.OpenUIWindow<ChampionInfoWindow>();
    public static void First() => Look(seen: 0, wins: 0, taken: 0);
    public static void Middle() => Look(seen: 110, wins: 110, taken: 12);
    public static void Bottom() => Look(seen: 235, wins: 235, taken: 23);

    /// <summary>On the way down.</summary>
    public static Steps Diving()
    {
        // With 2 wins seen and 15 won, the window opens at 2 and fills up to 15; equal counts, as
        // in Middle, leave nothing to fill.
        Look(seen: 2, wins: 15, taken: 0);
        yield return 0.8f;
    }

    public static Steps Chest()
    {
        Look(seen: 10, wins: 10, taken: 1);
        yield return 0.6f;
        var window = UIManager.GetUI<ChampionAwardWindow>()!;
        window.OnClickRewardCell(window.List.RowOf(2)!.Get<ChampionListCell>()!);
    }

    [State(Level = 851)] public static void Home() => ActivitiesChampionAward.ChampionCount.Value = 15;

    private static void Look(int seen, int wins, int taken)
    {
        (ActivitiesChampionAward.ChampionShowCount.Value, ActivitiesChampionAward.ChampionCount.Value) = (seen, wins);
        foreach (var mark in ChampionAwardRow.Rows.Take(taken)) ActivitiesChampionAward.Instance.Claim(mark);
        UIManager.OpenUIWindow<ChampionAwardWindow>();
    }
}
