/*
 * Plays the gold cup against a fake server whose answers are built from the fields of the test.
 * The constructor registers one answer for each function; they read and change id, cups and added,
 * while better and isOver are set by a test to choose the place and the end. ComeHome starts the
 * game against that same server, so a test can call it again to see what outlasts a restart.
 * Several tests let an answer get lost after the server has acted, and then check that a gift or
 * prize is still paid exactly once.
 */
using System.Text.Json.Nodes;

namespace Game.Tests;

/// <summary>The gold cup from joining to the prize, on a server with twelve others.</summary>
public sealed class GoldCupTests : GameTest
{
    private readonly FakeServer server = new();
    private string id = "cup-1";
    /// <summary>
    /// The first is the player's total on the server, the second only what the last addcup call
    /// brought.
    /// </summary>
    private int cups, added;

    /// <summary>How many of the others have more cups.</summary>
    private int better;

    private bool isOver;

    public GoldCupTests()
    {
        Progress.SelectLevel.Value = 30;
        TasksManager.IsShowTaskWindow.Value = true;
        server.Answers["activities/goldencup_getinfo"] = _ => Say(new()
        {
            ["openTime"] = new JsonArray(new JsonObject { ["index"] = 1, ["startDay"] = 1, ["startHour"] = 0, ["startMin"] = 0, ["endDay"] = 7, ["endHour"] = 23, ["endMin"] = 59 }),
            ["endTime"] = EndTime, ["goldCupID"] = id,
        });
        server.Answers["activities/goldencup_join"] = _ =>
        {
            // This runs even when the answer gets lost, so after a restart getinfo names the cup
            // that the player has joined.
            id = "cup-1";
            return Say(new() { ["data"] = id, ["endTime"] = EndTime });
        };
        server.Answers["activities/goldencup_addcup"] = message =>
        {
            added = (int)message["AddCount"]!;
            cups += added;
            return Say([]);
        };
        server.Answers["activities/goldencup_getList"] = _ => Say(new() { ["data"] = new JsonArray([.. Rows()]) });
        server.Answers["activities/goldencup_getReward"] = _ =>
        {
            id = "";
            return Say([]);
        };
    }

    private static ActivitiesGoldCup Cup => ActivitiesGoldCup.Instance;

    /// <summary>
    /// The time is in milliseconds since 1970, so "1000" lies long in the past.
    /// </summary>
    private string EndTime => isOver ? "1000" : "1799100000000";

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoJoinsGetsAnHourOfLivesOnce(bool isAnswerLost)
    {
        id = "";
        ComeHome();
        if (isAnswerLost) server.BreakOff("activities/goldencup_join", isHeard: true);
        Cup.Join(static _ => { });
        Robot.Run(0.2f);
        TakeTrouble();
        ComeHome();
        Assert.Equal(ActivitieState.Continue, Cup.GetState());
        // The timer counts seconds. One hour gives at most 3600, and a second gift added to it
        // would leave the range; the lower bound allows for time that has passed.
        Assert.InRange(CountDownTimerManager.Instance.GetCountDownTimer(Lives.UnlimitedLifeName)!.GetLeaveTime(), 3000, 3600);
    }

    [Fact]
    public void HardLevelsBringMoreCups()
    {
        ComeHome();
        LevelResult.Begin();
        LevelResult.Win(new LevelWin(0, 0, Points: 5));
        Robot.Run(0.2f);
        Assert.Equal((5, 5), (added, WinCounts.Get(nameof(ActivitiesGoldCup))));
    }

    /// <param name="coins">What the place brings.</param>
    /// <param name="lightballs">What the second chest brings.</param>
    [Theory]
    [InlineData(60, 0, 1000, 1, 1)]
    [InlineData(45, 3, 400, 1, 0)]
    [InlineData(44, 10, 0, 0, 0)]
    [InlineData(0, 12, 0, 0, 0)]
    public void APlaceAndEnoughCupsArePaidOnce(int own, int ahead, int coins, int lightballs, int top)
    {
        (cups, better, isOver) = (own, ahead, true);
        // The place is one more than the number ahead: 45 cups with 3 ahead is place 4, which pays
        // 400 coins. Cups count apart from the place, for 45 reach the second chest and 44 do not.
        ComeHome();
        var result = UIManager.OpenUIWindow<GoldCupResultWindow>()!;
        Robot.Run(2);
        // The cup makes room for a prize, and 15 cups are enough for one.
        Assert.Equal((own > 0, "Over"), (result.Honour.AnchoredPosition.X < 0, result.Time.TxtTime.Value));
        // The server hears of it, and the connection breaks off.
        server.BreakOff("activities/goldencup_getReward", isHeard: true);
        var before = (Wallet.Coin.Value, Stock.GetSpecialItemByType(ItemType.Lightball), ActivitiesGoldCup.WheatCupTop3.Value);
        Robot.Tap("btnClaim");
        Robot.Run(1);
        TakeTrouble();
        // Without an answer nothing is paid yet, though the server has already emptied its id.
        Assert.Equal(before.Item1, Wallet.Coin.Value);
        // The first start pays what is owed, although getinfo no longer names a cup. The second
        // start must add nothing.
        for (var i = 0; i < 2; i++)
        {
            ComeHome();
            Assert.Equal((before.Item1 + coins, before.Item2 + lightballs, before.Item3 + top),
                (Wallet.Coin.Value, Stock.GetSpecialItemByType(ItemType.Lightball), ActivitiesGoldCup.WheatCupTop3.Value));
        }
    }

    [Fact]
    public void RowsOvertakeEachOtherAndTheEndShowsTheResult()
    {
        (cups, better) = (20, 9);
        ComeHome();
        UIManager.OpenUIWindow<GoldCupListWindow>();
        Robot.Run(1);
        UIManager.CloseUIWindow<GoldCupListWindow>(isPlayAnim: false);
        (cups, better) = (50, 4);
        // The list opens with the place and cups last seen, 10 and 20, and only then moves to 5
        // and 50. Without the first look there would be no old place to start from.
        var table = UIManager.OpenUIWindow<GoldCupListWindow>()!.Table;
        Robot.Run(0.4f);
        Assert.Equal(("10", "20"), ($"{table.Mine!.Place}", table.Mine.TxtCount.Value));
        Robot.Run(3);
        Assert.Equal(("5", "50"), ($"{table.Mine!.Place}", table.Mine.TxtCount.Value));
        isOver = true;
        Cup.Begin();
        Robot.Run(2);
        Assert.Equal((false, true), (Robot.Sees("GoldCupListWindow"), Robot.Sees("GoldCupResultWindow")));
    }

    private void ComeHome()
    {
        StartScene.EnterGame.Value = true;
        Start(server);
        Robot.AwaitHome();
    }

    private static string Say(JsonObject data) => new JsonObject { ["code"] = 0, ["data"] = data }.ToJsonString();

    /// <summary>
    /// The others come in falling order and the player last, whatever the place, so the order of
    /// the rows does not give the ranking. With cups at 20 and better at 9, nine rows have 32 down
    /// to 24, three have 10 down to 8, and the player is tenth.
    /// </summary>
    private IEnumerable<JsonNode> Rows()
    {
        for (var i = 0; i < 12; i++) yield return Row($"someone_{i}", i < better ? cups + 12 - i : Math.Max(0, cups - i - 1));
        yield return Row(LoginService.UserID.Value, cups);
    }

    private static JsonObject Row(string user, int count) => new() { ["Name"] = user, ["UserID"] = user, ["CupNum"] = count, ["DisplayHead"] = "2" };
}
