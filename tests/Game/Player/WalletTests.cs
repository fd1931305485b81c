/*
 * Checks the limits of what a player owns: coins, stars, lives, boosters and special items, along
 * with the name and head drawn by lot and the way to the shop. The constructor notes three kinds
 * of change events in a list, which tests compare to see who was told of a change. xUnit builds a
 * new instance for each test, so that list starts empty.
 */
namespace Game.Tests;

/// <summary>The player never has less than nothing, nor more lives than fit.</summary>
public sealed class WalletTests : GameTest
{
    private readonly List<GameEventEnum> changes = [];

    public WalletTests()
    {
        // Each pass has its own change variable, so every handler notes its own kind.
        foreach (var change in (ReadOnlySpan<GameEventEnum>)[GameEventEnum.CoinChange, GameEventEnum.LifeChange, GameEventEnum.StarChange])
            GlobalEvent.AddEvent(change, _ => changes.Add(change));
    }

    [Fact]
    public void WhoHasTooLittleKeepsIt()
    {
        Wallet.AddCoin(99, notify: false);
        Assert.False(Wallet.ReduceCoin(100));
        Wallet.AddStar(3, notify: false);
        Assert.False(Wallet.ReduceStar(5, notify: true));
        Assert.Equal((99, 3), (Wallet.Coin.Value, Wallet.Star.Value));
        Assert.Empty(changes);

        // Spending exactly what is there succeeds and leaves 0. Taking 10 more stars stops at 0 as
        // well, and without notify it adds no event.
        Assert.True(Wallet.ReduceCoin(99));
        Assert.True(Wallet.ReduceStar(3, notify: true));
        Wallet.AddStar(-10, notify: false);
        Assert.Equal((0, 0), (Wallet.Coin.Value, Wallet.Star.Value));
        Assert.Equal([GameEventEnum.CoinChange, GameEventEnum.StarChange], changes);
    }

    [Fact]
    public void LivesFitAsLongAsThePassLasts()
    {
        Assert.Equal(5, Lives.Life.Value);
        // While the pass lasts 8 lives fit, so 5 + 5 ends at 8. When it has run out the 8 stay
        // until the next AddLife, which cuts them to 5 although it was to add one.
        Memberships.TownPassEnd.Value = TimeServices.Instance.GetTimeStampSeconds() + 2;
        Lives.AddLife(5, notify: true);
        Assert.Equal(8, Lives.Life.Value);

        Robot.Run(2.1f);
        Assert.Equal(8, Lives.Life.Value);
        Lives.AddLife(1, notify: true);
        Assert.Equal(5, Lives.Life.Value);

        // The sixth reduction finds 0 and leaves it. The two events come from the two calls of
        // AddLife, as the reductions are silent.
        for (var times = 0; times < 6; times++) Lives.ReduceLife(notify: false);
        Assert.Equal(0, Lives.Life.Value);
        Assert.Equal([GameEventEnum.LifeChange, GameEventEnum.LifeChange], changes);
    }

    [Fact]
    public void HelpersAreCountedByKind()
    {
        Stock.ChangeBoosterCountByType(BoosterType.Booster1, 3);
        // Taking 10 from too few leaves 0, and the kind None holds nothing, whatever is added.
        Stock.ChangeBoosterCountByType(BoosterType.Booster2, -10);
        Stock.ChangeBoosterCountByType(BoosterType.None, 5);
        Assert.Equal([0, 3, 0], [Stock.GetBoosterCountByType(BoosterType.None), Stock.GetBoosterCountByType(BoosterType.Booster1), Stock.GetBoosterCountByType(BoosterType.Booster2)]);

        Stock.ChangeSpecialItemByType(ItemType.Lightball, -1);
        Stock.ChangeSpecialItemByType(ItemType.RocketV, 1);
        // RocketV still reads 0 after one was added.
        Assert.Equal([2, 3, 3, 0], [.. new[] { ItemType.Lightball, ItemType.Tnt, ItemType.RocketH, ItemType.RocketV }.Select(Stock.GetSpecialItemByType)]);
    }

    [Fact]
    public void WhatIsDrawnByLotStays()
    {
        var (name, head) = (Profile.UserName.Value, Profile.UserHead.Value);
        Assert.Matches("^Player[A-Za-z0-9]{4}$", name);
        Assert.InRange(int.Parse(head), 1, 9);
        Assert.Equal((name, head), (Profile.UserName.Value, Profile.UserHead.Value));
    }

    /// <summary>
    /// 900 coins pay the price exactly. With 899 nothing is taken, PayByCoin returns false and the
    /// shop opens.
    /// </summary>
    [Theory]
    [InlineData(900, true, 0)]
    [InlineData(899, false, 899)]
    public void CoinsAreSpentOrLeadToTheShop(int coins, bool paid, int left)
    {
        RecordManager.SaveRecord("UserData", "Coin", coins);

        Assert.Equal(paid, Wallet.PayByCoin(900, "add_life", isSound: true));
        Assert.Equal(left, Wallet.Coin.Value);
        Assert.Equal(!paid, UIManager.GetUI<ShopWindow>() is not null);
    }
}
