/*
 * Checks the developers' window: who can reach it, and what its fields for levels, goods and talks
 * do with good and bad input. DeveloperOutside makes the button appear when a scene starts; Type
 * and Choose go in through that button, while other tests open the window directly. Most tests
 * fill a text field, call the click handler and read the answer from GameTipsWindow or from the
 * game's state.
 */
namespace Game.Tests;

/// <summary>Developers go to any level; players don't get to the window that leads there.</summary>
public sealed class TestLevelTests : GameTest
{
    [Theory]
    [InlineData("Home")]
    [InlineData("Game")]
    public void PlayersSeeNoWayToTheDevelopersWindow(string scene)
    {
        Start(scene);
        Robot.Run(2);
        Assert.False(Robot.Sees("btnDebug"));
        // The same scene starts again with nothing but the outside changed, so the button's
        // appearance depends on that alone.
        Start(scene, new DeveloperOutside(DataFolder));
        Robot.Run(2);
        Robot.Tap("btnDebug");
        Robot.Run(0.5f);
        Assert.True(Robot.Sees("GameLevelTestWindow"));
    }

    [Fact]
    public void ATestLevelLeavesThePlayersOwnLevelAlone()
    {
        Progress.SelectLevel.Value = 12;
        Start("Home", new DeveloperOutside(DataFolder));
        Robot.Run(2);
        // Waits for the board, so the title below is that of the test level already being played.
        Choose("80001");
        Assert.Equal("Level 80001", Progress.GetLevelTitle());
        Robot.Tap("btnDebug");
        Robot.Run(0.5f);
        UIManager.GetUI<GameLevelTestWindow>()!.OnClickGameWin();
        Robot.RunUntil(static () => UIManager.GetUI<GameWinWindow>() is not null, "the win", 60);
        Robot.Run(1.5f);
        Robot.Tap("btnContinue");
        Robot.AwaitHome();
        Robot.Run(0.5f);
        Robot.Tap("btnLevel");
        Robot.Run(1);
        // The player's own level was 12 before. Winning 80001 must neither replace it nor raise it
        // to 13.
        Assert.Equal("Level 12", UIManager.GetUI<GameStartWindow>()!.TitleTxt.Value);
    }

    [Theory]
    [InlineData("", "Please input level!")]
    [InlineData("99999", "lv99999.txt non-existent!")]
    public void WhatIsNoLevelIsToldAndNotPlayed(string typed, string told)
    {
        Start("Home", new DeveloperOutside(DataFolder));
        Robot.Run(2);
        Type(typed);
        Assert.Equal(told, UIManager.GetUI<GameTipsWindow>()!.TextDesc.Value);
        // A refused level must not start loading behind the message.
        Assert.False(GameEntry.IsLoadingScene);
    }

    [Theory]
    [InlineData("1501", "3", "Speed ticket x3 add success!!!", 23)]
    [InlineData("1501", "", "Please input Good count!", 20)]
    [InlineData("9", "3", "Good id error!!!", 20)]
    public void GoodsAreGivenByTheirNumber(string id, string count, string told, int tickets)
    {
        var window = UIManager.OpenUIWindow<GameLevelTestWindow>()!;
        (window.TxtGoodId.Value, window.TxtGoodCount.Value) = (id, count);
        window.OnClickSeedGoods();
        // The player begins with 20 tickets, so three more make 23. A missing count or an unknown
        // number must leave the 20 untouched.
        Assert.Equal((told, tickets), (UIManager.GetUI<GameTipsWindow>()!.TextDesc.Value, StoreManager.Instance.CountOf(StoreManager.SpeedTicket)));
    }

    [Theory]
    [InlineData("", "Please input event id!")]
    [InlineData("99999", "can not find event id!")]
    public void WhatIsNoTalkIsTold(string id, string told)
    {
        var window = UIManager.OpenUIWindow<GameLevelTestWindow>()!;
        window.TxtEvent.Value = id;
        window.OnClickOpenEvent();
        Assert.Equal(told, UIManager.GetUI<GameTipsWindow>()?.TextDesc.Value);
        // The message alone isn't enough: no talk window may open for a number that doesn't exist.
        Assert.Null(UIManager.GetUI<RoleTalkWindow>());
    }

