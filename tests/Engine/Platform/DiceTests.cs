/*
 * Checks that weighted picking follows the weights: at 1 against 3, about 1000 of 4000 draws are
 * "seldom", and a list with only zero weights gives null.
 */
namespace Engine.Tests;

public sealed class DiceTests : EngineTest
{
    [Fact]
    public void WhatWeighsMoreComesMoreOften()
    {
        (string Name, int Weight)[] lots = [("never", 0), ("seldom", 1), ("often", 3)];
        var drawn = Enumerable.Range(0, 4000).Select(_ => Dice.Pick(lots, static lot => lot.Weight).Name).CountBy(static name => name).ToDictionary();
        Assert.Equal(["often", "seldom"], drawn.Keys.Order());
        Assert.InRange(drawn["seldom"], 900, 1100);
        Assert.Null(Dice.Pick<string>(["never"], static _ => 0));
    }
}
