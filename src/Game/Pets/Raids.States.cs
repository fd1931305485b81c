/*
 * Stages raids, fights, their results and the log of attacks. Deploy sets up the player's side by
 * writing straight to the stands, and the fights and the log build on it, because PetFight and the
 * outcome of an attack both depend on who is deployed. Methods with steps end by yielding a number
 * that differs with the moment to be shown; the others only open a window.
 */
namespace Game;

/// <summary>What tools/gallery shows of raids and revenge.</summary>
internal static class RaidsStates
{
    private static PetsManager Pets => PetsManager.Instance;

    public static Steps Search()
    {
        Deploy(2);
        HomeScene.Instance!.ChangePage(HomeSceneBottom.PetSearchPage, init: false);
        yield return 3;
    }

    public static Steps Fight()
    {
        OpenFight();
        yield return 5.9f;
    }

    [State(Level = 500)]
    public static Steps FightOfFive()
    {
        // OpenFight deploys again over this. With five kinds, sites 1 to 3 then hold the last
        // three kinds at level 8, and only sites 4 and 5 keep level 4.
        foreach (var (index, kind) in PetsListRow.Rows.Index()) Pets.Deployed[index + 1] = PetObj.Born(kind, 4);
        OpenFight(8);
        yield return 2.35f;
    }

    /// <summary>Sparks fly behind the question.</summary>
    [State(Level = 500)]
    public static Steps SkipInFight()
    {
        // The fight's steps have to end first, because GetUI can find the window only once it has
        // been opened.
        yield return Wait.For(GameEntry.Instance!.Run(FightOfFive()));
        UIManager.GetUI<PetFireWindow>()!.OnClickExitBtn();
    }

    public static Steps Intro()
    {
        OpenFight();
        yield return 0.02f;
    }

    public static void Skip() => UIManager.OpenUIWindow<PetFireExitWindow>()!.InitData("txt_fight_skip", "txt_fight_skip_hint", "txt_fight_skip_yes", "txt_fight_skip_no", static () => { });

    /// <summary>
    /// The window is chosen here and doesn't depend on the fight's IsWon; the levels, 8 against 1,
    /// only supply the figures for it.
    /// </summary>
    public static void Won() => UIManager.OpenUIWindow<PetFireWinWindow>()!.InitData(Fight(8, 1), [], static () => { });
    public static void WonRevenge() => UIManager.OpenUIWindow<PetFireWinWindow>()!.InitData(Fight(3, 2), [new("Good_1200", 2), new("Good_1201", 1)], static () => { });
    public static void Lost() => UIManager.OpenUIWindow<PetFireFailWindow>()!.InitData(Opponent(8), Fight(1, 8), static () => { });
    public static void Loot() => UIManager.OpenUIWindow<PetSearchResultWindow>()!.InitData([new("Good_1200", 2), new("Good_1201", 1), new("Good_1202", 2)]);
    public static void Quiet() => UIManager.OpenUIWindow<PetRevengedListWindow>();

    public static void Log()
    {
        // Pets go out before the attacks are added, since each attack is won or lost by comparing
        // the attacker's power with that of the deployed.
        Deploy(2);
        PetRevengeLog.AddAttacks(6);
        UIManager.OpenUIWindow<PetRevengedListWindow>();
    }

    [State(Level = 500)]
    public static void LogOfFive()
    {
        // CheckIsAutoDeploy can be true only when somebody is stored; Log deploys the others at
        // level 2.
        Pets.Stored[1] = PetObj.Born(PetsListRow.Rows[0], 7);
        PetTries.Revenges.Take();
        Log();
    }

    /// <summary>
    /// Starts with the third kind and fills the sites from 1. Sites beyond the last kind keep
    /// whoever is there.
    /// </summary>
    internal static void Deploy(int level)
    {
        foreach (var (index, kind) in PetsListRow.Rows.Skip(2).Index()) Pets.Deployed[index + 1] = PetObj.Born(kind, level);
    }

    internal static void OpenFight(int level = 3)
    {
        Deploy(level);
        var opponent = PetOpponents.GetPetSearchData();
        UIManager.OpenUIWindow<PetFireWindow>()!.InitData(opponent, new PetFight(Pets.Deployed.Pets, opponent.PlayerPets), []);
    }

    /// <summary>
    /// Changes who is deployed as well as returning a fight.
    /// </summary>
    private static PetFight Fight(int mine, int theirs)
    {
        Deploy(mine);
        return new(Pets.Deployed.Pets, Opponent(theirs).PlayerPets);
    }

    private static PetFireData Opponent(int level) => new(PetOpponents.GetUserInfo(), [.. PetsListRow.Rows.Select(kind => PetObj.Born(kind, level, 60))]);
}
