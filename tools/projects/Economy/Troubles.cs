namespace Economy;

/// <summary>Finds what would spoil the game for a player.</summary>
internal static class Troubles
{
    /// <summary>Of those delivered. Who comes once a day can't make everything in time.</summary>
    private const float MostGivenUp = 0.25f;

    private const double Day = 24 * 60;

    /// <summary>Three weeks of one who comes once a day, though each level of a pet takes twice the eggs of the last.</summary>
    private const double LongestWithoutPet = 21 * Day;

    /// <summary>At the end of the ladder the player may own all that coins buy for good: there is always help to buy. Stars have nothing else.</summary>
    private const int MostLevelsWithoutWish = Player.LastLevel / 4;

    /// <summary>The levels from which on coins come as they will go on coming, and the coins a day that are neither too few to help nor so many that nobody would buy a pack of a thousand.</summary>
    private const int Settled = 100;

    /// <inheritdoc cref="Settled"/>
    private const double FewestCoins = 450, MostCoins = 3000;

    /// <summary>Who never wins a contest doesn't join the next one.</summary>
    private const double LongestWithoutPrize = 60 * Day;

    private static readonly Source[] Contests = [Source.GoldCup, Source.BoatRace, Source.AirshipRace, Source.TeamBattle, Source.Weekly];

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
        .. diary.Mistakes.Take(10), .. OfPurchases(diary), .. OfWishes(diary), .. OfSources(diary), .. OfFarm(diary), .. OfPets(diary), .. OfCoins(diary), .. OfContests(diary), .. OfLives(diary)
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
        foreach (var (thing, hasWish, atLast) in new (string, Func<Day, bool>, int)[] { ("stars", static day => day.HasWishForStars, 0), ("coins", static day => day.HasWishForCoins, MostLevelsWithoutWish) })
            if (diary.Days.Find(day => !hasWish(day)) is { } content && diary.Days[^1].Level - content.Level >= atLast) yield return $"there is nothing to save {thing} for from level {content.Level} on";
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
            if (next.Minute - last.Minute > LongestWithoutPet) yield return $"no pet grows between the levels {last.Level} and {next.Level}";
    }

    private static IEnumerable<string> OfCoins(Diary diary)
    {
        foreach (var days in diary.Days.SkipWhile(static day => day.Level <= Settled).Chunk(Stretch).Where(static days => days.Length == Stretch))
        {
            var coins = Enum.GetValues<Source>().Except(Paid).Sum(source => Math.Max(0, Books.Sum(days, source).Coins)) / (days[^1].Minute - days[0].Minute) * Day;
            if (coins is < FewestCoins or > MostCoins) yield return $"a day brings {coins:0} coins between the levels {days[0].Level} and {days[^1].Level}";
        }
    }

    /// <summary>Lives may come for joining alone.</summary>
    private static IEnumerable<string> OfContests(Diary diary)
    {
        foreach (var source in Contests)
        {
            var prizes = diary.Days.Count(day => day.Books[source] is { } won && won.Coins + won.Tools + won.Pieces > 0);
            if (prizes < diary.Days[^1].Minute / LongestWithoutPrize) yield return $"{source} brings only {prizes} prizes in {diary.Days[^1].Minute / Day:0} days";
        }
    }

    private static IEnumerable<string> OfLives(Diary diary)
    {
        var waits = diary.Days.Sum(static day => day.WaitsForLife);
        if (waits * LongestWithoutPrize > diary.Days[^1].Minute) yield return $"{waits} times nothing but waiting brings new lives";
    }
}
