/*
 * Follows the talks that wait behind btnRoleEvent: introductions, chats, and a request to help
 * with a level. Come starts the home scene as a new visit, and AtHome waits until it can be used.
 * HearOut then taps through a talk, while Help takes the request up and goes on into its level.
 * The tests compare coins, lives, stars and the saved events afterwards, so records and queued
 * events are set before Come.
 */
namespace Game.Tests;

/// <summary>Townspeople who wait until the player has time for them.</summary>
public sealed class RoleMeetingTests : GameTest
{
    private const int BasilsRequest = 12040;

    [Fact]
    public void StrangersIntroduceThemselvesOneVisitAfterAnother()
    {
        RecordManager.SaveRecord("ConfigData", "MapEventMaxCount", "-1");
        // One person counts as met from the start. The first visit therefore finds 1 and ends with
        // 30 coins, the second finds 2 and ends with 60, and the visit after the loop has nobody
        // left to introduce.
        for (var met = 1; met < RoleListRow.Rows.Count; met++)
        {
            Come(level: 20);
            Assert.Equal(met, RoleMeetings.GetCountRoleCollect());
            Robot.Tap("btnRoleEvent");
            HearOut();
            Assert.Equal(30 * met, Wallet.Coin.Value);
            Assert.False(Robot.Sees("btnRoleEvent"));
        }
        Come(level: 20);
        Assert.False(Robot.Sees("btnRoleEvent"));
    }

    [Fact]
    public void NobodyChatsOrComfortsBeforeTheyHaveIntroducedThemselves()
    {
        RecordManager.SaveRecord("ConfigData", "MapEventMaxCount", "100");
        Progress.SelectLevel.Value = 20;
        RoleMeetings.Lost(null);
        Assert.False(RoleEventManager.IsWaiting(RoleEventType.GameFail));
        Come(level: 20);
        // Many arrivals in a row mustn't pile up introductions, nor let anybody but 1001 chat.
        for (var visit = 0; visit < 50; visit++) RoleMeetings.Arrive();
        // Reads the saved list rather than the live one, and groups the IDs of the speakers by the
        // kind of their talk.
        var waiting = RecordManager.GetStringRecord("MapData", "MapEventListStr", null)!.Split(',').Select(RoleEventsRow.Get).ToLookup(static talk => talk.Kind, static talk => talk.RoleID);
        Assert.Single(waiting[RoleEventType.New]);
        Assert.Equal([1001], waiting[RoleEventType.Talk]);
    }

    [Fact]
    public void WhoHelpsWithALevelIsThankedAndWhoLosesItIsAskedAgain()
    {
        // Everybody counts as met, so no introduction gets in the way of the request.
        RecordManager.SaveRecord("MapData", "RoleCollect", string.Join(',', RoleListRow.Rows.Select(static role => role.ID)));
        RoleEventManager.AddEventToList(RoleEventsRow.Get($"{BasilsRequest}"));
        // A marker: playing the level of the request must leave the player's own saved board
        // untouched.
        LevelDataManage.GameAllItemData.Value = "the board of the player's own level";
        GameTutorialManage.LearntLevel.Value = 19;
        Come(level: 20);
        Wallet.Star.Value = 7;

        Help();
        // The request leads to level 16, although the player's own is 20.
        Assert.Equal((16, 5), (LevelDataManage.Instance.CurrLevel, Lives.Life.Value));
        Robot.PressKey(Key.Escape);
        Robot.Run(1);
        UIManager.GetUI<GameQuitWindow>()!.OnClickQuit();
        AtHome();
        // Giving up costs no life and isn't counted as a failure, and the request can be taken up
        // again.
        Assert.Equal((5, 0), (Lives.Life.Value, LevelStatistics.TotalLevelFail.Value));

        Help();
        GameGoalManager.Instance.DebugWin();
        Robot.RunUntil(() => GameWinBonus.Instance.IsBooked, "the win");
        // The thanks outlive a game that is closed now.
        Come(level: 20);
        Robot.RunUntil(() => Robot.Sees(nameof(RoleTalkWindow)), "the thanks");
        HearOut();
        // Level and stars stay as they were, and the Tnt in stock comes to four.
        Assert.Equal((20, 7, 1), (Progress.SelectLevel.Value, Wallet.Star.Value, Stock.GetSpecialItemByType(ItemType.Tnt) - 3));
        Assert.Equal("the board of the player's own level", LevelDataManage.GameAllItemData.Value);
        Assert.False(Robot.Sees("btnRoleEvent"));
    }

    [Theory]
    [InlineData(RoleEventType.Return, RoleEventType.New, RoleEventType.Talk)]
    [InlineData(RoleEventType.New, RoleEventType.Talk)]
    [InlineData(RoleEventType.Talk)]
    [InlineData(RoleEventType.GameFail)]
    public void WhoHasMissedThePlayerGoesFirst(params RoleEventType[] kinds)
    {
        Lives.Life.Value = 0;
        // The kinds are given in the order they should win, and are queued backwards. With Return,
        // New, Talk the talks of Return come in last and must still be offered first.
        foreach (var kind in kinds.Reverse())
            foreach (var talk in RoleEventsRow.Rows.Where(row => row.IsStart && row.Kind == kind)) RoleEventManager.AddEventToList(talk);
        RoleEventManager.OfferEvent();
        Assert.Equal(kinds[0], RoleEventManager.CurrEvent?.Kind);
        // With no lives left the event is chosen, but not shown.
        Assert.False(RoleEventManager.ShowNextEvent());
    }

    private void Help()
    {
        Robot.Tap("btnRoleEvent");
        Robot.RunUntil(() => Robot.Sees("optionCell"), "the answers");
        Robot.Run(0.5f);
        Robot.Tap(Robot.PlaceOf(UIManager.GetUI<RoleTalkWindow>()!.OptionCell.Object));
        // Playing alone isn't enough: while the items still move in, the level isn't ready for
        // input.
        Robot.RunUntil(static () => GameStateManager.Instance is { GameState: GameState.Playing } && !GameManager.Instance.IsItemsParentMoving, "the level", 20);
        Robot.Run(2);
    }

    private void Come(int level)
    {
        Progress.SelectLevel.Value = level;
        Start("Home");
        AtHome();
    }

    private void AtHome()
    {
        Robot.RunUntil(static () => !GameEntry.IsLoadingScene && HomeScene.Instance is { IsInitEnd: true }, "the home screen", 30);
        Robot.Run(1);
    }

    private void HearOut()
    {
        Robot.Run(1);
        // Has no limit of its own, so the talk must come to an end. Both names are tried, because
        // a line shows either answers or the background to tap.
        while (UIManager.GetUI<RoleTalkWindow>() is not null)
        {
            foreach (var answer in (ReadOnlySpan<string>)["optionCell", "bgBtn"])
                if (Robot.Sees(answer)) Robot.Tap(answer);
            Robot.Run(1);
        }
    }
}
