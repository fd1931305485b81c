/*
 * Checks the rules for pets without opening their page: storing, waiting, moving, merging,
 * selling, eggs, the club and the draw. The tests work on PetsManager and on the stored values
 * behind it, and Set and Read translate between a site and a short text such as "1001#2". The
 * constructor starts the game and then sets level 50, so each test begins with four open sites and
 * three eggs.
 */
namespace Game.Tests;

public sealed class PetsManagerTests : GameTest
{
    private static PetsManager Pets => PetsManager.Instance;

    public PetsManagerTests()
    {
        Start();
        Progress.SelectLevel.Value = 50;
    }

    [Fact]
    public void PetsAreKeptAsTheyWereAndThoseOfOlderGamesAreNotLost()
    {
        const string Stored = "7#Pet_1003#4#k2LmQ|7#Pet_1001#2#aaaaa|-1#Pet_1002#1#bbbbb|1#Pet_9#3";
        // Two records claim site 7, one has site -1, and the last names an unknown kind and lacks
        // the fourth field. The first claim wins, and merely reading leaves the text untouched.
        PetsManager.PetSiteData.Value = Stored;
        Assert.Equal((4, "k2LmQ", PetQuality.B), (Pets.Stored[7]!.Level, Pets.Stored[7]!.LogicID, Pets.Stored[7]!.Quality));
        Assert.Equal(Stored, PetsManager.PetSiteData.Value);

        PetsManager.PetsWaiting.Value = "Pet_2#1|Pet_1004#3";
        // Placing has to write the sites anew. The pets with unusable sites are kept, the waiting
        // one gets site 3, and what has an unknown kind stays in its text, waiting or stored.
        Pets.PlaceWaiting();
        Assert.Equal(["k2LmQ", "aaaaa", "bbbbb"], Pets.Stored.Pets.Take(3).Select(static pet => pet.LogicID));
        Assert.Equal(("Pet_1004", 3), (Pets.Stored[3]!.Kind.ID, Pets.Stored[3]!.Level));
        Assert.Equal("Pet_2#1", PetsManager.PetsWaiting.Value);
        Assert.EndsWith("|1#Pet_9#3", PetsManager.PetSiteData.Value);
    }

    [Fact]
    public void GivenPetsWaitUntilThereIsASite()
    {
        foreach (var level in Enumerable.Range(1, 6)) Pets.AddNewPetByReward(new RewardCellData(RewardType.Pet_1001, level));
        // Four sites take levels 1 to 4, and the other two wait in the order in which they came.
        Assert.Equal((4, "Pet_1001#5|Pet_1001#6"), (Pets.Stored.Pets.Count, PetsManager.PetsWaiting.Value));
        // Without a free site the egg isn't used up.
        Assert.Null(Pets.OpenEgg());
        Assert.Equal(3, PetEggs.Count);

        Wallet.Coin.Value = 2000;
        Assert.True(Pets.BuySite());
        Assert.True(Pets.Sell(Pets.Stored[1]!));
        // The bought site went to the first in the queue and the sold pet's site to the second. Of
        // 2000 coins the site took all, and the sale brought 10.
        Assert.Equal((5, 6, "", 10), (Pets.Stored[5]!.Level, Pets.Stored[1]!.Level, PetsManager.PetsWaiting.Value, Wallet.Coin.Value));
    }

    // What lies where: kind and level, "-" for nothing. The second site is the one that the pet is put on.
    [Theory]
    [InlineData("S", "S", "1001#2", "-", PetMove.Moved, "-", "1001#2")]
    [InlineData("S", "S", "1001#2", "1001#2", PetMove.Merged, "-", "1001#3")]
    [InlineData("S", "D", "1001#2", "1001#2", PetMove.Merged, "-", "1001#3")]
    [InlineData("D", "S", "1001#2", "1001#2", PetMove.Merged, "-", "1001#3")]
    [InlineData("D", "D", "1001#2", "1001#2", PetMove.Swapped, "1001#2", "1001#2")]
    [InlineData("S", "D", "1001#2", "1003#2", PetMove.Swapped, "1003#2", "1001#2")]
    [InlineData("S", "S", "1001#8", "1001#8", PetMove.Swapped, "1001#8", "1001#8")]
    public void APetIsMovedMergedOrSwapped(string from, string to, string first, string second, PetMove expected, string firstAfter, string secondAfter)
    {
        PetPlace start = new(from == "D", 1), end = new(to == "D", 2);
        Set(start, first);
        Set(end, second);
        // Equal kind and level merge into the next level on the second site. Two deployed pets
        // only swap, as do two of level 8, and an empty site is simply moved into.
        Assert.Equal(expected, Pets.Put(start, end));
        Assert.Equal((firstAfter, secondAfter), (Read(start), Read(end)));

        // Nothing happens on sites that aren't open.
        var before = (PetsManager.PetSiteData.Value, PetsManager.PetDeployData.Value);
        // Only four stored sites are open here, and the third deploy site isn't either. Both texts
        // must stay the same to the letter.
        Assert.Equal((PetMove.None, PetMove.None), (Pets.Put(end, new(true, 3)), Pets.Put(end, new(false, 5))));
        Assert.Equal(before, (PetsManager.PetSiteData.Value, PetsManager.PetDeployData.Value));
    }

