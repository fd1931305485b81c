/*
 * Checks how reward texts are parsed, packed into boxes, turned into board pieces and saved. An
 * entry is a type, a count and an optional time flag joined by '#', and entries are joined by '|'.
 * Read parses, Give parses and saves, and Write turns the result into short text that the data
 * rows can compare.
 */
namespace Game.Tests;

/// <summary>Reward texts are read as a whole or not at all, and what they give is the player's at once.</summary>
public sealed class RewardTests : GameTest
{
    /// <summary>
    /// Only a third field of exactly 1 marks minutes, and only when it is the last: 15#1 is time,
    /// while 15#0, 15#2 and 15#1#1 are plain counts.
    /// </summary>
    [Theory]
    [InlineData("Coin#100", "Coin 100")]
    [InlineData("Life#15#1|Life#15#0|Life#15#2|Life#15#1#1", "Life 15 min,Life 15,Life 15,Life 15")]
    [InlineData("", "")]
    [InlineData(null, "")]
    public void ReadsEntriesInOrder(string? text, string expected) => Assert.Equal(expected, Write(Read(text)));

    /// <summary>
    /// Type names are case-sensitive and may not be numbers. A trailing '|' leaves an empty entry,
    /// which is an error, and a bad last entry also discards the good ones before it.
    /// </summary>
    [Theory]
    [InlineData("Coin")]
    [InlineData("coin#1")]
    [InlineData("1#1")]
    [InlineData("Coin#many")]
    [InlineData("Coin#1|")]
    [InlineData("Coin#1|Life#1#x")]
    public void AMistakeAnywhereGivesNothing(string text) => Assert.ThrowsAny<FormatException>(() => Read(text));

    /// <summary>
    /// Box entries never appear among the packed rewards, even when there are two. Box#0 is still a
    /// box, though an empty one; without a box the type is an empty string and nothing is packed.
    /// </summary>
    [Theory]
    [InlineData("Coin#50|Box#1|Star#3", "1", "Coin 50,Star 3")]
    [InlineData("Box#2|Box#0|Coin#1", "2", "Coin 1")]
    [InlineData("Box#0", "0", "")]
    [InlineData("Coin#1", "", "")]
    public void ABoxAnywherePacksTheRest(string text, string boxType, string packed)
    {
        var reward = new RewardObjs(text);
        Assert.Equal(boxType != "", reward.IsBoxAward);
        Assert.Equal(boxType, reward.BoxReward.BoxType);
        Assert.Equal(packed, Write(reward.BoxReward.Rewards));
        if (reward.IsBoxAward) Assert.Equal(reward.BoxReward.Rewards, reward.RewardList);
    }

    [Fact]
    public void PiecesForTheBoardComeAsOftenAsTheyAreGiven() =>
        Assert.Equal([ItemType.Tnt, ItemType.Tnt, ItemType.Plane], Stock.GetItemTypeByList(Read("Tnt#2|Coin#5|Plane#1|RocketH#0")));

    [Fact]
    public void EverythingIsSavedBeforeItIsShown()
    {
        var events = 0;
        GlobalEvent.AddEvent(GameEventEnum.CoinChange, _ => events++);

        // Without refresh the coins are saved silently; the later Coin#5 raises the single event.
        // The wallet then holds 10 + 5 = 15.
        Give("Coin#10|Star#2|Booster2#1|RocketH#2|Plane#1|SpeedTicket#3|Pet_1002#3|Pet_1001#1", isRefresh: false);
        Assert.Equal(0, events);
        Give("Coin#5", isRefresh: true);
        Assert.Equal(1, events);

        Start(ApplicationManager.HomeScene);
        Assert.Equal((15, 2, 1, 5), (Wallet.Coin.Value, Wallet.Star.Value, Stock.GetBoosterCountByType(BoosterType.Booster2), Stock.GetSpecialItemByType(ItemType.RocketH)));
        Assert.Equal("Good_1501#23", StoreManager.FarmStoreData.Value);
        Assert.Equal("Pet_1002#3|Pet_1001#1", PetsManager.PetsWaiting.Value);
    }

    [Fact]
    public void TimeWithoutLimitAddsUp()
    {
        Give("Life#15#1", isRefresh: true);
        Assert.True(Lives.IsLifeUnlimited);
        Robot.Run(2.5f);
        Give("Life#15#1", isRefresh: true);
        // Two lots of 15 minutes make 1800 seconds, and of the 2.5 seconds played only the 2 whole
        // ones are gone: 1798.
        Assert.Equal(30 * 60 - 2, CountDownTimerManager.Instance.GetCountDownTimer(Lives.UnlimitedLifeName)!.GetLeaveTime());
    }

    private static List<RewardCellData> Read(string? text) => RewardDataManager.Instance.GetRewardListByStr(text);

    private static void Give(string text, bool isRefresh) => RewardDataManager.Instance.SaveRewardDataByList(Read(text), isRefresh);

    private static string Write(IEnumerable<RewardCellData> rewards) =>
        string.Join(',', rewards.Select(static reward => $"{reward.RewardType} {reward.Count}{(reward.IsTime ? " min" : "")}"));
}
