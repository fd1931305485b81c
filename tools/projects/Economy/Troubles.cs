namespace Economy;

/// <summary>Finds what would spoil the game for a player.</summary>
internal static class Troubles
{
    /// <summary>Of those delivered. Who comes once a day can't make everything in time.</summary>
    private const float MostGivenUp = 0.25f;

    /// <summary>Three weeks of one who comes once a day. Later it may be half the time that the player has come: each level of a pet takes twice the eggs of the last.</summary>
    private const double LongestWithoutPet = 21 * 24 * 60;

    /// <summary>At the end of the ladder the player may own all that stars or coins buy for good. There is always seed, and help, to buy.</summary>
    private const int MostLevelsWithoutWish = Player.LastLevel / 4;

    /// <summary>Levels over which sources are compared, and the part that none may exceed, or it would make the others pointless.</summary>
    private const int Stretch = 100;

    /// <inheritdoc cref="Stretch"/>
    private const float MostOfOneSource = 0.66f;

    /// <summary>Whoever has more tools or special pieces than this has no reason to be glad of another.</summary>
    private const int ManyHelpers = 80;

    /// <summary>What no player earns by playing.</summary>
    private static readonly Source[] Paid = [Source.Store];

    public static IEnumerable<string> Find(Diary diary) =>
    [
        .. diary.Mistakes.Take(10), .. OfPurchases(diary), .. OfWishes(diary), .. OfSources(diary), .. OfFarm(diary), .. OfPets(diary)
    ];

    /// <summary>At first something can be paid every few levels, later at least within a fifth of the way so far.</summary>
    private static int MostLevelsWithoutPurchase(int level) => Math.Max(15, level / 5);

    private static IEnumerable<string> OfPurchases(Diary diary)
    {
        var purchases = diary.Days.FindAll(static day => day.Bought.Count + day.Upgrades > 0);
        foreach (var (last, next) in purchases.Zip(purchases.Skip(1)))
            if (next.Level - last.Level > MostLevelsWithoutPurchase(last.Level)) yield return $"nothing can be paid between the levels {last.Level} and {next.Level}";

        var bought = purchases.SelectMany(static day => day.Bought).Select(static offer => offer.Id).ToHashSet();
        foreach (var id in AreaBuildingRow.Rows.Where(static row => row.Star > 0).Select(static row => row.ID)
            .Concat(BuildingListsRow.Rows.Where(static row => row.Type is FarmBuildingType.Poul or FarmBuildingType.Building).Select(static row => row.ID)))
            if (!bought.Contains(id)) yield return $"{id} is never bought";
    }

    private static IEnumerable<string> OfWishes(Diary diary)
    {
        foreach (var (thing, hasWish) in new (string, Func<Day, bool>)[] { ("stars", static day => day.HasWishForStars), ("coins", static day => day.HasWishForCoins) })
            if (diary.Days.Find(day => !hasWish(day)) is { } content && diary.Days[^1].Level - content.Level > MostLevelsWithoutWish) yield return $"there is nothing to save {thing} for from level {content.Level} on";
        if (diary.Days.Find(static day => Math.Max(day.Has.Tools, day.Has.Pieces) > ManyHelpers) is { } rich) yield return $"tools and special pieces pile up from level {rich.Level} on";
    }

    private static IEnumerable<string> OfSources(Diary diary)
    {
        foreach (var days in diary.Days.Chunk(Stretch).Where(static days => days.Length == Stretch))
        {
            var coins = Enum.GetValues<Source>().Except(Paid).ToDictionary(static source => source, source => Math.Max(0, Books.Sum(days, source).Coins));
            var (most, count) = coins.MaxBy(static source => source.Value);
            if (count > MostOfOneSource * coins.Values.Sum()) yield return $"{most} bring {(float)count / coins.Values.Sum():0%} of all coins between the levels {days[0].Level} and {days[^1].Level}";
        }
    }

    private static IEnumerable<string> OfFarm(Diary diary)
    {
        foreach (var good in GoodListsRow.Rows.Where(static good => good.Type is GoodType.Made or GoodType.Feed))
            if (!diary.Made.Contains(good.ID)) yield return $"{good.ID} is never made";

        int delivered = diary.Days.Sum(static day => day.Waits.Count), givenUp = diary.Days.Sum(static day => day.GivenUp.Count);
        if (givenUp > MostGivenUp * delivered) yield return $"{givenUp} orders are given up, and only {delivered} delivered";
    }

    private static IEnumerable<string> OfPets(Diary diary)
    {
        var grown = diary.Days.Where(static day => day.PetPower > 0).DistinctBy(static day => day.Pets).ToArray();
        foreach (var (last, next) in grown.Zip(grown.Skip(1)))
            if (next.Minute - last.Minute > Math.Max(LongestWithoutPet, last.Minute / 2)) yield return $"no pet grows between the levels {last.Level} and {next.Level}";
    }
}
