/*
 * Checks the farm's tables against each other and answers a sentence for each row or level that
 * breaks a rule. Find runs one check for each table and puts the answers into one list. The checks
 * read rows only, and none depends on the result of another. Some lookups take for granted that a
 * row exists, and throw instead of reporting when it doesn't.
 */
namespace Economy;

/// <summary>Finds rows of the farm's tables that leave something out of reach, or not worth its while.</summary>
internal static class TableCheck
{
    /// <summary>Levels at which only the first harvest may be asked for: the tutorial waits for an order to be met then.</summary>
    private const int FirstOrderLevel = 3;

    /// <summary>More orders than fit on the board, so that one thrown away is followed by another.</summary>
    private const int SpareOrders = 3;

    /// <summary>What the smallest order pays besides its ticket.</summary>
    private const int CoinsForTicket = 10;

    /// <summary>The shop's packs of coins and more, by their price.</summary>
    private static readonly string[] ShopPacks = ["StartBundle_999", "SurpriseBundle_1999", "LegendBundle_3999", "LuxuryTreasure_7999"];

    /// <summary>
    /// The list is filled at once, so all the checks have run by the time the caller gets it,
    /// though each of them is a lazy iterator.
    /// </summary>
    public static IEnumerable<string> Find() => [.. GoodListsRow.Rows.SelectMany(OfGood), .. PetsListRow.Rows.SelectMany(OfPet), .. OrdersRow.Rows.SelectMany(OfOrder), .. OfBoard(), .. OfSteps(), .. OfGifts()];

    private static IEnumerable<string> OfGood(GoodListsRow good)
    {
        // Tickets leave before their building is looked up; animals leave after the check of
        // levels, since the rules on making and prices below aren't meant for them.
        if (good.Type is GoodType.Ticket) yield break;
        var building = BuildingListsRow.Get(good.Building);
        if (good.Level < building.Level) yield return $"{good.ID} comes before its building";
        if (good.Type is GoodType.Animal) yield break;

        // A crop's yield stands with its seed, that of other goods with the building. Single
        // throws unless exactly one seed grows the crop.
        var output = good.Type is GoodType.Crop ? SeedsRow.Rows.Single(seed => seed.OutPut.GoodId == good.ID).OutPut : building.OutPut?.FirstOrDefault(output => output.GoodId == good.ID);
        if (output is null)
        {
            yield return $"{good.ID} isn't made by {building.ID}";
            yield break;
        }
        foreach (var need in good.Need ?? [])
            if (GoodListsRow.Get(need.GoodId).Level > good.Level) yield return $"{good.ID} comes before {need.GoodId}, which it needs";
        // So nothing can go round in circles and grow.
        if ((good.Need ?? []).Sum(static need => GoodListsRow.Get(need.GoodId).SellPrice * need.Count) >= good.SellPrice * output.Count) yield return $"{good.ID} is worth less than what goes into it";
    }

    /// <summary>
    /// The columns start at 0, so [level - 1] holds the values of level and [level] those of the
    /// next. Two pets go into a merge, hence the factor of 2: if one sells for 10, the merged one
    /// may bring 20 at most.
    /// </summary>
    private static IEnumerable<string> OfPet(PetsListRow pet)
    {
        for (var level = 1; level < pet.LevelMax; level++)
        {
            if (pet.Sell[level] > 2 * pet.Sell[level - 1]) yield return $"{pet.ID} brings more coins after a merge to level {level + 1} than before";
            if (pet.Attack[level] <= pet.Attack[level - 1] || pet.HP[level] <= pet.HP[level - 1]) yield return $"{pet.ID} isn't stronger at level {level + 1}";
            if (pet.Tickets[level] > 2 * pet.Tickets[level - 1]) yield return $"{pet.ID} of level {level + 1} costs more tickets than two that are younger";
        }
        // Pairs price and tickets of the same level. At 10 coins a ticket, a pet that costs 3
        // tickets may sell for up to 30.
        if (pet.Sell.Zip(pet.Tickets).Any(static prices => prices.First > CoinsForTicket * prices.Second)) yield return $"{pet.ID} sells for more than the orders paid that brought its tickets";
    }