    [Fact]
    public void TheStrongestGoOut()
    {
        Progress.SelectLevel.Value = 100;
        PetsManager.PetSiteOpenCount.Value = 12;
        Set(new(true, 1), "1001#1");
        Set(new(true, 2), "1001#4");
        Set(new(false, 2), "1001#6");
        Set(new(false, 5), "1001#5");
        Set(new(false, 9), "1003#1");
        // At this level three can be deployed. Levels 6 and 5 come in from the store, the deployed
        // 4 stays, and the deployed 1 has to go back.
        Pets.AutoDeployPets();
        Assert.Equal([6, 5, 4], Pets.Deployed.Pets.Select(static pet => pet.Level).OrderDescending());
        Assert.Equal(["1001#1", "1003#1"], Pets.Stored.Pets.Select(static pet => Read(new(false, pet.Site))).Order());
        // There is nothing left to improve, so the offer to deploy must disappear.
        Assert.False(Pets.CheckIsAutoDeploy());
    }

    [Fact]
    public void EggsComeByTheHourAndTheClubHasMore()
    {
        Assert.Equal(3, PetEggs.Count);
        Assert.NotNull(Pets.OpenEgg());
        Outside.Current.TravelTo(Outside.Current.Now.AddMinutes(50));
        Assert.NotNull(Pets.OpenEgg());
        Outside.Current.TravelTo(Outside.Current.Now.AddMinutes(9));
        // The hour runs from the first opening and isn't restarted by the second: 50 + 9 = 59
        // minutes give nothing, and the 60th brings the egg.
        Assert.Equal(1, PetEggs.Count);
        Outside.Current.TravelTo(Outside.Current.Now.AddMinutes(1));
        Assert.Equal(2, PetEggs.Count);
        Outside.Current.TravelTo(Outside.Current.Now.AddHours(9));
        // Nine hours would be enough for more, but without the club three is the limit.
        Assert.Equal(3, PetEggs.Count);

        // All raids are used up first, so the five found after the purchase must come from it.
        while (PetTries.Raids.Take()) { }
        Memberships.PetVIPEnd.Value = TimeServices.Instance.GetTimeStampSeconds() + 60;
        PetVip.Bought(ProductRow.Get(Memberships.PetVip));
        Assert.Equal((5, 5), (PetEggs.Count, PetTries.Raids.Left));
        Progress.SelectLevel.Value = 30;
        // The membership has time left, but below its level it doesn't count.
        Assert.False(PetVip.IsVip);
    }

    [Fact]
    public void TheTabCallsForEggsForTheStrongestAndForRaids()
    {
        Assert.True(PetsManager.HasNews);
        // OpenEgg returns null when eggs or sites run out; three eggs fit into four sites, so here
        // it is the eggs.
        while (Pets.OpenEgg() is not null) { }
        PetsManager.PetSiteData.Value = "";
        // No egg and no pet is left, so only the raids can still be calling.
        Assert.True(PetsManager.HasNews);
        while (PetTries.Raids.Take()) { }
        Assert.False(PetsManager.HasNews);
        Set(new(false, 1), "1001#2");
        // A stored pet while no one is deployed is news by itself, until the strongest are sent
        // out.
        Assert.True(PetsManager.HasNews);
        Pets.AutoDeployPets();
        Assert.False(PetsManager.HasNews);
    }

    /// <summary>Two cost 2 tickets, one 3, and the finest 6.</summary>
    [Theory]
    [InlineData(3, "1001 1002 1004 1003")]
    [InlineData(4, "1001 1002 1003 1004")]
    public void TheHatcheryShowsFirstWhatLeavesTicketsOver(int tickets, string kinds) =>
        Assert.Equal(kinds, string.Join(' ', Pets.GetHatcheryList(tickets).Select(static pet => pet.Kind.ID[4..])));

    [Fact]
    public void TheOwnersLevelMakesPetsStronger()
    {
        var pet = PetObj.Born(PetsListRow.Get("Pet_1001"), 4);
        Progress.SelectLevel.Value = 99;
        // The same object gives new figures as the player rises, so they are worked out when read.
        // Only full hundreds count: 482 HP at 99, 25 more at 199 and 25 more again at 250.
        Assert.Equal((107, 482, 1069), (pet.Attack, pet.HP, pet.Power));
        Progress.SelectLevel.Value = 199;
        Assert.Equal((108, 507, 1106), (pet.Attack, pet.HP, pet.Power));
        // A pet with an OwnerLevel of its own follows that and not the player's.
        Assert.Equal(532, (pet with { OwnerLevel = 250 }).HP);
    }

    [Fact]
    public void EveryChanceThatIsShownIsTrue()
    {
        var drawn = Enumerable.Range(0, 20000).Select(static _ => PetDraw.GetRandomPetObj(isVip: false, ownerLevel: 31)).CountBy(static pet => pet.Quality).ToDictionary();
        // Of 20000 draws, a count divided by 200 is a percentage. A shown 5 may come out between 4
        // and 6, that is 800 to 1200 draws. A quality that was never drawn makes the lookup throw.
        foreach (var (quality, chance) in PetDraw.ChancesOf(isVip: false).Index()) Assert.InRange(drawn[(PetQuality)quality] / 200f, chance * 0.8f, chance * 1.2f);
    }

    private static void Set(PetPlace place, string pet)
    {
        // "-" leaves the site as it is. The level is the single character after the #, so this
        // form has room for one digit only.
        if (pet != "-") (place.IsDeploy ? Pets.Deployed : Pets.Stored)[place.Site] = PetObj.Born(PetsListRow.Get("Pet_" + pet[..4]), pet[5] - '0');
    }

    private static string Read(PetPlace place) => Pets[place] is { } pet ? $"{pet.Kind.ID[4..]}#{pet.Level}" : "-";
}
