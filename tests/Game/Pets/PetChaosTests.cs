/*
 * Plays thirty days of random touches on the pet pages and checks the books after each one.
 * ComeToPets makes sure that something about pets is in front, Take counts what the player owns,
 * Touch does one random thing, and Explain demands that the difference between two counts is a
 * single lawful deal. Each day ends with a restart that must change nothing, and the clock, which
 * all starts share, then moves on by a day. One seed feeds both the finger and the game's dice.
 */
namespace Game.Tests;

/// <summary>A month of a finger that strays over all that belongs to pets, and of a game that is closed whenever it likes.</summary>
public sealed class PetChaosTests : GameTest
{
    private const int Days = 30, TouchesADay = 25;

    private readonly FarmClock clock = new();

    private static PetsManager Pets => PetsManager.Instance;

    /// <param name="Worth">How many pets of the first level went into those that the player has.</param>
    private sealed record Count(IReadOnlyList<PetObj> Pets, int Worth, int Eggs, int Coins, int Sites, int Goods, int Raids);

    [Theory]
    [MemberData(nameof(Rounds.Seeds), MemberType = typeof(Rounds))]
    public void PetsComeFromEggsAndLeaveForCoins(int seed)
    {
        Progress.SelectLevel.Value = 120;
        TasksManager.IsShowTaskWindow.Value = true;
        Wallet.Coin.Value = 6000;
        var random = new Random(seed);
        var (hatched, sold) = (0, 0);
        for (var day = 0; day < Days; day++)
        {
            Start("Home", clock);
            // The dice are seeded after each start with a number from the test's own generator, so
            // every day differs but a seed repeats the whole month.
            Dice.Seed(random.Next());
            Robot.Run(2);
            for (var touch = 0; touch < TouchesADay; touch++)
            {
                ComeToPets();
                var before = Take();
                Touch(random);
                // Three times out of four the next touch comes after 0.3 seconds, when movements
                // may still be under way.
                Robot.Run(random.Next(4) == 0 ? 2 : 0.3f);
                var after = Take();
                Explain(before, after);
                if (after.Worth > before.Worth) hatched++;
                if (after.Worth < before.Worth) sold++;
            }
            var last = Take();
            Start("Home", clock);
            // Take builds a new list each time and a record compares lists by reference, so the
            // pets are left out and Worth stands in for them.
            Assert.Equal(last with { Pets = [] }, Take() with { Pets = [] });
            clock.Pass(24 * 60);
        }
        // A month without any hatching, or with neither a sale nor a won raid, would have tested
        // too little.
        Assert.True(hatched > 0 && (sold > 0 || PetStatistics.PetSearchWinTimes.Value > 0), $"{hatched} hatched, {sold} sold");
    }

    private static void Explain(Count before, Count after)
    {
        // The sum covers just the newly opened sites: going from 4 to 6 adds the prices of 5 and
        // 6. A falling count would throw.
        var price = Enumerable.Range(before.Sites + 1, after.Sites - before.Sites).Sum(PetsManager.GetPetSiteOpenPriceByIndex);
        // Merging makes pets vanish too, but it keeps Worth, so this list matters only when Worth
        // has dropped.
        var gone = before.Pets.Where(pet => !after.Pets.Any(other => other.LogicID == pet.LogicID)).ToList();
        if (after.Worth < before.Worth)
        {
            // Worth falls only by a sale, which takes exactly one pet and pays its price.
            var pet = Assert.Single(gone);
            Assert.Equal((before.Worth - WorthOf(pet), before.Coins + pet.SellPrice), (after.Worth, after.Coins));
        }
        else Assert.Equal((before.Worth + before.Eggs - after.Eggs, before.Coins - price), (after.Worth, after.Coins));
        // Goods grow exactly when a raid was won, and the next line rules out that they shrink.
        Assert.Equal(after.Raids > before.Raids, after.Goods > before.Goods);
        Assert.True(after.Goods >= before.Goods);
    }

    private static Count Take()
    {
        List<PetObj> pets = [.. Pets.All];
        return new(pets, pets.Sum(WorthOf), PetEggs.Count, Wallet.Coin.Value, PetsManager.PetSiteOpenCount.Value, StoreManager.Instance.GetStoreCurrCount(), PetStatistics.PetSearchWinTimes.Value);
    }

    /// <summary>
    /// Each level doubles the worth, so two pets of level 3 (4 + 4) equal one of level 4 (8) and
    /// merging leaves the sum alone.
    /// </summary>
    private static int WorthOf(PetObj pet) => 1 << (pet.Level - 1);

    private void ComeToPets()
    {
        // Offers open by themselves, one after another.
        while (UIManager.UIStackManager.GetLastUI(UIType.Normal) is { } window)
        {
            // && binds before ||: any pet window except the club's offer may stay, and so may an
            // alert, whatever its name.
            if (window.UIName.StartsWith("Pet", StringComparison.Ordinal) && window is not PetVipBuyWindow || window is AlertWindow) return;
            UIManager.CloseAllUI(isPlayAnim: false);
            Robot.Run(0.5f);
        }
        if (HomeScenePetsTab.Instance is null && HomeScenePetSearchTab.Instance is null) HomeScene.Instance!.ChangePage(HomeSceneBottom.PetsPage, init: false);
    }

    private void Touch(Random random)
    {
        if (UIManager.UIStackManager.GetLastUI(UIType.Normal) is null && HomeScenePetsTab.Instance is { } page && random.Next(2) == 0)
        {
            // Both may be the same cell, in which case the swipe goes nowhere.
            var (from, to) = (Any(page.Cells), Any(page.Cells));
            if (random.Next(2) == 0) Robot.Tap(Robot.PlaceOf(from.Object));
            else Robot.Swipe(Robot.PlaceOf(from.Object), Robot.PlaceOf(to.Object));
            return;
        }
        List<Button> buttons = [];
        (UIManager.UIStackManager.GetLastUI(UIType.Normal)?.Object ?? HomeScenePetsTab.Instance?.Object ?? HomeScenePetSearchTab.Instance?.Object)?.CollectInChildren(buttons);
        // Without a button there is nothing to draw from, so the empty list must be caught before
        // Any is called. Once in fifteen times Escape is pressed anyway.
        if (buttons.Count == 0 || random.Next(15) == 0) Robot.PressKey(Key.Escape);
        else Robot.Tap(Robot.PlaceOf(Any(buttons).Object));

        T Any<T>(List<T> things) => things[random.Next(things.Count)];
    }
}