    private static IEnumerable<string> OfOrder(OrdersRow order)
    {
        foreach (var good in order.Need.Select(static need => GoodListsRow.Get(need.GoodId)))
        {
            if (good.Level > order.Level) yield return $"{order.ID} comes before {good.ID}";
            if (good.Type is GoodType.Animal or GoodType.Ticket) yield return $"{order.ID} asks for {good.ID}, which nobody can hand over";
        }
        // Here the first entry of Slots is the room of the warehouse, unlike in OfBoard, where the
        // entries are levels.
        if (order.Need.Sum(static need => need.Count) > BuildingListsRow.Get("Building_102").Slots![0] / 2) yield return $"{order.ID} fills more than half of the first warehouse";
        // Each need is looked at by itself: it must be the crop of the first seed, and no more of
        // it than one harvest gives.
        if (order.Level <= FirstOrderLevel && order.Need.Any(static need => need.GoodId != SeedsRow.Rows[0].OutPut.GoodId || need.Count > SeedsRow.Rows[0].OutPut.Count))
            yield return $"{order.ID} can't be met with the first harvest";
    }

    private static IEnumerable<string> OfBoard()
    {
        for (var level = 1; level <= Player.LastLevel; level++)
        {
            // An order counts if it has feed and the level lies within its bounds, both included;
            // a MaxLV of 0 means that it has no upper bound.
            var open = OrdersRow.Rows.Count(row => row.Feed > 0 && level >= row.Level && (row.MaxLV == 0 || level <= row.MaxLV));
            // Each entry of Slots is the level that opens a place on the board. With two places
            // open, there must be 2 + 3 = 5 orders.
            if (open < BuildingListsRow.Get("Building_103").Slots!.Count(slot => slot <= level) + SpareOrders) yield return $"there are only {open} orders for level {level}";
        }
    }

    private static IEnumerable<string> OfSteps()
    {
        var steps = AreaBuildingRow.Rows;
        // Two ranges overlap if each starts no later than the other ends. The ends belong to them,
        // so 10-20 and 20-30 clash, and both steps are named. A step whose AniEnd is 0 doesn't
        // count as the other one.
        foreach (var step in steps)
            if (steps.Any(other => other != step && other.AniStart <= step.AniEnd && other.AniEnd >= step.AniStart && other.AniEnd > 0)) yield return $"{step.ID} shares its scenery";
    }

    /// <summary>A pack for a level has as many more coins than the shop's as its card says that it saves.</summary>
    private static IEnumerable<string> OfGifts()
    {
        (decimal Price, int Coins)[] packs = [(0, 0), .. ShopPacks.Select(ProductRow.Get).Select(static pack => (pack.Price, CoinsOf(pack)))];
        foreach (var gift in LevelGiftOfferRow.Rows)
        {
            var product = ProductRow.Get(gift.BuyID);
            // Finds the two shop packs between whose prices the gift lies. ShopPacks must stay in
            // order of price, and the pair of zeros before them serves gifts cheaper than the
            // first. First throws for a gift dearer than the last pack.
            var (below, above) = packs.Zip(packs.Skip(1)).First(pair => product.Price <= pair.Second.Price);
            // The coins the shop would give for this price, on a straight line between the two
            // packs. With 1000 coins for 10 and 2400 for 20, a price of 15 gives 1000 + 1400 * 5 /
            // 10 = 1700.
            var usual = below.Coins + (above.Coins - below.Coins) * (product.Price - below.Price) / (above.Price - below.Price);
            // A gift of 3400 coins where 1700 are usual saves 100 * (1 - 1700 / 3400) = 50
            // percent, so a Disc from 49 to 51 passes.
            var saved = 100 * (1 - usual / CoinsOf(product));
            if (Math.Abs(saved - gift.Disc) > 1) yield return $"{gift.BuyID} saves {saved:0} percent, but says {gift.Disc}";
        }
    }

    /// <summary>
    /// Throws for a product without goods or without coins among them, so each shop pack and level
    /// gift needs both.
    /// </summary>
    private static int CoinsOf(ProductRow product) => product.Goods!.RewardList.Find(static reward => reward.RewardType == RewardType.Coin)!.Count;
}
