/*
 * Plays many simulated raids against randomly drawn opponents and checks wide bounds instead of
 * exact results. Hatch first rebuilds the shared PetsManager state for a level and a number of
 * eggs. PetOpponents then draws a team, and IsBeaten fights it with the pets deployed at that
 * moment. The order matters: a second Hatch replaces the pets that later fights and power
 * comparisons use.
 */
namespace Game.Tests;

/// <summary>Whom players meet, at all levels, with few pets and with many, and what they get for looking after their own.</summary>
public sealed class RaidBalanceTests : GameTest
{
    private const int Raids = 300;

    private static PetsManager Pets => PetsManager.Instance;

    [Theory]
    [InlineData(31, 4, 1)]
    [InlineData(500, 5, 3)]
    [InlineData(500, 9, 7)]
    [InlineData(500, 10, 10)]
    public void AttackersHaveOpenedAboutAsManyEggsAndTheirPetsAreAsStrongAsAnybodys(int level, int eggs, int theirs)
    {
        Hatch(level, eggs, isMerging: true);
        var teams = Enumerable.Range(0, Raids).Select(static _ => PetOpponents.GetPetSearchData(isAttacker: true)).ToList();
        // Some have more pets than stands.
        Assert.Equal(theirs, teams.Max(static team => PetOpponents.GetPetBaseTimesByList(team.PlayerPets)));
        Assert.All(teams, static team => Assert.All(team.PlayerPets, pet => Assert.Equal(PetObj.Born(pet.Kind, pet.Level, team.PlayerInfo.Level).Power, pet.Power)));
    }

    /// <summary>
    /// The bounds are percentage points: 20 percent won without merging asks for at least 50 with
    /// it.
    /// </summary>
    [Theory]
    [InlineData(45, 8)]
    [InlineData(60, 12)]
    [InlineData(120, 12)]
    [InlineData(500, 12)]
    public void WhoeverMergesWinsFarMoreRaidsWithTheSameEggs(int level, int eggs) =>
        Assert.InRange(PercentWon(level, eggs, isMerging: true) - PercentWon(level, eggs, isMerging: false), 30, 100);

    /// <summary>Whoever got in was at least as strong, and stays as they were.</summary>
    [Theory]
    [InlineData(31, 1)]
    [InlineData(45, 8)]
    [InlineData(120, 60)]
    [InlineData(600, 300)]
    public void MostAttacksCanBePaidBackWhenThePetsHaveGrown(int level, int eggs)
    {
        Hatch(level, eggs, isMerging: true);
        // ToList compares the powers at once; a lazy query would read Pets.Power after the next
        // Hatch and measure attackers against the grown pets.
        var attackers = Enumerable.Range(0, Raids).Select(static _ => PetOpponents.GetPetSearchData(isAttacker: true)).Where(static attacker => attacker.Power >= Pets.Power).ToList();
        Hatch(level, 2 * eggs + 2, isMerging: true);
        Assert.InRange(attackers.Count(IsBeaten), attackers.Count / 2, attackers.Count);
    }

    /// <summary>
    /// Multiplying by 100 before the integer division keeps the percentage: 200 wins of 300 give
    /// 66, while 200 / 300 alone gives 0.
    /// </summary>
    private static int PercentWon(int level, int eggs, bool isMerging) => 100 * Enumerable.Range(0, Raids).Count(_ =>
    {
        Hatch(level, eggs, isMerging);
        return IsBeaten(PetOpponents.GetPetSearchData());
    }) / Raids;

    private static bool IsBeaten(PetFireData opponent) => new PetFight(Pets.Deployed.Pets, opponent.PlayerPets).IsWon;

    private static void Hatch(int level, int eggs, bool isMerging)
    {
        Progress.SelectLevel.Value = level;
        PetsManager.PetSiteOpenCount.Value = PetsManager.StoredTotal;
        PetsManager.PetSiteData.Value = PetsManager.PetDeployData.Value = PetsManager.PetsWaiting.Value = "";
        List<PetObj> hatched = [];
        for (var egg = 0; egg < eggs; egg++)
        {
            var pet = PetDraw.GetRandomPetObj(isVip: false);
            // A merged pet may find a twin in its turn, hence the loop: four alike of level 1 end
            // as one of level 3, unless they count as grown earlier.
            while (isMerging && !pet.IsGrown && hatched.Find(pet.IsLike) is { } twin)
            {
                hatched.Remove(twin);
                pet = PetObj.Born(pet.Kind, pet.Level + 1);
            }
            hatched.Add(pet);
        }
        // Sorting first means that the weakest are dropped when more hatched than can be stored.
        foreach (var pet in hatched.OrderByDescending(static pet => pet.Power).Take(PetsManager.StoredTotal)) Pets.Stored[Pets.FindEmptySiteIndex()] = pet;
        Pets.AutoDeployPets();
    }
}
