/*
 * Tests the two kinds of hook other code can add itself to. A Moment runs its parts one after
 * another and reports a failing one as trouble, while a Chain asks its parts in order until one
 * answers that it did something. The last test follows such a chain in the home scene, where it
 * opens one window and goes on to the next when that has closed.
 */
namespace Game.Tests;

public sealed class MomentTests : GameTest
{
    [Fact]
    public void APartThatFailsKeepsNobodyElseFromTheirs()
    {
        var done = 0;
        var moment = new Moment();
        // Added first, so that the count of 1 shows that the round went on after the failure.
        moment.Add(() => throw new InvalidOperationException("once"));
        moment.Add(() => done++);
        moment.Happen();
        Assert.Equal(1, done);
        Assert.Contains("once", Assert.Single(TakeTrouble()));
    }

    [Fact]
    public void TheFirstOfAChainThatDoesSomethingEndsIt()
    {
        var asked = "";
        var chain = new Chain();
        foreach (var (name, hasWork) in new[] { ("a", false), ("b", true), ("c", true) })
            chain.Add(() =>
            {
                // Records who was asked. The third part has work too, but "ab" shows that it
                // wasn't reached.
                asked += name;
                return hasWork;
            });
        Assert.True(chain.Ask());
        Assert.Equal("ab", asked);
    }

    /// <summary>What is shown by itself comes one after another, and again after a new start.</summary>
    [Fact]
    public void HomeShowsOneThingAtATime()
    {
        for (var start = 0; start < 2; start++)
        {
            Start("Home");
            var wanted = new Queue<Action>([static () => UIManager.OpenUIWindow<ShopWindow>(), static () => UIManager.OpenUIWindow<GameSettingsWindow>()]);
            HomeScene.PopUps.Add(() =>
            {
                // False means that there was nothing to do and lets the chain go on to its next
                // part. True ends the round, which keeps the second window waiting.
                if (!wanted.TryDequeue(out var show)) return false;
                show();
                return true;
            });
            Robot.Run(2);
            Assert.True(Robot.Sees(nameof(ShopWindow)));
            Assert.False(Robot.Sees(nameof(GameSettingsWindow)));
            // The second half of a double tap was meant for the window, and must not land on the town.
            Robot.Press(new Vector2(540, 960));
            // Closes the shop while the finger is still down. The settings must come up within 0.1
            // seconds, and the finger is lifted only after that.
            Robot.PressKey(Key.Escape);
            Robot.Run(0.1f);
            Assert.True(Robot.Sees(nameof(GameSettingsWindow)));
            Robot.Release(new Vector2(540, 960));
        }
    }
}
