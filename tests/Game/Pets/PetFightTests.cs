/*
 * Lets two lists of pets fight and checks winner, number of rounds, best fighter and order of
 * battle. Level 50 is set first, since the owner's level can raise a pet's figures.
 */
namespace Game.Tests;

public sealed class PetFightTests : GameTest
{
    public PetFightTests() => Progress.SelectLevel.Value = 50;

    // Kinds and levels, in the order in which they fight. Clover has 20 and 90 at first, Maple 28 and 104, Ember 48 and 176.
    [Theory]
    [InlineData("1005#1", "1001#1", true, 2, "1005#1", 1)]
    [InlineData("1001#1", "1005#1", false, 2, "1005#1", 1)]
    [InlineData("1001#1", "1001#1", false, 5, "1001#1", 1)]
    [InlineData("1001#1 1003#1", "1001#1 1001#1", true, 9, "1003#1", 1)]
    [InlineData("1001#1 1001#1 1001#2", "1005#1", true, 7, "1001#2", 1)]
    public void BothHitAtOnceAndADrawIsLost(string mine, string theirs, bool isWon, int rounds, string hero, int felled)
    {
        // Clover falls to Ember in two rounds, 90 - 48 = 42 and then less than nothing. Against
        // Clover it takes five, and both fall. In the last case two Clovers last two rounds each
        // and take 80 of Ember's 176, and the third needs three more: 7.
        var fight = new PetFight(Read(mine), Read(theirs));
        Assert.Equal((isWon, rounds, hero, felled), (fight.IsWon, fight.Rounds.Count, $"{fight.Hero.Pet.Kind.ID[4..]}#{fight.Hero.Pet.Level}", fight.Hero.Felled));
        // The beaten side ends at exactly 0, not below, and a draw counts as mine.
        Assert.Equal(0, isWon ? fight.Rounds[^1].TheirHP : fight.Rounds[^1].MyHP);
    }

    [Fact]
    public void SitesSayWhoFightsFirst()
    {
        var pets = Read("1001#1 1003#1 1005#1").ToArray();
        // Equal sites keep the order of the list, so 1001 stays before 1005.
        var fight = new PetFight([pets[0] with { Site = 3 }, pets[1] with { Site = 1 }, pets[2] with { Site = 3 }], pets);
        Assert.Equal(["1003", "1001", "1005"], fight.Mine.Select(static pet => pet.Kind.ID[4..]));
        Assert.Equal(["1001", "1003", "1005"], fight.Theirs.Select(static pet => pet.Kind.ID[4..]));
    }

    private static IEnumerable<PetObj> Read(string pets) => pets.Split(' ').Select(static pet => PetObj.Born(PetsListRow.Get("Pet_" + pet[..4]), pet[5] - '0'));
}
