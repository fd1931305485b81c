namespace Soak.Tests;

/// <summary>The first levels of a new player: tools/soak journey goes on from there.</summary>
public sealed class JourneyTests
{
    /// <param name="seed">Chooses the player's habits too: quick or slow, attentive or not, with or without mishaps.</param>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(7)]
    public void WhateverThePlayersHabitsAllComesThatComesOnce(int seed)
    {
        using var journey = new Journey(seed);
        journey.Go(last: 7);
        Assert.True(journey.Diary.Troubles.Count == 0, $"tools/soak journey 7 {seed}: {string.Join('\n', journey.Diary.Troubles)}");
    }
}
