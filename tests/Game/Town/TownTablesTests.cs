/*
 * Checks that talks in the table run only forwards and pay only at their end, and that StepsNeeded
 * reads its separators rightly.
 */
namespace Game.Tests;

public sealed class TownTablesTests : GameTest
{
    [Fact]
    public void ATalkComesToItsEnd()
    {
        Assert.All(new[] { 10001, 10004, 10010, 10030, 10040, 20014 }, id => Assert.True(RoleEventsRow.Get($"{id}").IsStart));
        foreach (var row in RoleEventsRow.Rows)
        {
            // Lines only lead onwards, so none comes back.
            Assert.All([row.Next, .. row.Options ?? []], next => Assert.True(next == 0 || next > row.ID, $"{row.ID} leads to {next}"));
            Assert.True(row.Rewards is null || row.Options is [0], $"{row.ID}: only an answer that ends the talk brings its rewards");
        }
    }

    /// <summary>
    /// With | one finished step is enough, so 4 and 5 meet 3|4. With &amp; each is needed, so the
    /// same two fail 3&amp;4 for want of 3.
    /// </summary>
    [Theory]
    [InlineData("100", false, 1, 2)]
    [InlineData("3|4", true, 4, 5)]
    [InlineData("3&4", false, 4, 5)]
    [InlineData("3&4", true, 5, 4, 3)]
    public void AStepIsOnOfferAfterAnyOrAllOfOthers(string needed, bool isMet, params int[] finished) => Assert.Equal(isMet, new StepsNeeded(needed).AreMet(finished));
}
