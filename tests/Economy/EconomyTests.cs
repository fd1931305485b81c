/*
 * Checks the game's economy by looking through its tables and by letting simulated players win
 * level after level on a clock that the tests move. The Find methods return what they object to,
 * so an empty result is a success. Open starts the game in the test's folder and gathers the
 * errors it logs, and Dispose fails the test if there were any.
 */
using Game;

namespace Economy.Tests;

public sealed class EconomyTests : IDisposable
{
    /// <summary>
    /// In minutes: 1440.
    /// </summary>
    private const int Day = 24 * 60;

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();
    private readonly List<string> errors = [];

    public void Dispose()
    {
        Statics.Reset();
        folder.Delete(true);
        // Comes last, so that a failure here leaves neither the statics nor the folder behind.
        Assert.Empty(errors);
    }

    [Fact]
    public void NothingOnTheFarmIsOutOfReachOrWorthless()
    {
        Open(new WorldClock(1));
        Assert.Empty(TableCheck.Find());
        Assert.Empty(PaceCheck.Find());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void EveryPlayerFindsSomethingToDoAndToBuyOnTheWayToTheLastLevel(int habit)
    {
        var clock = new WorldClock(1);
        Open(clock);
        Assert.Empty(Troubles.Find(Player.PlayAll(clock, Habit.All[habit])));
    }

    [Fact]
    public void WhoFollowsTheHammerRestoresTheTownStepByStepAndHasHensBefore()
    {
        var clock = new WorldClock(1);
        Open(clock);
        Assert.Empty(HammerCheck.Find(Player.PlayAll(clock, lastLevel: HammerCheck.LastLevel, followsHammer: true)));
    }

    [Fact]
    public void NoGoodComesFromNowhereOrGetsLostWhenTheClockIsWrongAndTheGameIsClosed()
    {
        // Fixed seeds make each run the same, so a mistake can be found again.
        var (clock, dice) = (new WorldClock(3), new Random(3));
        Open(clock);
        var player = new Player(clock);
        for (var level = 1; level <= 200; level++)
        {
            player.Win(level);
            if (dice.Next(3) == 0) HurryEverything();
            // The clock jumps by up to three days, back as well as forward.
            if (dice.Next(4) == 0) clock.Pass(dice.Next(-3 * Day, 3 * Day));
            // Only the game is opened anew. The player and the diary go on, so goods are counted
            // across the break.
            if (dice.Next(4) == 0) Open(clock);
        }
        Assert.Empty(player.Diary.Mistakes);
        // Keeps the test from passing on an idle farm: in the last 20 days the player must still
        // have waited for something.
        Assert.NotEmpty(player.Diary.Days.TakeLast(20).SelectMany(day => day.Waits));
    }

    private static void HurryEverything()
    {
        for (var land = 1; land <= FarmLands.Count; land++) FarmLands.Instance.MakeRipe(land);
        foreach (var pen in Farm.Pens) FarmPouls.Instance.MakeReady(pen.ID);
        // A workshop without goods is passed over, and of several goods only the first is
        // finished.
        foreach (var building in Farm.Workshops)
            if (building.GoodsList is [var first, ..]) building.Finish(first);
    }

    private void Open(WorldClock clock)
    {
        GameStart.OpenEmpty(folder.FullName, clock);
        EngineLog.Written += (kind, text, _) =>
        {
            if (kind >= LogKind.Error) errors.Add(text);
        };
    }
}
