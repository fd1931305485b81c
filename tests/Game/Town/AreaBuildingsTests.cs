/*
 * Checks how the steps of the town are offered, paid for with stars and finished, by calling
 * AreaBuildings directly on stored values. GetNextBuildList tells what is on offer, Buy takes the
 * stars and marks the step, and the last step brings the coins and the reward.
 */
namespace Game.Tests;

public sealed class AreaBuildingsTests : GameTest
{
    [Fact]
    public void StepsAreOfferedOneAfterAnotherAndTheLastBringsTheChest()
    {
        Assert.Equal([1], Offered());
        // The stars are the exact sum of all prices, so a step paid twice would leave too few for
        // the last one.
        Wallet.Star.Value = AreaBuildingRow.Rows.Sum(static step => step.Star);
        while (Offered() is [var index, ..])
        {
            Assert.Equal((0, 0), (Wallet.Coin.Value, AreaBuildings.AreaReward.Value));
            var step = AreaBuildingRow.Rows.Single(row => row.Index == index);
            Assert.True(AreaBuildings.Buy(step));
            Assert.False(AreaBuildings.Buy(step));
        }
        Assert.Equal((0, 1000, 1), (Wallet.Star.Value, Wallet.Coin.Value, AreaBuildings.AreaReward.Value));
        Assert.True(AreaBuildings.CheckAllAreasBuildEnd());
    }

    [Fact]
    public void WithoutEnoughStarsNothingIsBuiltAndNothingTaken()
    {
        Wallet.Star.Value = 9;
        Assert.False(AreaBuildings.Buy(AreaBuildingRow.Get("a_1_1")));
        Assert.False(AreaBuildings.Buy(AreaBuildingRow.Get("a_1_2")));
        Assert.Equal((9, false), (Wallet.Star.Value, AreaBuildings.IsFinished(1)));
    }

    [Fact]
    public void StarsOnTheirWayToTheCounterPayNothingYet()
    {
        AreaBuildings.AreaComStr.Value += ",1";
        Wallet.Star.Value = 25;
        // Of the 25 stars 10 are still flying, so 15 count: enough for the step of 10 but not for
        // that of 25.
        WinCounts.Set(WinCounts.Stars, 10);
        // Steps for 10 and 25 stars are on offer.
        Assert.Equal(1, AreaBuildings.CheckCanBuildCount());
    }

    private static List<int> Offered() => [.. AreaBuildings.GetNextBuildList().Select(static step => step.Index)];
}
