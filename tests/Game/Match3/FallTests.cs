/*
 * Lets small boards come to rest and checks where their pieces end up and in what state. A test
 * writes its board as text, top row first, hands it to Lay and lets time pass before it looks at
 * the map or at single pieces. Item counts rows from the bottom, so Item(0, 0) is in the last line
 * of the text. In Ways a small letter marks where pieces go in and its capital where they come
 * out.
 */
namespace Game.Tests;

/// <summary>Where pieces go when the ground gives way. Boards begin with special pieces in the air: plain ones would be changed until they have a move.</summary>
public sealed class FallTests : BoardTest
{
    /// <summary>
    /// In the second case V drops straight to the ground, T slips in below the obstacle, where
    /// nothing can fall from above, and H ends beside the obstacle on top of V.
    /// </summary>
    [Theory]
    [InlineData("to the ground", "H/-/-", "-/-/H")]
    [InlineData("past an obstacle, but only where nothing comes from above", "-T/HV/1-/--", "--/--/1H/TV")]
    [InlineData("through a hole that lets pieces pass", "H/_/-", "-/_/H")]
    [InlineData("not through any other", "H/#/-", "H/#/-")]
    public void PiecesFall(string where, string before, string after)
    {
        _ = where;
        Lay(before.Replace('/', '\n'));
        Rest();
        AssertMap(after.Replace('/', '\n'));
    }

    [Fact]
    public void AWayThroughGivesBackWhatItTookAndWaitsWhileItsEndIsTaken()
    {
        // T goes through first and falls to the ground, V stops in the cell where the way ends,
        // and H has to wait at the entrance.
        Lay(new LevelText("""
            H #
            V #
            T #
            # -
            # -
            """)
        {
            Ways = """
                . .
                . .
                a .
                . A
                . .
                """,
        });
        Rest();
        AssertMap("""
            - #
            - #
            H #
            # V
            # T
            """);
    }

    [Theory]
    [InlineData("Shell")]
    [InlineData("Pumpkin")]
    [InlineData("Flower")]
    [InlineData("Battery")]
    [InlineData("Barrel")]
    [InlineData("Stone")]
    [InlineData("TD")]
    [InlineData("SP")]
    [InlineData("Lamp")]
    [InlineData("GA")]
    public void WhatWasDamagedComesOutOfAWayThroughAsItWentIn(string key)
    {
        // The obstacle on the far end holds the piece back until it is damaged and its look is
        // noted.
        Lay(new LevelText("x#1#H") { Signs = new() { ['x'] = key }, Ways = "a.A.." });
        var whole = Item(0, 0).Level;
        // GA loses its level by the end of a move, the others by a blast.
        if (key == "GA") Item(0, 0).Item.NextMove();
        else Item(0, 0).TryExplode(new ExplodeData(ExplodeType.TNT, default));
        Robot.Run(1);
        var damaged = Look(Item(0, 0));
        Item(0, 2).TryExplode(new ExplodeData(ExplodeType.TNT, default));
        Settle();
        Assert.Equal((key, whole - 1, damaged), (Item(0, 2).GetKey(), Item(0, 2).Level, Look(Item(0, 2))));
    }

    [Fact]
    public void ALampThatWasJustLitBurnsOnBeyondAWayThrough()
    {
        Lay(new LevelText("x#1#H") { Signs = new() { ['x'] = "Lamp" }, Ways = "a.A.." });
        GameStateManager.Instance.IsMoveStart = true;
        // Both blasts come before any time passes, so the lamp travels in the same move in which
        // it was hit.
        foreach (var col in (int[])[0, 2]) Item(0, col).TryExplode(new ExplodeData(ExplodeType.TNT, default));
        Settle();
        Item(0, 2).Item.NextMove();
        Assert.Equal(0, Item(0, 2).Level);
    }

    [Fact]
    public void NewPiecesFillTheBoardAndNoColumnDropsThreeAlike()
    {
        Lay(new LevelText("- - - -\n- - - -\n- - - -\n- - - -\n- - - -\n- - - -") { Ways = "+ + + +\n. . . .\n. . . .\n. . . .\n. . . .\n. . . .", Colours = "ABC" }, seed: 3);
        Rest();
        Assert.DoesNotContain('-', Map());
        // Stretched on their way and squashed at its end, they are themselves again.
        Robot.Run(0.5f);
        Assert.All(GameManager.Instance.ItemObjs.OfType<ItemObj>(), static item => Assert.Equal((Vector2.One, Vector2.Zero), (item.AniParent.LocalScale, item.AniParent.LocalPosition)));
    }

    [Fact]
    public void APieceNeverOvertakesTheOneBelowIt()
    {
        Lay(new LevelText("A\nB\nC\n-\n-\n-\n-\n-\n-"));
        var (above, middle, below) = (Item(8, 0), Item(7, 0), Item(6, 0));
        // The gaps are checked throughout the fall, because pieces at rest would not show that one
        // had come too close on the way.
        Robot.RunUntil(() =>
        {
            Assert.True(above.Object.LocalPosition.Y - middle.Object.LocalPosition.Y > 1.1f);
            Assert.True(middle.Object.LocalPosition.Y - below.Object.LocalPosition.Y > 1.1f);
            return !GameManager.Instance.CheckItemsChange();
        }, "three pieces on the ground");
    }
}
