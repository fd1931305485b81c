namespace Soak.Tests;

/// <summary>The first day of many: tools/soak farm plays them all.</summary>
public sealed class FarmMonthTests
{
    [Fact]
    public void TheFirstDayOnTheFarmGoesWellWithNothingButAFinger()
    {
        // Which orders come on a day is luck. This one has some for one good, for two, and for eggs.
        using var month = new FarmMonth(5);
        month.PassDay();
        Assert.Empty(month.Troubles);
        Assert.Empty(month.Missing.Intersect(["Building_200", "Building_300", "crops_2", "Good_1200", "an order for 1 good", "an order for 2 goods", "a bed hurried"]));
    }
}
