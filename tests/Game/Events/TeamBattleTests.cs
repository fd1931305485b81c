/*
 * Follows the team battle from the invitation through joining and the standings to the prize,
 * against a FakeCup that plays the server. ComeHome puts the player's team into the server's
 * record and starts the game; after that a test changes the team through TeamService and the
 * contest through cup. The game learns of a changed contest when it asks the server again, as
 * after Battle.Begin or when the list is opened. The team has the id "own" throughout, which is
 * how its row in Teams is recognised.
 */
using System.Text.Json.Nodes;

namespace Game.Tests;

/// <summary>The team battle from the invitation to the prize.</summary>
public sealed class TeamBattleTests : GameTest
{
    private readonly FakeServer server = new();
    private readonly FakeCup cup;

    public TeamBattleTests()
    {
        // The standings travel under "data", the same member in which join returns the id, so
        // FakeCup leaves them out of its answer to join.
        cup = new FakeCup(server, "teambattle", "teamBattleID", "data");
        Progress.SelectLevel.Value = 30;
        TasksManager.IsShowTaskWindow.Value = true;
        // Others open their windows too.
        ActivitiesTeamBattle.Instance.IsInvited = true;
    }

    private static ActivitiesTeamBattle Battle => ActivitiesTeamBattle.Instance;

    [Fact]
    public void OnlyAFullTeamJoinsAndItsGiftComesOncePerBattle()
    {
        // One member short of the ten needed: the tap brings a hint, and no join call reaches the
        // server.
        ComeHome(members: 9);
        UIManager.OpenUIWindow<TeamBattleInfoWindow>();
        Robot.Run(0.7f);
        Robot.Tap("btnObj");
        Robot.Run(0.3f);
        Assert.Equal((Texts.Get("txt_tips_41"), 0), (UIManager.GetUI<GameTipsWindow>()!.TextDesc.Value, cup.CountCalls("join")));
        TeamService.Instance.SetSelfTeamInfo(Team("own", 10));
        Robot.Tap("btnObj");
        Robot.Run(0.7f);
        // The gift comes first, so the list is not open yet while the reward is still showing.
        Assert.Equal((false, true, ActivitieState.Continue), (Robot.Sees("TeamBattleListWindow"), RewardManager.Instance!.CheckHaveReward(), Battle.GetState()));
        Assert.Equal("own", (string?)server.Calls.Last(static call => call.Function == "activities/teambattle_join").Message["TeamID"]);

        // Out of the team, and in again before the battle ends.
        cup.Id = "";
        TeamService.Instance.SetSelfTeamInfo(null);
        Robot.Run(0.3f);
        Assert.Equal(ActivitieState.Open, Battle.GetState());
        // Joining again gives a new id, "teambattle-2", but the end time stays the same. No gift
        // comes this time, and the list opens at once.
        TeamService.Instance.SetSelfTeamInfo(Team("own", 10));
        UIManager.OpenUIWindow<TeamBattleInfoWindow>();
        Robot.Run(0.7f);
        Robot.Tap("btnObj");
        Robot.Run(0.7f);
        Assert.Equal((true, ActivitieState.Continue), (Robot.Sees("TeamBattleListWindow"), Battle.GetState()));
        // The gift is 30 minutes of lives; a second one added to it would exceed the upper bound.
        Assert.InRange(CountDownTimerManager.Instance.GetCountDownTimer(Lives.UnlimitedLifeName)!.GetLeaveTime(), 29 * 60, 30 * 60);
    }

