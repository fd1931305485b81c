/*
 * Plays a player's part in the events: results of levels go to the contestant as they come, and
 * each visit buys first, if the habit pays, and collects afterwards. What comes of it is noted by
 * source in the books of the diary's current day, so the diary needs at least one day before a
 * visit.
 */
namespace Economy;

/// <summary>Takes all that events give, and buys what the habit is.</summary>
internal sealed class EventVisitor(WorldClock clock, Habit habit, Diary diary, Contestant contestant)
{
    /// <summary>More than this nobody pays who buys now and then.</summary>
    private const decimal Dearest = 20;

    /// <summary>
    /// Product and period together: the pass is keyed by year and month, so it is bought anew each
    /// month, while a gift is keyed by "once" and bought a single time.
    /// </summary>
    private readonly HashSet<string> bought = [];

    private static ActivitiesTownPass Pass => ActivitiesTownPass.Instance;
    private static ActivitiesChampionAward Champion => ActivitiesChampionAward.Instance;

    public void Won(LevelWin win) => contestant.Count(win);

    /// <summary>
    /// A null stands for a try that brought no win.
    /// </summary>
    public void Lost() => contestant.Count(null);

    public void Visit()
    {
        var books = diary.Today.Books;
        if (habit.Pays) Buy(books);
        contestant.Visit(books);
        books.Note(Source.TownPass, ClaimPass);
        books.Note(Source.Treasures, static () =>
        {
            ClaimFree(ActivitiesEndlessTreasure.Instance);
            ClaimFree(ActivitiesTownTreasure.Instance);
        });
        // Until the diary has its first stage, the award is cleared on each visit instead of
        // claimed.
        if (diary.Stages.Count == 0) Champion.Clear();
        else books.Note(Source.Champion, static () => ChampionAwardRow.Rows.Count(Champion.Claim));
    }

    private void Buy(Books books)
    {
        if (ActivitiesTownPass.GetTownPassOpen()) BuyOnce(Memberships.TownPass, $"{clock.Now:yyyy-MM}");
        foreach (var gift in ActivitiesLevelGiftOffer.Instance.GetClaimList().Where(static gift => ProductRow.Get(gift.BuyID).Price <= Dearest)) BuyOnce(gift.BuyID, "once");

        void BuyOnce(string id, string time)
        {
            if (bought.Add($"{id} {time}")) books.Note(Source.Store, () => Pay(ProductRow.Get(id)));
        }
    }

    private static void Pay(ProductRow product)
    {
        PurchaseManager.Bought.Happen(product);
        RewardDataManager.Instance.SaveRewardDataByList(product.Goods?.RewardList ?? [], isRefresh: false);
    }

    // The piggy bank too, which is full late in the month.
    private static void ClaimPass()
    {
        if (!ActivitiesTownPass.GetTownPassOpen()) return;
        Pass.GetTownPass();
        // Tries each claim type on each level, without looking first at how far the player has
        // come.
        foreach (var level in TownPassRow.Levels)
            foreach (var type in Enum.GetValues<PassClaimType>()) Pass.Claim(level, type);
        while (Pass.ClaimCoins() is not null) { }
    }

    private static void ClaimFree(TreasureLadder ladder)
    {
        if (!ladder.IsOpen) return;
        ladder.Visit();
        while (ladder.ClaimFree()) { }
    }
}