    [Theory]
    [InlineData("Home")]
    [InlineData("Game")]
    public void EveryLineOfEveryTalkIsOpenedByItsNumber(string scene)
    {
        Start(scene, new DeveloperOutside(DataFolder));
        Robot.Run(2);
        // Lines of kind Game are left out because they start a level instead of showing words; one
        // of them is tried after the loop.
        foreach (var line in RoleEventsRow.Rows.Where(static line => line.Kind != RoleEventType.Game))
        {
            Open(line);
            Assert.Equal(Texts.Get(line.Content), UIManager.GetUI<RoleTalkWindow>()!.TxtDesc.Value);
        }
        var game = RoleEventsRow.Rows.First(static line => line.Kind == RoleEventType.Game);
        Open(game);
        Robot.AwaitBoard();
        // The neighbour's level must know which line it was started from, and no talk window may
        // lie over its board.
        Assert.Equal((game.ID, null), (Progress.MapEventGameID, UIManager.GetUI<RoleTalkWindow>()));

        void Open(RoleEventsRow line)
        {
            // Closes the talk of the previous line first, so the words checked afterwards can't be
            // left over from it.
            UIManager.CloseAllUI(isPlayAnim: false);
            var window = UIManager.OpenUIWindow<GameLevelTestWindow>()!;
            window.TxtEvent.Value = $"{line.ID}";
            window.OnClickOpenEvent();
            Robot.Run(3);
        }
    }

    [Fact]
    public void ATestLevelIsAsHardAsItsFileSaysWhateverThePlayersOwnLevelIs()
    {
        // The player's level 45 is of type 1, while the file of 80001 says 0. Loading them one
        // after the other shows that the type follows the level being played, not the player's own
        // progress.
        Progress.SelectLevel.Value = 45;
        LevelDataManage.Instance.LoadNextLevel();
        Assert.Equal(1, LevelDataManage.Instance.LevelType);
        Progress.SetSelectLevel(80001);
        LevelDataManage.Instance.LoadNextLevel();
        Assert.Equal(0, LevelDataManage.Instance.LevelType);
    }

    [Fact]
    public void ABoardThatHoldsStillIsRearrangedAndFallsAreTold()
    {
        Start("Game", new DeveloperOutside(DataFolder));
        Robot.AwaitBoard();
        GameTutorialManage.Skip();
        Robot.Run(0.5f);
        var window = UIManager.OpenUIWindow<GameLevelTestWindow>()!;
        window.OnClickFallLabels();
        window.OnClickDebugItem();
        UIManager.CloseAllUI(isPlayAnim: false);
        GameUIDebug.Instance.SetDebugMode(true);
        Robot.Run(0.5f);
        // A label holds two single digits joined by a dash, then two spaces and a 5; "4-4  5"
        // would match.
        Assert.Matches(@"^\d-\d  5$", Robot.Find("label")!.Get<Text>()!.Value);
        // In debug mode a tap on a piece changes it, here into a Plane, so a board can be arranged
        // by hand.
        LevelTouchManager.Instance.TriggerOnItemTap(GameManager.Instance.GetItemObj(4, 4)!);
        Assert.Equal(ItemType.Plane, GameManager.Instance.GetItemObj(4, 4)!.GetItemType());
    }

    /// <summary>
    /// For levels that exist: after Type it waits for the board, which would never come for a
    /// refused level. Tests of bad input call Type alone.
    /// </summary>
    private void Choose(string level)
    {
        Type(level);
        Robot.AwaitBoard();
        Robot.Run(0.5f);
    }

    private void Type(string level)
    {
        Robot.Tap("btnDebug");
        Robot.Run(0.5f);
        // The window must be open before its field is filled, hence the pause after the tap. The
        // handler is called directly instead of tapping a button, and the short run after it
        // leaves time for a message to appear.
        var window = UIManager.GetUI<GameLevelTestWindow>()!;
        window.TxtLevel.Value = level;
        window.OnClickLevel();
        Robot.Run(0.2f);
    }
}