    [Fact]
    public void WhoeverHasNoTeamIsLedToOneWhateverStillFlies()
    {
        ComeHome(members: 10);
        TeamService.Instance.SetSelfTeamInfo(null);
        // A reward icon still in flight must not keep the tap from leading to the team page.
        RewardManager.Instance!.CreateIcon(Vector2.Zero, 1);
        UIManager.OpenUIWindow<TeamBattleInfoWindow>();
        Robot.Run(0.7f);
        Robot.Tap("btnObj");
        Assert.Equal(HomeSceneBottom.TeamPage, HomeSceneBottom.Instance!.SelectBtnIndex);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoeverWentToFindATeamIsInvitedOnceMoreWithIt(bool wantsToJoin)
    {
        ComeHome(members: 10);
        TeamService.Instance.SetSelfTeamInfo(null);
        UIManager.CloseAllUI(isPlayAnim: false);
        UIManager.OpenUIWindow<TeamBattleInfoWindow>();
        Robot.Run(0.7f);
        Robot.Tap(wantsToJoin ? "btnObj" : "btnClose");
        Robot.Run(1);
        Assert.False(ComesBack());
        // A team alone is not enough for a new invitation: it comes only when CountMembers adds
        // the last member needed, and only to a player who had tapped to join.
        TeamService.Instance.SetSelfTeamInfo(Team("own", ActivitiesTeamBattle.FewestMembers - 1));
        Assert.False(ComesBack());
        TeamService.Instance.CountMembers(1);
        Assert.Equal(wantsToJoin, ComesBack());
        if (wantsToJoin) Robot.Tap("btnClose");
        Assert.False(ComesBack());

        // The invitation is looked for on returning to the home page, so each check leaves that
        // page and comes back.
        bool ComesBack()
        {
            HomeSceneBottom.Instance!.ChangeHomePage(HomeSceneBottom.TeamPage, init: false);
            Robot.Run(1);
            HomeSceneBottom.Instance.ChangeHomePage(HomeSceneBottom.HomePage, init: false);
            Robot.Run(1);
            return Robot.Sees(nameof(TeamBattleInfoWindow));
        }
    }

    /// <param name="coins">Of the team's place.</param>
    /// <param name="balls">Of the player's own place in it.</param>
    [Theory]
    [InlineData(1, 1, 800, 2)]
    [InlineData(5, 4, 100, 0)]
    [InlineData(6, 1, 0, 2)]
    [InlineData(7, 9, 0, 0)]
    public void BothPlacesArePaidOnce(int place, int ownPlace, int coins, int balls)
    {
        // The two prizes are independent: a team in place 6 gets no coins, yet its best player
        // still gets two balls. Place 5 is still paid, with 100 coins.
        ComeHome(members: 12);
        (cup.Id, cup.IsOver) = ("battle-1", true);
        cup.Standings = () => Teams(place, ownPlace);
        Battle.Begin();
        Robot.Run(0.2f);
        var before = Stock.GetSpecialItemByType(ItemType.Lightball);
        UIManager.OpenUIWindow(Battle.GetWindow(Battle.GetState()));
        Robot.Run(5);
        cup.BreakOff("getreward", isHeard: true);
        Robot.Tap("btnClaim");
        Robot.Run(0.5f);
        // The server has closed the battle, but its answer was lost, so the player sees a message
        // and has no coins yet.
        Assert.Equal((0, true), (Wallet.Coin.Value, Robot.Sees("GameTipsWindow")));
        TakeTrouble();
        Battle.Begin();
        Robot.Run(1);
        // The next Begin pays what is owed. The state is Open because the server no longer holds
        // an id for this player.
        Assert.Equal((coins, balls, ActivitieState.Open), (Wallet.Coin.Value, Stock.GetSpecialItemByType(ItemType.Lightball) - before, Battle.GetState()));
        Assert.False(Robot.Sees("TeamBattleResultWindow"));
    }

    [Fact]
    public void RowsOvertakeEachOtherFromWhereTheyWereSeen()
    {
        ComeHome(members: 12);
        cup.Id = "battle-1";
        Battle.Begin();
        Robot.Run(0.2f);
        cup.Standings = static () => Teams(place: 8, ownPlace: 1);
        Look();
        Robot.Run(4);
        UIManager.CloseUIWindow<TeamBattleListWindow>(isPlayAnim: false);
        cup.Standings = static () => Teams(place: 2, ownPlace: 1);
        Look();
        var own = UIManager.GetUI<TeamBattleListWindow>()!.TeamList.Mine!;
        // The row starts at the place seen at the last look, and is read here before it has moved
        // to place 2.
        Assert.Equal(8, own.Place);
        Robot.Run(4);
        // Index 1 is the second place, with 1100 - 2 * 50 = 1000 cups, up from 600 at place 8.
        Assert.Equal((2, Battle.Teams[1].TotalCupNum), (own.Place, own.Cups));
    }

    [Fact]
    public void WhoLeavesTheTeamLeavesItsStandings()
    {
        (cup.Id, cup.Standings) = ("battle-1", static () => Teams(place: 2, ownPlace: 1));
        ComeHome(members: 12);
        UIManager.CloseAllUI(isPlayAnim: false);
        Look();
        // The contest is gone from the server and the team from the game, so the open list must
        // close without a result taking its place.
        cup.Id = "";
        TeamService.Instance.SetSelfTeamInfo(null);
        Robot.Run(1);
        Assert.Equal((false, false), (Robot.Sees("TeamBattleListWindow"), Robot.Sees("TeamBattleResultWindow")));
    }

    /// <summary>
    /// The number of members goes in as Capacity, and on it depends whether the team can join.
    /// </summary>
    private static TeamInfo Team(string id, int members) => new() { TeamID = id, Name = "Moonlight", Logo = "Common_icon_team_3", Capacity = members };

    /// <summary>
    /// Builds ten teams in falling order, 50 cups apart, with users only in the player's team. The
    /// others keep their ids when that team moves, so rows can be matched between two looks. The
    /// higher base at place 2 keeps overtaken teams from losing cups: "team_2" goes from 900 in
    /// place 2 to 950 in place 3.
    /// </summary>
    private static JsonArray Teams(int place, int ownPlace) => new([.. Enumerable.Range(1, 10).Select(at => new JsonObject
    {
        ["TeamName"] = $"Team {at}", ["TeamLogo"] = "LogoImg", ["TeamID"] = at == place ? "own" : $"team_{(at < place ? at : at - 1)}", ["TotalCupNum"] = (place == 2 ? 1100 : 1000) - at * 50,
        ["Users"] = at == place ? FakeCup.People([.. Enumerable.Range(0, 12).Select(static index => 50 - index)], ownPlace - 1) : [],
    })]);

    private void ComeHome(int members)
    {
        server.Record["Level"] = 1;
        // This must be set before Start, so that the player already has the team when the game
        // comes up.
        server.Record["TeamInfo"] = new JsonObject { ["TeamID"] = "own", ["Name"] = "Moonlight", ["Capacity"] = members };
        StartScene.EnterGame.Value = true;
        Start(server);
        Robot.AwaitHome();
        Robot.Run(0.5f);
    }

    private void Look()
    {
        UIManager.OpenUIWindow<TeamBattleListWindow>();
        Robot.Run(0.3f);
    }
}
