/*
 * Runs the home screen with a Robot as the player and a Watcher that reports into a list, then
 * counts the reports. Each test starts with Watch, which brings up a quiet screen, and then stages
 * one situation: a veil with or without a reason to wait, a tap that gets no answer, or a tap that
 * misses for a harmless reason. The game is reached through static instances such as
 * HomeScene.Instance, so Dispose resets them after each case.
 */
using Game;
using Game.Tests;

namespace Soak.Tests;

/// <summary>The watcher beside every run: a screen that takes no taps has to tell why.</summary>
public sealed class WatcherTests : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("watcher");
    /// <summary>
    /// Filled by the watcher through the delegate given in Watch. xUnit makes a new instance for
    /// each case, so the list starts empty.
    /// </summary>
    private readonly List<string> troubles = [];

    /// <summary>
    /// Endless movement such as breathing is no reason to wait, so it counts like nothing at all; a
    /// flight, a line, a loading sign or a window does explain the veil.
    /// </summary>
    [Theory]
    [InlineData("nothing", true)]
    [InlineData("something that breathes", true)]
    [InlineData("something that flies", false)]
    [InlineData("a line", false)]
    [InlineData("a sign that asks for patience", false)]
    [InlineData("a window that can be closed", false)]
    public void OnlyWhatTellsThePlayerToWaitExplainsAVeil(string shown, bool isDead)
    {
        var robot = Watch();
        Assert.Empty(troubles);

        var (home, layer) = (HomeScene.Instance!, RewardManager.Instance!.RewardParent);
        // Taken in every case and not given back, so that the thing shown is the only difference.
        // "nothing" matches no case below.
        home.TakeVeil(this);
        switch (shown)
        {
            case "something that breathes": SceneObjectPool.CreateObject("HomeUI/Task/TaskRewardIcon", layer).Add<Breathe>(); break;
            case "something that flies": SceneObjectPool.CreateObject("HomeUI/Task/TaskRewardIcon", layer).MoveTo(new Vector2(3, 3), 3); break;
            case "a line": home.SetHomeMaskIsShow(true, "txt_Tap_to_Claim"); break;
            case "a sign that asks for patience": UIManager.OpenUIWindow<LoadingWindow>(); break;
            case "a window that can be closed": UIManager.OpenUIWindow<GameSettingsWindow>(); break;
        }
        robot.Run(2.5f);
        // Exactly one report is expected: a veil that stays must not be reported over and over.
        Assert.Equal(isDead ? 1 : 0, troubles.Count);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ATapThatAButtonDoesNotAnswerIsSeenWhateverFlies(bool isCovered)
    {
        var robot = Watch();
        // This same flight excuses a veil in the test above; here it must not excuse a button that
        // stays silent.
        SceneObjectPool.CreateObject("HomeUI/Task/TaskRewardIcon", RewardManager.Instance!.RewardParent).MoveTo(new Vector2(3, 3), 3);
        var place = robot.PlaceOf(robot.Find("btnLevel")!);
        robot.Press(place);
        // The veil has to come between press and release: the button has taken the press, but the
        // release no longer reaches it.
        if (isCovered) HomeScene.Instance!.TakeVeil(this);
        robot.Release(place);
        robot.Run(0.5f);
        Assert.Equal(isCovered ? 1 : 0, troubles.Count);
    }

    [Fact]
    public void WhatIsStillOnItsWayMayTakeATap()
    {
        var robot = Watch();
        var window = UIManager.OpenUIWindow<GameSettingsWindow>()!;
        // Just inside the edge of the window at its full size: with a height of 800, 390 from the
        // middle. While the window is still opening, the mask is found there instead, as the two
        // checks on BgMask prove.
        var edge = robot.PlaceOf(window.UIRoot!) + new Vector2(0, window.UIRoot!.Rect!.Size.Y / 2 - 10);
        robot.Press(edge);
        Assert.Same(window.BgMask, Pointers.At(edge));
        robot.Run(0.5f);
        Assert.NotSame(window.BgMask, Pointers.At(edge));
        robot.Release(edge);
        robot.Run(0.5f);
        // Closed without animation, to clear the way to btnLevel for the next situation. All
        // situations share one list, which is checked only at the end.
        UIManager.CloseAllUI(isPlayAnim: false);
        robot.Run(0.5f);

        // As in a list in which one overtakes another
        var button = robot.Find("btnLevel")!;
        var place = robot.PlaceOf(button);
        robot.Press(place);
        // The copy appears while the finger is down, so that the release may meet it instead of
        // the pressed button.
        var other = button.Copy();
        robot.Release(place);
        robot.Run(0.5f);
        other.Destroy();

        // As one that makes room for a sign to wait
        robot.Run(0.5f);
        robot.Press(place);
        // Inactive only for the moment of the release, and back before the next step runs.
        button.SetActive(false);
        robot.Release(place);
        button.SetActive(true);
        robot.Run(0.5f);

        // As one that only comes between the halves of a double tap
        UIManager.OpenUIWindow<GameSettingsWindow>();
        robot.Run(0.5f);
        // This first tap meets the open window; the second, after the window is closed, is meant
        // for the button beneath.
        robot.Press(place);
        robot.Release(place);
        UIManager.CloseAllUI(isPlayAnim: false);
        robot.Tap(place);
        robot.Run(0.5f);
        Assert.Empty(troubles);
    }

    public void Dispose()
    {
        Statics.Reset();
        folder.Delete(recursive: true);
    }

    /// <summary>A quiet home screen with the watcher beside it.</summary>
    private Robot Watch()
    {
        var robot = new Robot(GameStart.Open(folder.FullName, new Traveller(1), ApplicationManager.HomeScene));
        // The ID of the last guide marks the tutorial as reached to its end. It is set before the
        // first steps run, so that no guide gets in the way.
        HomeTutorialManage.HomeTutorialKey.Value = GuidesRow.Rows[^1].ID;
        // Joined before the wait for the home screen, so that troubles on the way there are
        // reported too.
        Watcher.Join(robot, troubles.Add);
        robot.AwaitHome();
        robot.Run(3);
        return robot;
    }
}
