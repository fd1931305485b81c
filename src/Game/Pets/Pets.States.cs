/*
 * Brings the pets page and its windows into prepared states, one for each public method. Page
 * states return steps that fill the shared PetsManager and its saved values first and change the
 * page afterwards, while window states mostly just open a window and hand it a pet made on the
 * spot. Pets come in through Give, which takes the same way as a reward, or are written straight
 * to a stand.
 */
namespace Game;

/// <summary>What tools/gallery shows of pets.</summary>
internal static class PetsStates
{
    private static PetsManager Pets => PetsManager.Instance;

    [State(Level = 30)] public static Steps Before() => OpenPage();
    [State(Level = 31)] public static Steps First() => OpenPage();
    public static Steps Page() => OpenPage(Fill);

    public static Steps Club() => OpenPage(static () =>
    {
        Join();
        PetsManager.PetSiteOpenCount.Value = 12;
        // Steps of 5 modulo 8 mix the levels without repeating one among eight neighbours: 0, 1,
        // 2, 3 give levels 1, 6, 3, 8.
        foreach (var (number, kind) in Enumerable.Repeat(PetsListRow.Rows, 3).SelectMany(static kinds => kinds).Index()) Give(kind.ID, 1 + number * 5 % 8);
        // Stands stay open for those who are there.
        foreach (var (number, kind) in PetsListRow.Rows.Index()) Pets.Deployed[number + 1] = PetObj.Born(kind, 8 - number);
    });

    /// <summary>The club has ended with a full nest, the raids are used up, and two that were given find no basket.</summary>
    public static Steps Crowded() => OpenPage(static () =>
    {
        // The membership runs only while the eggs are filled and is ended right after.
        Join();
        PetEggs.Fill();
        Memberships.PetVIPEnd.Value = 0;
        PetTries.UseUp();
        // With the default of four open sites and none taken, levels 1 to 4 get one and 5 and 6
        // stay in PetsWaiting, so WaitingCount is 2.
        foreach (var level in Enumerable.Range(1, 6)) Give("Pet_1003", level);
    });

    /// <summary>As it comes out of the hatchery.</summary>
    public static Steps Given()
    {
        HomeScene.Instance!.ChangePage(HomeSceneBottom.PetsPage, init: false);
        RewardManager.ShowGetSimpleReward(new RewardCellData(RewardType.Pet_1003, 3));
        yield return 1;
    }

    public static void Info() => UIManager.OpenUIWindow<PetInfoWindow>()!.InitData(PetObj.Born(PetsListRow.Get("Pet_1005"), 8), isDeployed: false);
    public static void InfoOut() => UIManager.OpenUIWindow<PetInfoWindow>()!.InitData(PetObj.Born(PetsListRow.Get("Pet_1002"), 2), isDeployed: true);
    public static void Bonus() => UIManager.OpenUIWindow<PetPowerLvAddWindow>();
    [State(Level = 851)] public static void WholeBonus() => UIManager.OpenUIWindow<PetPowerLvAddWindow>();
    public static void ClubOffer() => UIManager.OpenUIWindow<PetVipBuyWindow>();

    public static void ClubRuns()
    {
        Join();
        UIManager.OpenUIWindow<PetVipBuyWindow>();
    }

    public static void ClubOver() => UIManager.OpenUIWindow<PetVipEndWindow>();
    public static void Guide() => UIManager.OpenUIWindow<PetGuideWindow>();
    public static void Chances() => UIManager.OpenUIWindow<PetQualityChanelWindow>();

    public static void ChancesOfMembers()
    {
        Join();
        UIManager.OpenUIWindow<PetQualityChanelWindow>();
    }

    /// <summary>
    /// The end is a time in seconds, so 90000 more keeps the membership running for 25 hours from
    /// now.
    /// </summary>
    private static void Join() => Memberships.PetVIPEnd.Value = TimeServices.Instance.GetTimeStampSeconds() + 90000;

    /// <summary>
    /// The order matters: AutoDeployPets sends out the strongest of the first four, as many as
    /// there are open stands, and that frees stored sites for the next three. Those stay in store,
    /// since nothing deploys again. Raising the count opens sites but doesn't itself place anyone
    /// who waits.
    /// </summary>
    internal static void Fill()
    {
        foreach (var (kind, level) in ((string, int)[])[("Pet_1003", 3), ("Pet_1004", 2), ("Pet_1001", 4), ("Pet_1001", 2)]) Give(kind, level);
        Pets.AutoDeployPets();
        foreach (var (kind, level) in ((string, int)[])[("Pet_1002", 1), ("Pet_1002", 1), ("Pet_1005", 1)]) Give(kind, level);
        PetsManager.PetSiteOpenCount.Value = 6;
    }

    /// <summary>
    /// The level travels as the reward's count. A kind that RewardType doesn't name makes
    /// Enum.Parse throw.
    /// </summary>
    private static void Give(string kind, int level) => Pets.AddNewPetByReward(new RewardCellData(Enum.Parse<RewardType>(kind), level));

    /// <summary>
    /// Being an iterator, it runs prepare only when the steps are first advanced, and before the
    /// page changes, so that the page finds the finished state.
    /// </summary>
    private static Steps OpenPage(Action? prepare = null)
    {
        prepare?.Invoke();
        HomeScene.Instance!.ChangePage(HomeSceneBottom.PetsPage, init: false);
        yield return 1;
    }
}
