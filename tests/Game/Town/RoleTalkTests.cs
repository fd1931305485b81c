/*
 * Checks how talks start, go on, pay and survive a restart, and how their answers behave under
 * fast taps. Queued talks are played by Come, which starts the home scene and gives the window
 * time to open by itself, and by Answer, which moves one line on. Other tests open the window
 * themselves and name a talk through InitData, which leaves the queue aside.
 */
namespace Game.Tests;

public sealed class RoleTalkTests : GameTest
{
    [Fact]
    public void ATalkBeginsByItselfAndComesAgainUntilItWasHeardToItsEnd()
    {
        RoleEventManager.CheckRoleTalk(1);
        RoleEventManager.CheckRoleTalk(2);
        // The repeated call mustn't queue the talk twice, or the window would be there again after
        // the last answer.
        RoleEventManager.CheckRoleTalk(2);

        Come();
        Assert.Equal("Basil", Window.TxtNameLeft.Value);
        Answer();
        Assert.True(Window.RoleRight.IsActive);
        Assert.Equal("Poppy", Window.TxtNameRight.Value);
        Answer();
        // Escape doesn't get the player out of a talk.
        Robot.PressKey(Key.Escape);
        Assert.True(Robot.Sees(nameof(RoleTalkWindow)));

        // The game is closed in the middle, and once more before the last answer.
        for (var breaks = 0; breaks < 2; breaks++)
        {
            Come();
            // The talk takes four answers. After three it is still unpaid, and each restart begins
            // it anew, so only the fourth in an unbroken run brings the 50 coins.
            for (var line = 0; line < 3; line++) Answer();
            Assert.Equal(0, Wallet.Coin.Value);
        }
        Answer();
        Assert.Equal(50, Wallet.Coin.Value);
        Come();
        Assert.False(Robot.Sees(nameof(RoleTalkWindow)));
        Assert.Equal(50, Wallet.Coin.Value);
    }

    [Theory]
    [InlineData(10004)]
    [InlineData(10010)]
    [InlineData(10030)]
    public void TheMapMovesToWhoBeginsToTalkAndTheyWave(int talk)
    {
        Progress.SelectLevel.Value = 20;
        Come();
        UIManager.CloseAllUI(isPlayAnim: false);
        UIManager.OpenUIWindow<RoleTalkWindow>()!.InitData(talk);
        Robot.Run(1);
        var speaker = MapRoleManager.Instance!.Roles.Single(role => role.Role.ID == RoleEventsRow.Get($"{talk}").RoleID);
        Assert.Equal("greet", speaker.View.Current);
        // At the edge of the map they stand a little aside.
        Assert.InRange(Robot.PlaceOf(speaker.Object).X, 0, 1080);
    }

    [Fact]
    public void TalksThatThereAreNoMoreAreLeftOut()
    {
        // Of the four entries 20005 alone leads to a talk; the others must be passed over without
        // stopping the queue.
        RecordManager.SaveRecord("MapData", "MapEventListStr", "77,,x,20005");
        Come();
        Assert.Equal("Grandma Olive", Window.TxtNameLeft.Value);
        Answer();
        Answer();
        Robot.Run(1);
        Assert.False(Robot.Sees(nameof(RoleTalkWindow)));
    }

    [Fact]
    public void AnswersKeepTheirSizeForQuickFingers()
    {
        Come();
        var (answer, size) = Look();
        // Different pauses make presses and releases fall at different moments. If the cell took
        // over a size or place it has only for a moment, the next Look would differ.
        foreach (var pause in new[] { 0, 0.02f, 0.05f, 0.1f, 0.15f })
        {
            // Whoever has heard one talk taps on where the next answer will come.
            var talk = Begin();
            for (var taps = 0; !talk.IsClosed; taps++)
            {
                // Turns an endless talk into a failure instead of a test that hangs.
                Assert.True(taps < 100, "the talk doesn't end");
                Robot.Press(answer);
                Robot.Run(pause);
                Robot.Release(answer);
                Robot.Run(pause);
            }
            Robot.Run(1);
            Assert.Equal((answer, size), Look());
        }

        // Starts the same talk in a newly opened window, so that places and sizes can be compared.
        RoleTalkWindow Begin()
        {
            UIManager.CloseAllUI(isPlayAnim: false);
            var talk = UIManager.OpenUIWindow<RoleTalkWindow>()!;
            talk.InitData(12010);
            return talk;
        }

        (Vector2 Place, float Width) Look()
        {
            Begin();
            Robot.Run(4);
            var cell = Robot.Find("optionCell")!;
            // The second value is the distance between two opposite corners in world units, so a
            // changed scale shows in it even when the cell's own rectangle stays the same.
            return (Robot.PlaceOf(cell), Vector2.Distance(cell.ToWorld(cell.Rect!.Min), cell.ToWorld(cell.Rect.Max)));
        }
    }

    private static RoleTalkWindow Window => UIManager.GetUI<RoleTalkWindow>()!;

    private void Come()
    {
        Start("Home");
        Robot.Run(3);
    }

    /// <summary>Gives the first answer, or goes on.</summary>
    private void Answer()
    {
        // The background goes first, and an answer is tapped only when the background isn't seen.
        Robot.Tap(Robot.Sees("bgBtn") ? "bgBtn" : "optionCell");
        Robot.Run(2);
    }
}
