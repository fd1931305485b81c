/*
 * Builds a catalogue of moments in which timed events pay something out. Each entry holds a
 * preparation, the scene to start in, what the robot does there, and a reading of the goods and
 * marks that the payment changes. The helpers below bring player, contest or pass to the point
 * just before the payment, so that the robot's part holds little more than the payment itself.
 * Values that depend on the running game are looked up inside the lambdas, because the dictionary
 * is filled before any game runs.
 */
namespace Game.Tests;

/// <summary>What timed events pay, and the fateful moments in which they do.</summary>
internal static class FatefulEvents
{
    /// <summary>High enough for nearly all of them.</summary>
    private const int Level = 60;

    /// <summary>
    /// Coins and a special item together, both of which Goods counts, so a payment that arrives
    /// only in part can be told from a whole one.
    /// </summary>
    private const string Prize = "Coin#500|Tnt#2";

    public static readonly Dictionary<string, FatefulMoment> All = new()
    {
        ["chest of a race"] = new(static server => HoldContest(server, "boat"), ApplicationManager.HomeScene, static robot =>
        {
            robot.Run(1);
            UIManager.OpenUIWindow<BoatRaceListWindow>();
            robot.Run(4);
        }, Goods),
        ["prize of the airships"] = Claim("airship", static () => ActivitiesAirshipRace.Instance),
        ["prize of the gold cup"] = Claim("goldencup", static () => ActivitiesGoldCup.Instance),
        ["prize of the team battle"] = Claim("teambattle", static () => ActivitiesTeamBattle.Instance),
        ["prize of the week"] = Claim("weekly", static () => ActivitiesWeekly.Instance),
        ["reward of the town pass"] = new(static _ => ReachPassLevel(5), ApplicationManager.HomeScene, static robot =>
        {
            // Asks for each level of the pass, also those beyond the one reached. The reading
            // joins the goods with CheckCanClaim, to show whether payment and claim mark agree.
            foreach (var level in TownPassRow.Levels) ActivitiesTownPass.Instance.Claim(level, PassClaimType.Free);
            robot.Run(1);
        }, static () => (Goods(), ActivitiesTownPass.Instance.CheckCanClaim())),
        ["town pass"] = new(static _ => ReachPassLevel(5), ApplicationManager.HomeScene, static robot => Buy(robot, Memberships.TownPass),
            static () => (Memberships.IsTownPassVip(), PurchaseManager.TotalPayCount.Value, Goods())),
        ["piggy bank"] = new(static _ =>
        {
            ReachPassLevel(TownPassRow.Levels.Count - 1);
            // Fills the bank in steps of Piggy.Count until its coins reach the capacity. The end
            // of the pass is then set to the end of the month, which stands in for a purchase.
            var month = ActivitiesTownPass.Instance.GetTownPass();
            while (month.GetCoinCount(month.TotalCount.Value) < TownPassMonth.Capacity) month.TotalCount.Value += TownPassRow.Piggy.Count;
            Memberships.TownPassEnd.Value = month.EndTime;
        }, ApplicationManager.HomeScene, static robot =>
        {
            ActivitiesTownPass.Instance.ClaimCoins();
            robot.Run(1);
        }, Goods),
        ["last month's town pass"] = new(static _ =>
        {
            // An old month gets its progress first, then the record names it as the pass last
            // seen. The robot only waits, since the start itself has to notice the change of month
            // and pay what was left.
            Shortcut.ToLevel(Level);
            new TownPassMonth("2020_3").TotalCount.Value = TownPassRow.Levels[5].TotalCount;
            RecordManager.SaveRecord(ITimedEvent.Record, "TownPassID", "2020_3");
        }, ApplicationManager.StartScene, static robot => robot.Run(3), Goods),
        ["last chest of the champion"] = new(static _ =>
        {
            DiveToTheEnd();
            // Takes all marks but the last during the preparation, so that just one payment falls
            // into the moment.
            foreach (var mark in ChampionAwardRow.Rows.SkipLast(1)) ActivitiesChampionAward.Instance.Claim(mark);
        }, ApplicationManager.HomeScene, static robot =>
        {
            ActivitiesChampionAward.Instance.Claim(ChampionAwardRow.Rows[^1]);
            robot.Run(1);
        }, static () => (Goods(), ActivitiesChampionAward.ChampionCount.Value)),
        ["new levels for the champion"] = new(static _ =>
        {
            DiveToTheEnd();
            // The record now knows one level fewer than the game has, as before new levels
            // arrived. The start has to deal with this by itself.
            RecordManager.SaveRecord("UserData", "MaxLevel", Progress.MaxLevel - 1);
        }, ApplicationManager.StartScene, static robot => robot.Run(3), static () => (Goods(), ActivitiesChampionAward.ChampionCount.Value)),
        ["free treasure"] = new(static _ => VisitTreasure(), ApplicationManager.HomeScene, static robot =>
        {
            Treasure.ClaimFree();
            robot.Run(1);
        }, static () => (Treasure.Index, Goods())),
        ["paid treasure"] = new(static _ =>
        {
            VisitTreasure();
            // Takes free steps until ClaimFree refuses, so the ladder stands at a step that must
            // be bought.
            while (Treasure.ClaimFree()) { }
        }, ApplicationManager.HomeScene, static robot => Buy(robot, Treasure.GetStep(Treasure.Index).BuyID), static () => (Treasure.Index, Goods())),
        ["pack of a level"] = new(static _ => Shortcut.ToLevel(Level), ApplicationManager.HomeScene, static robot => Buy(robot, ActivitiesLevelGiftOffer.Instance.GetClaimList()[0].BuyID),
            static () => (ActivitiesLevelGiftOffer.Instance.GetClaimList().Count, Goods())),
    };

