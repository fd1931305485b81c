namespace Soak.Tests;

/// <summary>The first days of a stray: tools/soak stray goes on for months, and tells what led to a trouble.</summary>
public sealed class StrayTests
{
    [Theory]
    [MemberData(nameof(Rounds.Seeds), MemberType = typeof(Rounds))]
    public void AllAddsUpAndLeadsHomeWhateverGoesWrong(int seed)
    {
        var diary = Go(taps: 500, seed);
        Assert.True(diary.Troubles.Count == 0, $"tools/soak stray {diary.Tap} {seed}: {string.Join('\n', diary.Troubles)}");
        Assert.True(diary[Topic.Booked, "levels won"] > 0 && diary[Topic.Wire, "LostAnswer"] > 0, "nothing was at stake");
    }

    [Fact]
    public void ASeedRepeatsARun() => Assert.Equal(Go(taps: 60, seed: 2).Lines, Go(taps: 60, seed: 2).Lines);

    private static Diary Go(int taps, int seed)
    {
        using var stray = new Stray(seed);
        stray.Go(taps);
        return stray.Diary;
    }
}
