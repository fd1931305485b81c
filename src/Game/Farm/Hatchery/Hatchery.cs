namespace Game;

/// <summary>Breeds pets on tickets, one at a time.</summary>
public static class Hatchery
{
    /// <summary>Tells of the pets. They set this.</summary>
    public static IHatchlings Pets { get; set; } = null!;

    public static UserBuildingObj Building => FarmBuildings.GetBuildingData(FarmBuildings.Hatchery);

    /// <summary>Who is in the egg, or waits beside its shell.</summary>
    public static BuildingGoodObj? Egg => Building.GoodsList is [var egg, ..] ? egg : null;

    /// <summary>Takes the tickets and lays the egg into the nest. Whoever has too few is shown the way to more, and the answer is false.</summary>
    public static bool Begin(Hatchling pet)
    {
        if (Egg is not null || !StoreManager.Instance.ReduceGood(StoreManager.HatcheryTicket, pet.Tickets)) return false;
        Building.AddGoodObj(pet.PetID, pet.Level);
        return true;
    }
}