    /// <summary>One of the two is open each day.</summary>
    private static TreasureLadder Treasure => ActivitiesEndlessTreasure.Instance.IsOpen ? ActivitiesEndlessTreasure.Instance : ActivitiesTownTreasure.Instance;

    /// <summary>
    /// Gives a tuple, which compares by value, so two readings can be held against each other. The
    /// booster counts are joined into a text since an array would compare by reference.
    /// </summary>
    private static object Goods() => (Wallet.Coin.Value, string.Join(' ', Enum.GetValues<BoosterType>().Select(Stock.GetBoosterCountByType)),
        Stock.GetSpecialItemByType(ItemType.Tnt), Stock.GetSpecialItemByType(ItemType.Lightball), Stock.GetSpecialItemByType(ItemType.RocketH));

    /// <summary>
    /// Takes a function and not the contest itself, as the instance has to be fetched from the
    /// running game. The prize is claimed only once the state is Finished; before that the contest
    /// is still to be settled.
    /// </summary>
    private static FatefulMoment Claim(string contest, Func<Contest> instance) => new(server => HoldContest(server, contest), ApplicationManager.HomeScene, robot =>
    {
        robot.RunUntil(() => instance().GetState() == ActivitieState.Finished, "the end of the contest");
        instance().Claim(Prize, Vector2.Zero, static _ => { });
        robot.Run(1);
    }, Goods);

    /// <summary>
    /// Writes the contest's name and the ID "won" into the kept server's record, after the player
    /// has been brought to a level at which events are open.
    /// </summary>
    private static void HoldContest(KeptServer server, string functions)
    {
        Shortcut.ToLevel(Level);
        TasksManager.IsShowTaskWindow.Value = true;
        server.Record[KeptServer.Contest] = functions;
        server.Record[KeptServer.ContestID] = "won";
    }

    /// <summary>
    /// The number is an index into TownPassRow.Levels, not a level of the player: 5 gives the total
    /// that the sixth row asks for.
    /// </summary>
    private static void ReachPassLevel(int level)
    {
        Shortcut.ToLevel(Level);
        ActivitiesTownPass.Instance.GetTownPass().TotalCount.Value = TownPassRow.Levels[level].TotalCount;
    }

    /// <summary>
    /// Goes one level beyond the last and sets the count to the highest mark, so that each award is
    /// within reach.
    /// </summary>
    private static void DiveToTheEnd()
    {
        Shortcut.ToLevel(Progress.MaxLevel + 1);
        ActivitiesChampionAward.Instance.Begin();
        ActivitiesChampionAward.ChampionCount.Value = ChampionAwardRow.MaxWinCount;
    }

    /// <summary>
    /// The level comes first, then the visit to whichever treasure is open today.
    /// </summary>
    private static void VisitTreasure()
    {
        Shortcut.ToLevel(Level);
        Treasure.Visit();
    }

    /// <summary>
    /// StartPurchase needs a running game for its Instance. Two seconds follow for the purchase to
    /// go through and pay out.
    /// </summary>
    private static void Buy(Robot robot, string product)
    {
        PurchaseManager.Instance!.StartPurchase(product);
        robot.Run(2);
    }
}
