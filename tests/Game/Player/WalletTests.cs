namespace Game.Tests;

/// <summary>The player never has less than nothing, nor more lives than fit.</summary>
public sealed class WalletTests : GameTest
{
    private static UserData User => UserData.Instance;
    private readonly List<GameEventEnum> changes = [];

    public WalletTests()
    {
        foreach (var change in (ReadOnlySpan<GameEventEnum>)[GameEventEnum.CoinChange, GameEventEnum.LifeChange, GameEventEnum.StarChange])
            GlobalEvent.AddEvent(change, _ => changes.Add(change));
    }

    [Fact]
    public void WhoHasTooLittleKeepsIt()
    {
        User.AddCoin(99, notify: false);
        Assert.False(User.ReduceCoin(100));
        User.AddStar(3, notify: false);
        Assert.False(User.ReduceStar(5, notify: true));
        Assert.Equal((99, 3), (User.GetCoin(), User.GetStar()));
        Assert.Empty(changes);

        Assert.True(User.ReduceCoin(99));
        Assert.True(User.ReduceStar(3, notify: true));
        User.AddStar(-10, notify: false);
        Assert.Equal((0, 0), (User.GetCoin(), User.GetStar()));
        Assert.Equal([GameEventEnum.CoinChange, GameEventEnum.StarChange], changes);
    }

    [Fact]
    public void LivesFitAsLongAsThePassLasts()
    {
        Assert.Equal(5, User.GetLife());
        User.SetTownPassEndtime(TimeServices.Instance.GetTimeStampSeconds() + 2);
        User.AddLife(5, notify: true);
        Assert.Equal(8, User.GetLife());

        Robot.Run(2.1f);
        Assert.Equal(8, User.GetLife());
        User.AddLife(1, notify: true);
        Assert.Equal(5, User.GetLife());

        for (var times = 0; times < 6; times++) User.ReduceLife(notify: false);
        Assert.Equal(0, User.GetLife());
        Assert.Equal([GameEventEnum.LifeChange, GameEventEnum.LifeChange], changes);
    }

    [Fact]
    public void HelpersAreCountedByKind()
    {
        User.ChangeBoosterCountByType(BoosterType.Booster1, 3);
        User.ChangeBoosterCountByType(BoosterType.Booster2, -10);
        User.ChangeBoosterCountByType(BoosterType.None, 5);
        Assert.Equal([0, 3, 0], [User.GetBoosterCountByType(BoosterType.None), User.GetBoosterCountByType(BoosterType.Booster1), User.GetBoosterCountByType(BoosterType.Booster2)]);

        User.ChangeSpecialItemByType(ItemType.Lightball, -1);
        User.ChangeSpecialItemByType(ItemType.RocketV, 1);
        Assert.Equal([2, 3, 3, 0], [.. new[] { ItemType.Lightball, ItemType.Tnt, ItemType.RocketH, ItemType.RocketV }.Select(User.GetSpecialItemByType)]);
    }

    [Fact]
    public void WhatIsDrawnByLotStays()
    {
        var (name, head) = (User.GetUserName(), User.GetUserHead());
        Assert.Matches("^Player[A-Za-z0-9]{4}$", name);
        Assert.InRange(int.Parse(head), 1, 9);
        Assert.Equal((name, head), (User.GetUserName(), User.GetUserHead()));
        Assert.False(User.IsChangedName());
        User.SetUserName("Ann");
        Assert.True(User.IsChangedName());
    }
}
