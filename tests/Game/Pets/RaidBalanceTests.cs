namespace Game.Tests;

/// <summary>
/// Players at all levels, with few pets and with many, raid hundreds of farms each. They send out their strongest, and look for another farm
/// once when the first is guarded by a stronger team.
/// </summary>
public sealed class RaidBalanceTests : GameTest
{
    private const int Raids = 600;

    [Theory]
    [InlineData(31, 1)]
    [InlineData(31, 3)]
    [InlineData(40, 5)]
    [InlineData(45, 8)]
    [InlineData(60, 15)]
    [InlineData(80, 30)]
    [InlineData(120, 60)]
    [InlineData(200, 120)]
    [InlineData(400, 300)]
    [InlineData(600, 600)]
    [InlineData(850, 1200)]
    public void SensiblePlayersWinMostRaids(int level, int eggs)
    {
        var won = 0;
        for (var raid = 0; raid < Raids; raid++)
        {
            if (raid % 5 == 0) Hatch(level, eggs);
            var opponent = PetOpponents.GetPetSearchData();
            if (opponent.Power > PetsManager.Instance.Power) opponent = PetOpponents.GetPetSearchData();
            if (new PetFight(PetsManager.Instance.Deployed.Pets, opponent.PlayerPets).IsWon) won++;
        }
        Assert.InRange(100 * won / Raids, 55, 75);
    }

    /// <summary>Whoever got in was at least as strong, but the player has been warned.</summary>
    [Theory]
    [InlineData(31, 1)]
    [InlineData(31, 3)]
    [InlineData(45, 8)]
    [InlineData(80, 30)]
    [InlineData(120, 60)]
    [InlineData(200, 120)]
    [InlineData(600, 600)]
    [InlineData(850, 1200)]
    public void MostAttacksCanBePaidBack(int level, int eggs)
    {
        var (won, fights) = (0, 0);
        for (var attack = 0; fights < Raids; attack++)
        {
            if (attack % 5 == 0) Hatch(level, eggs);
            var attacker = PetOpponents.GetPetSearchData(isAttacker: true);
            if (attacker.Power < PetsManager.Instance.Power) continue;
            fights++;
            if (new PetFight(PetsManager.Instance.Deployed.Pets, PetOpponents.GoHome(attacker).PlayerPets).IsWon) won++;
        }
        Assert.InRange(100 * won / fights, 55, 75);
    }

    private static void Hatch(int level, int eggs)
    {
        Progress.SelectLevel.Value = level;
        PetsManager.PetSiteOpenCount.Value = PetsManager.StoredTotal;
        PetsManager.PetSiteData.Value = PetsManager.PetDeployData.Value = PetsManager.PetsWaiting.Value = "";
        var pets = PetsManager.Instance;
        List<PetObj> hatched = [];
        for (var egg = 0; egg < eggs; egg++)
        {
            var pet = PetDraw.GetRandomPetObj(isVip: false);
            while (!pet.IsGrown && hatched.Find(pet.IsLike) is { } twin)
            {
                hatched.Remove(twin);
                pet = PetObj.Born(pet.Kind, pet.Level + 1);
            }
            hatched.Add(pet);
        }
        foreach (var pet in hatched.OrderByDescending(static pet => pet.Power).Take(PetsManager.StoredTotal)) pets.Stored[pets.FindEmptySiteIndex()] = pet;
        pets.AutoDeployPets();
    }
}
