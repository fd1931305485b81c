/*
 * Drives the boat race through its windows, from the invitation over the race to the chest or the
 * sorry window, against a fake server. Begin puts cups and rivals into the fake and comes home;
 * ComeHome alone leaves the player outside a race. After that a test changes the fake, which the
 * game only notices when it asks again, and lets the robot run for as long as the windows need.
 * Look opens the race window and Lanes reads the boats in it.
 */
namespace Game.Tests;

/// <summary>The boat race as the player sees it.</summary>
public sealed class BoatRaceTests : GameTest
{
    private readonly FakeServer server = new();
    private readonly FakeRace race;

    public BoatRaceTests()
    {
        race = new FakeRace(server);
        Progress.SelectLevel.Value = 30;
        TasksManager.IsShowTaskWindow.Value = true;
    }

    [Fact]
    public void TheInvitationComesOnceAndLeadsToTheLake()
    {
        ComeHome();
        Robot.RunUntil(() => Robot.Sees("BoatRaceStartWindow"), "the invitation");
        Robot.Run(1);
        Robot.Tap("btnClose");
        Robot.Run(2);
        Assert.False(Robot.Sees("BoatRaceStartWindow"));
        // Makes the next join fail before the server has heard of it. The first Join below
        // therefore ends without a race and with one trouble, and the second goes through.
        race.BreakOff("join", isHeard: false);
        Join();
        Assert.Single(TakeTrouble());
        Assert.False(Robot.Sees("BoatRaceStartWindow") || Robot.Sees("BoatRaceListWindow"));
        Join();
        // Five lanes are the player and four rivals.
        Assert.Equal((true, 5), (Robot.Sees("BoatRaceListWindow"), Lanes().Count));

        void Join()
        {
            var window = UIManager.OpenUIWindow<BoatRaceStartWindow>()!;
            Robot.Run(1);
            Robot.Tap("btnObj");
            // Waits for the window to close and not for a race, so that it serves the failed join
            // as well as the good one.
            Robot.RunUntil(() => !window.IsOpen, "an answer");
            // Or it would flash up once more, as the window fades away.
            Assert.False(window.BtnObj.ActiveSelf);
            Robot.Run(1);
        }
    }

