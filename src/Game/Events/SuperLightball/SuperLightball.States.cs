using Gallery;

namespace Game;

/// <summary>What tools/gallery shows of super light balls.</summary>
internal static class SuperLightballStates
{
    public static void Info() => UIManager.OpenUIWindow<LightballSuperInfoWindow>();

    public static void OnTheWay() => Look(wins: 3);

    public static void Active() => Look(wins: 12);

    /// <summary>Slowly, so that it is still in the air.</summary>
    public static void Falling() => UIManager.OpenUIWindow<LightballSuperStartWindow>()!.Get<Animator>()!.Speed = 0.46f;

    public static void Arrived() => UIManager.OpenUIWindow<LightballSuperStartWindow>();

    public static Steps Home()
    {
        (Progress.SelectLevel.Value, ActivitiesSuperLB.TotalWinCount.Value, ActivitiesSuperLB.IsShowLightballSuper.Value) = (120, 7, true);
        // At this level the player is asked once for an opinion.
        yield return 1;
        UIManager.CloseAllUI(isPlayAnim: false);
    }

    private static void Look(int wins)
    {
        ActivitiesSuperLB.TotalWinCount.Value = wins;
        UIManager.OpenUIWindow<LightballSuperWindow>();
    }
}
