/*
 * Plays the airship race against a fake server and reads the outcome from the windows, the stock
 * and the calls that the fake has counted. Begin writes the state of the race into the fake before
 * it starts the game, which then learns of it on the way to the home page. The tests open the race
 * window themselves and let the robot run until its animations and claims are through.
 */
namespace Game.Tests;

/// <summary>What the airship race does otherwise than the boat race.</summary>
public sealed class AirshipRaceTests : GameTest
{
    private readonly FakeServer server = new();
    private readonly FakeRace race;

    public AirshipRaceTests()
    {
        // Seven cups are needed to arrive, and only the first place is paid.
        race = new FakeRace(server, "airship", "airshipRaceID") { Goal = 7, Prizes = 1 };
        Progress.SelectLevel.Value = 60;
        TasksManager.IsShowTaskWindow.Value = true;
    }

    private static ActivitiesAirshipRace Ships => ActivitiesAirshipRace.Instance;

    /// <param name="best">The cups of the best rival.</param>
    [Theory]
    [InlineData(1, 7, 3, true, 2)]
    [InlineData(3, 7, 3, true, 3)]
    [InlineData(2, 6, 7, false, 2)]
    public void OnlyTheWinnerGetsTheChestAndGoesOn(int stage, int cups, int best, bool isWon, int next)
    {
        Begin(stage, cups, [best, 1]);
        // Taken before the window opens, as opening it is what claims the result. The chest brings
        // boosters and no coins, so the wallet must not move.
        var (helpers, coins) = (CountHelpers(), Wallet.Coin.Value);
        UIManager.OpenUIWindow<AirshipRaceListWindow>();
        Robot.Run(5);
        // The reward is asked for once, won or lost. A win leads from stage 1 to 2, but stage 3
        // stays 3 as there is none above it; a loss in stage 2 keeps the player there.
        Assert.Equal((isWon, !isWon, next, 1), (CountHelpers() > helpers, Robot.Sees("ActivitiesRaceFailWindow"), Ships.Stage, race.CountCalls("getreward")));
        Assert.Equal(coins, Wallet.Coin.Value);
    }

    [Fact]
    public void WhoIsAheadWhenTimeIsOverHasNotArrived()
    {
        race.EndTime = "1000";
        Begin(stage: 1, cups: 5, [4, 3, 2, 1]);
        // An end of 1000 is long past, so the race is over from the start. With 5 cups against 4
        // the player leads, rank 1, but hasn't reached 7, and the prize is empty.
        Assert.Equal((ActivitieState.Finished, 1, ""), (Ships.GetState(), Ships.Mine!.WinRank, Ships.GetPrize()));
    }

    [Fact]
    public void ALostLevelLetsTheShipSink()
    {
        Begin(stage: 2, cups: 4, [5, 3, 2]);
        // This look makes 4 the number of cups seen last, from which the second opening has to
        // start.
        Look();
        UIManager.CloseUIWindow<AirshipRaceListWindow>(isPlayAnim: false);
        LevelResult.Begin();
        LevelResult.Fail(0);
        Robot.Run(0.2f);
        // The loss has reached the server within 0.2 seconds, 4 - 1 = 3, and leaves no win waiting
        // to be shown.
        Assert.Equal((3, 0), (race.Cups, WinCounts.Get(nameof(ActivitiesAirshipRace))));
        UIManager.OpenUIWindow<AirshipRaceListWindow>();
        // No time has passed since the window opened, so it still shows the old count; two seconds
        // later the ship has sunk to 3 and its way is shorter.
        Assert.Equal("4/7", Own().TxtCount.Value);
        var height = Own().Way.Size.Y;
        Robot.Run(2);
        Assert.Equal(("3/7", true), (Own().TxtCount.Value, Own().Way.Size.Y < height));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(4, true)]
    public void WhoeverGivesUpALevelIsToldThatTheShipWillSink(int cups, bool isTold)
    {
        Begin(stage: 2, cups, [5, 3, 2]);
        GameEntry.ChangeScene(ApplicationManager.GameScene);
        Robot.RunUntil(static () => !GameEntry.IsLoadingScene && GameManager.Instance.Exists(), "the level");
        Robot.AwaitBoard();
        GameQuitWindow.Ask();
        Robot.Run(1);
        var loss = UIManager.GetUI<GameQuitWindow>()!.Loss;
        // Without cups there is nothing to lose, so both the icon and the sentence stay away.
        Assert.Equal((isTold, isTold), (loss.AirshipIcon.ActiveSelf, loss.TxtDesc.Value.Contains("airship height", StringComparison.Ordinal)));
    }

    private void Begin(int stage, int cups, int[] others)
    {
        (race.Id, race.Stage, race.Cups, race.Others) = ("airship-1", stage, cups, others);
        StartScene.EnterGame.Value = true;
        Start(server);
        Robot.AwaitHome();
    }

    private void Look()
    {
        UIManager.OpenUIWindow<AirshipRaceListWindow>();
        Robot.Run(2);
    }

    private static AirshipRaceListRow Own()
    {
        List<AirshipRaceListRow> lanes = [];
        UIManager.GetUI<AirshipRaceListWindow>()!.Object.CollectInChildren(lanes);
        // Single throws unless exactly one lane is the player's.
        return lanes.Single(static lane => lane.Info!.IsMine);
    }

    /// <summary>
    /// Sums all kinds of booster, so that it doesn't matter which of them the chest holds.
    /// </summary>
    private static int CountHelpers() => Enum.GetValues<BoosterType>().Sum(Stock.GetBoosterCountByType);
}
