namespace Economy;

/// <summary>Looks after the pets as a player does who likes to see them grow: opens every egg, merges all that are alike, and breeds what lacks a partner.</summary>
internal sealed class PetKeeper(WorldClock clock, Diary diary, Ledger ledger)
{
    /// <summary>Coins that stay for the farm when a basket is bought.</summary>
    private const int Reserve = 2000;

    /// <summary>The highest level that the hatchery offers.</summary>
    private const int Grown = 5;

    private readonly Random luck = new(2);
    private DateTime lastRaid;

    private static PetsManager Pets => PetsManager.Instance;

    public void LookAfterPets()
    {
        if (!PetsManager.IsUnlocked) return;
        var day = diary.Today;
        BringHome();
        do Merge();
        while (MakeRoom(day) && OpenEgg(day));
        Pets.AutoDeployPets();
        day.Books.Note(Source.Hatchery, Breed);
        while (PetsManager.PetSiteOpenCount.Value < PetsManager.StoredTotal && Wallet.Coin.Value >= PetsManager.GetPetSiteOpenPriceByIndex(PetsManager.PetSiteOpenCount.Value + 1) + Reserve
            && day.Books.Note(Source.Baskets, Pets.BuySite)) day.Upgrades++;
        Raid();
        day.PetPower = Pets.Power;
        day.Pets = string.Join(' ', Pets.Deployed.Pets.Concat(Pets.Stored.Pets.Where(static pet => pet.Level >= Grown)).Select(static pet => $"{pet.Name}{pet.Level}").Order());
    }

    private static bool OpenEgg(Day day)
    {
        if (Pets.OpenEgg() is null) return false;
        day.Eggs++;
        return true;
    }

    private static void BringHome()
    {
        if (!FarmBuildings.CheckIsBuiltByID(FarmBuildings.Hatchery) || Hatchery.Building.GetBuildingHarvests() is not [var hatched, ..] || Pets.FindEmptySiteIndex() == 0) return;
        Hatchery.Building.ReduceGoodObj(hatched);
        Pets.AddNewPetByReward(new RewardCellData(Enum.Parse<RewardType>(hatched.GoodID), hatched.PetLv));
    }

    private static void Merge()
    {
        PetPlace[] places = [.. Enumerable.Range(1, PetsManager.StoredTotal).Select(static site => new PetPlace(false, site)), .. Enumerable.Range(1, PetsManager.DeployTotal).Select(static site => new PetPlace(true, site))];
        for (var isDone = false; !isDone;)
        {
            isDone = true;
            foreach (var from in places)
                foreach (var to in places)
                    if (Pets.CanMerge(from, to)) isDone = Pets.Put(from, to) != PetMove.Merged;
        }
    }

    /// <summary>Only when all baskets are taken somebody has to go: none that is rare, and of the others those of whom least has come so far.</summary>
    private static bool MakeRoom(Day day)
    {
        if (PetEggs.Count == 0) return false;
        if (Pets.FindEmptySiteIndex() > 0) return true;
        var weakest = Pets.Stored.Pets.OrderByDescending(static pet => pet.Quality).ThenBy(static pet => Pets.All.Where(other => other.Kind == pet.Kind).Sum(static other => other.Power)).ThenBy(static pet => pet.Power).First();
        return day.Books.Note(Source.PetSales, () => Pets.Sell(weakest));
    }

    /// <summary>
    /// The best that finds a partner at once, for others aren't worth the tickets at first. As soon as the hatchery offers grown ones, only
    /// those: they save the most eggs.
    /// </summary>
    private void Breed()
    {
        if (!FarmBuildings.CheckIsBuiltByID(FarmBuildings.Hatchery) || Hatchery.Egg is not null) return;
        var tickets = Farm.Store.CountOf(StoreManager.HatcheryTicket);
        var offers = Hatchery.Pets.Offers(tickets).ToArray();
        var wanted = offers.Where(offer => offer.Tickets <= tickets && (offers.Any(static other => other.Level == Grown) ? offer.Level == Grown : Pets.All.Any(pet => pet.Kind.ID == offer.PetID && pet.Level == offer.Level)))
            .MaxBy(static offer => offer.Tickets);
        if (wanted is not null && Hatchery.Begin(wanted)) ledger.Add(StoreManager.HatcheryTicket, -wanted.Tickets);
    }

    /// <summary>Goes on all raids of the day. Each pet brings a part of one of the dearest harvests.</summary>
    private void Raid()
    {
        if (lastRaid == clock.Now.Date) return;
        lastRaid = clock.Now.Date;
        PetTries.Renew();
        while (PetsManager.CanRaid && PetTries.Raids.Take())
        {
            var opponent = PetOpponents.GetPetSearchData();
            if (!new PetFight(Pets.Deployed.Pets, opponent.PlayerPets).IsWon) continue;
            var farm = new PetSearchFarm(opponent.PlayerInfo);
            foreach (var land in Enumerable.Range(1, FarmLands.Count).Select(farm.FindLandObjById).OfType<UserLandObj>().Where(static land => land.IsHarvest).OrderByDescending(static land => land.Seed.Price).Take(Pets.Deployed.Pets.Count))
            {
                var good = new GoodCountObj(land.Seed.OutPut.GoodId, luck.Next(1, Math.Max(2, land.Seed.OutPut.Count)));
                Farm.Store.AddGood(good.GoodId, good.Count);
                ledger.Add(good.GoodId, good.Count);
                diary.Today.Loot += good.Count;
            }
        }
    }
}
