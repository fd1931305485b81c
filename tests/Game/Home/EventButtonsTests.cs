namespace Game.Tests;

/// <summary>How the buttons of events share the sides of the home page.</summary>
public sealed class EventButtonsTests : GameTest
{
    private IReadOnlyList<FakeEvent> made = [];

    [Fact]
    public void WhatIsOpenStandsAtTheSidesWithTheMostUrgentOnTop()
    {
        Open(6);
        Ask(0, 1, 2, 3);
        Assert.Equal(["0 2", "1 3"], Sides());

        // Who comes later finds a place at the shorter side, and nobody changes sides.
        Ask(0, 1, 2, 4);
        Assert.Equal(["0 2", "1 4"], Sides());
        made[4].SuccIcon.SetActive(true);
        Ask(1, 2, 4, 5);
        Assert.Equal(["2 5", "4 1"], Sides());

        // Unless one of them would be left alone.
        Ask(4, 1);
        Assert.Equal(["1", "4"], Sides());
        Ask();
        Assert.Equal(["", ""], Sides());

        // Whoever comes back is found where it was, though another is more urgent now.
        Ask(4, 1);
        Assert.Equal(["1", "4"], Sides());
    }

    [Fact]
    public void WhatDoesntFitWaitsBehindAButtonAndShowsItsNews()
    {
        Open(12);
        Ask([.. Enumerable.Range(0, 12)]);
        Assert.Equal(["0 2 4 6", "1 3 5 more"], Sides());
        Assert.False(Robot.Sees("11"));
        made[11].SuccIcon.SetActive(true);
        Robot.Run(0.5f);
        Assert.True(Robot.Find("btnMore")!.Get<EventButton>()!.SuccIcon.IsActive);

        foreach (var close in new Action[] { () => Robot.PressKey(Key.Escape), () => Robot.Tap("btnMore") })
        {
            Robot.Tap("btnMore");
            Robot.Run(0.5f);
            Assert.True(Robot.Sees("11"));
            close();
            Robot.Run(0.5f);
            Assert.False(Robot.Sees("11"));
        }

        Ask([.. Enumerable.Range(4, 8)]);
        Assert.Equal(8, string.Join(' ', Sides()).Split(' ').Length);
        Assert.False(Robot.Sees("btnMore"));
    }

    /// <summary>Some are known at once, others when the server has answered, and by then all may have another order.</summary>
    [Fact]
    public void EachIsFoundAtItsSideAfterARestart()
    {
        Open(7);
        Ask(1, 2);
        Ask(0, 1, 2, 3, 4, 5);
        Assert.Equal(["0 1 4", "2 3 5"], Sides());
        Ask(0, 1);
        Assert.Equal(["1", "0"], Sides());

        // Whoever had to make room stays there, also when others come back.
        Robot.Run(10);
        Ask(0, 1, 2);
        Assert.Equal(["1", "0 2"], Sides());

        StartEmpty();
        Open(7);
        foreach (var urgent in (int[])[2, 3, 4]) made[urgent].SuccIcon.SetActive(true);
        Ask(0, 2);
        Assert.Equal(["0", "2"], Sides());
        Ask(0, 1, 2);
        Assert.Equal(["1", "2 0"], Sides());
        Ask(0, 1, 2, 3, 4, 5, 6);
        Assert.Equal(["4 1 6", "2 3 0 5"], Sides());
    }

    private void Open(int count)
    {
        made = FakeEvent.OpenHome(DataFolder, count);
        Robot.Run(1.5f);
    }

    private void Ask(params int[] open)
    {
        for (var i = 0; i < made.Count; i++) made[i].IsWanted = open.Contains(i);
        Robot.Run(1);
    }

    /// <summary>What stands at the left and at the right, from top to bottom.</summary>
    private string[] Sides() => [.. new[] { "leftSide", "rightSide" }.Select(side => string.Join(' ', Robot.Find(side)!.Children
        .Where(static button => button.IsActive).OrderByDescending(static button => button.Position.Y).Select(static button => button.Name.Replace("btnMore", "more"))))];
}
