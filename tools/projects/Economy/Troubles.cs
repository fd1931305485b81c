namespace Economy;

/// <summary>Finds what would spoil the farm for a player.</summary>
internal static class Troubles
{
    private const int MostLevelsWithoutPurchase = 20;
    private const float MostGivenUp = 0.1f;

    /// <summary>Little more than a week. Later it may be half the way that the player has come: each level of a pet takes twice the eggs of the last.</summary>
    private const int MostLevelsWithoutPet = 100;

    public static IEnumerable<string> Find(Diary diary)
    {
        foreach (var mistake in diary.Mistakes.Take(10)) yield return mistake;

        var purchases = diary.Days.FindAll(static day => day.Bought.Count > 0);
        foreach (var (last, next) in purchases.Zip(purchases.Skip(1)))
            if (next.Level - last.Level > MostLevelsWithoutPurchase) yield return $"nothing can be paid between the levels {last.Level} and {next.Level}";

        var bought = purchases.SelectMany(static day => day.Bought).Select(static offer => offer.Id).ToHashSet();
        foreach (var id in AreaBuildingRow.Rows.Where(static row => row.Star > 0).Select(static row => row.ID)
            .Concat(BuildingListsRow.Rows.Where(static row => row.Type is FarmBuildingType.Poul or FarmBuildingType.Building).Select(static row => row.ID)))
            if (!bought.Contains(id)) yield return $"{id} is never bought";

        foreach (var good in GoodListsRow.Rows.Where(static good => good.Type is GoodType.Made or GoodType.Feed))
            if (!diary.Made.Contains(good.ID)) yield return $"{good.ID} is never made";

        var grown = diary.Days.Where(static day => day.PetPower > 0).DistinctBy(static day => day.Pets).ToArray();
        foreach (var (last, next) in grown.Zip(grown.Skip(1)))
            if (next.Level - last.Level > Math.Max(MostLevelsWithoutPet, last.Level / 2)) yield return $"no pet grows between the levels {last.Level} and {next.Level}";

        int delivered = diary.Days.Sum(static day => day.Waits.Count), givenUp = diary.Days.Sum(static day => day.GivenUp.Count);
        if (givenUp > MostGivenUp * delivered) yield return $"{givenUp} orders are given up, and only {delivered} delivered";
    }
}