    /// <param name="coins">What the chest brings.</param>
    [Theory]
    [InlineData(15, 1, 500)]
    [InlineData(15, 2, 200)]
    [InlineData(9, 5, 0)]
    public void TheLastLookAtARaceHandsOutItsResult(int cups, int place, int coins)
    {
        // Puts place - 1 rivals ahead with 20 cups and leaves the others at 0: place 2 gives 20,
        // 0, 0, 0 against the player's 15.
        Begin(cups, [.. Enumerable.Range(0, 4).Select(index => index < place - 1 ? 20 : 0)]);
        Look(seconds: 5);
        // A win closes the race window. After a loss the last part is false through the coins
        // alone, so nothing is said here of the window that still lies below the sorry one.
        Assert.Equal((coins, 1, false), (Wallet.Coin.Value, race.CountCalls("getreward"), Robot.Sees("BoatRaceListWindow") && coins > 0));
        Assert.Equal(coins == 0, Robot.Sees("ActivitiesRaceFailWindow"));
        if (coins > 0) return;
        // Closing the sorry window has to take the race window along and make room for the next
        // invitation.
        Robot.Tap("btnClose");
        Robot.Run(1);
        // There is another race already.
        Assert.Equal((false, true), (Robot.Sees("BoatRaceListWindow"), Robot.Sees("BoatRaceStartWindow")));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoWatchesARaceSeesItsEnd(bool isOffline)
    {
        // A minute and a half after the server's time at the start.
        race.EndTime = "1798999290000";
        Begin(9, [14, 11, 4, 2]);
        Look(seconds: 60);
        // Only 60 of the 90 seconds are over, so nothing may be claimed yet. The 45 that follow
        // lead past the end.
        Assert.Equal(0, race.CountCalls("getreward"));
        race.Others = [14, 14, 4, 2];
        // The list then fails once, just when the end is near, and the result must come all the
        // same and be claimed only once.
        if (isOffline) race.BreakOff("getlist", isHeard: false);
        Robot.Run(45);
        Assert.Equal((true, 1), (Robot.Sees("ActivitiesRaceFailWindow"), race.CountCalls("getreward")));
        if (isOffline) TakeTrouble();
    }

    [Fact]
    public void ARaceThatOthersHaveDecidedLooksOver()
    {
        Begin(9, [14, 11, 4, 2]);
        Assert.Equal("Boat race", ReadBeforeALevel());
        // Three rivals have arrived and take all three prizes, so the player's 9 cups can't win
        // any more although time is left.
        race.Others = [15, 15, 15, 2];
        // Makes the game ask for the race again; the 0.2 seconds let the answer come in.
        Boats.Begin();
        Robot.Run(0.2f);
        Assert.Equal("Race over!", ReadBeforeALevel());
        // Behind the sorry window, and after the next race has begun
        Look(seconds: 5);
        Assert.Equal((true, "Race over!"), (Robot.Sees("ActivitiesRaceFailWindow"), UIManager.GetUI<BoatRaceListWindow>()!.TxtGoal.Value));
    }

    [Fact]
    public void BoatsMoveFromWhereTheyWereSeenLastAndKeepTheirLanes()
    {
        Begin(2, [5, 4, 0, 0]);
        // Long enough for the boats to arrive, so that these cups are the ones seen last.
        Look(seconds: 3);
        UIManager.CloseUIWindow<BoatRaceListWindow>(isPlayAnim: false);
        // Kept before the fake changes, to compare with what the lanes show when the window opens
        // again.
        var before = Boats.Users.ToDictionary(static user => user.UserID, static user => user.CupNum);
        (race.Cups, race.Others) = (9, [6, 4, 1, 0]);
        // With no time to run, the lanes must still show the old cups and not the new ones.
        Look(seconds: 0);
        Assert.Equal(before, Lanes().ToDictionary(static lane => lane.Info!.UserID, static lane => int.Parse(lane.TxtCount.Value)));
        // The player goes from third place, 2 behind 5 and 4, to the first with 9. The lanes must
        // stay in their order all the same, or boats would jump sideways.
        var order = Lanes().Select(static lane => lane.Info!.UserID).ToList();
        Robot.Run(3);
        Assert.Equal(order, Lanes().Select(static lane => lane.Info!.UserID));
        Assert.Equal("9", Lanes().Single(static lane => lane.Info!.IsMine).TxtCount.Value);
    }

    [Fact]
    public void WithoutAConnectionTheResultWaits()
    {
        Begin(15, [0, 0, 0, 0]);
        // Only the next request fails. The window says that it is offline and pays nothing; within
        // the six seconds below it has to ask again by itself and pay the 500.
        race.BreakOff("getlist", isHeard: false);
        Look(seconds: 3);
        Assert.Equal((true, 0), (Robot.Sees("offline"), Wallet.Coin.Value));
        Robot.Run(6);
        Assert.Equal(500, Wallet.Coin.Value);
        TakeTrouble();
    }

    /// <summary>What lies below the start window comes up where the button was that opened it.</summary>
    [Theory]
    [InlineData(true, "headIcon", nameof(UserProfileWindow))]
    [InlineData(false, "btnJoin", nameof(BoatRaceStartWindow))]
    public void WhoeverTapsTheLevelTwiceIsNotLedAway(bool isInRace, string button, string window)
    {
        if (isInRace) Begin(2, [5, 4, 0, 0]);
        else ComeHome();
        // Anything that had opened by itself would catch the taps meant for the home page.
        Robot.ClosePopUps();
        // Where the invitation has its button as well.
        var level = Robot.PlaceOf(Robot.Find("btnLevel")!) + new Vector2(60, 0);
        // The second tap falls at different moments of the window's opening. Each time the start
        // window must be the one that is seen, and neither close nor give way to what the tap
        // would hit beneath or upon it.
        foreach (var pause in (float[])[0.1f, 0.4f, 0.7f])
        {
            Robot.Tap(level);
            Robot.Run(pause);
            Robot.Tap(level);
            Robot.Run(0.5f);
            Assert.True(Robot.Sees(nameof(GameStartWindow)), $"{pause}");
            UIManager.CloseAllUI(isPlayAnim: false);
        }
        Robot.Tap(level);
        // Once the window has stood for a while, its buttons must work again: the guard against
        // the second tap may not last.
        Robot.Run(1.2f);
        Robot.Tap(button);
        Robot.Run(0.5f);
        Assert.True(Robot.Sees(window));
    }

    private static ActivitiesBoatRace Boats => ActivitiesBoatRace.Instance;

    private void Begin(int cups, int[] others)
    {
        (race.Id, race.Cups, race.Others) = ("boat-1", cups, others);
        ComeHome();
    }

    private void ComeHome()
    {
        StartScene.EnterGame.Value = true;
        Start(server);
        Robot.AwaitHome();
    }

    private string ReadBeforeALevel()
    {
        UIManager.OpenUIWindow<GameStartWindow>();
        Robot.Run(0.5f);
        var title = UIManager.GetUI<GameStartWindow>()!.Object.GetInChildren<GameStartBoatRaceList>()!.TxtTitle[0].Value;
        UIManager.CloseUIWindow<GameStartWindow>(isPlayAnim: false);
        return title;
    }

    private void Look(float seconds)
    {
        UIManager.OpenUIWindow<BoatRaceListWindow>();
        Robot.Run(seconds);
    }

    /// <summary>
    /// In the order in which the tree is walked, which the test of the lanes relies on.
    /// </summary>
    private static List<RaceLane> Lanes()
    {
        List<RaceLane> lanes = [];
        UIManager.GetUI<BoatRaceListWindow>()!.Object.CollectInChildren(lanes);
        return lanes;
    }
}
