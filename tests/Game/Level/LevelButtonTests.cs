/*
 * Looks at the button to the next level on the home screen and at the window behind it. The level
 * is set before the scene starts, and the tests then read which theme, title or view is active.
 * One of them taps the button repeatedly, to see when such a tap closes the window again.
 */
namespace Game.Tests;

/// <summary>The button that leads into the next level tells what waits there.</summary>
public sealed class LevelButtonTests : GameTest
{
    [Theory]
    [InlineData(12, 0, "Level 12")]
    [InlineData(20, 2, "Level 20")]
    [InlineData(45, 1, "Level 45")]
    [InlineData(int.MaxValue, 3, "Stage 1")]
    [InlineData(22, 4, "Level 22")]
    public void EachKindOfLevelHasALook(int level, int look, string title)
    {
        // int.MaxValue becomes the first number after the last level, which is shown as "Stage 1".
        Progress.SelectLevel.Value = Math.Min(level, Progress.MaxLevel + 1);
        Start(ApplicationManager.HomeScene);
        Robot.Run(0.5f);
        var button = HomeSceneHomeTab.Instance!.BtnLevel.Get<LevelButton>()!;
        Assert.Equal(look, button.Themes.FindIndex(static theme => theme.IsActive));
        // FindIndex stops at the first active theme, so a second one would go unnoticed without
        // this.
        Assert.Single(button.Themes, static theme => theme.IsActive);
        Assert.Equal(title, button.LevelTxt[look].Value);
    }

    /// <summary>The button lies beside the window that it opens, and that takes its time to come up.</summary>
    [Theory]
    [InlineData(0.3f)]
    [InlineData(0.5f)]
    [InlineData(0.9f)]
    public void ASecondTapOnItLeavesTheLevelsWindowOpen(float later)
    {
        Shortcut.ToLevel(12);
        Start(ApplicationManager.HomeScene);
        Robot.AwaitHome();
        Robot.ClosePopUps();
        var button = Robot.PlaceOf(HomeSceneHomeTab.Instance!.BtnLevel);
        Robot.Tap(button);
        Robot.RunUntil(() => Robot.Sees(nameof(GameStartWindow)), "the level's window");
        Robot.Run(later);
        // Comes at most 0.9 seconds after the window was seen and must be ignored. The same tap a
        // second later closes it.
        Robot.Tap(button);
        Robot.Run(1);
        Assert.True(Robot.Sees(nameof(GameStartWindow)));
        Robot.Tap(button);
        Robot.Run(0.5f);
        Assert.False(Robot.Sees(nameof(GameStartWindow)));
    }

    [Fact]
    public void ALevelOfCoinsSaysSoInPlaceOfGoals()
    {
        Progress.SelectLevel.Value = 40;
        Start(ApplicationManager.HomeScene);
        // Chosen after the start, over level 40. EndTest takes it back, and the next window shows
        // goals and the reward for a streak again.
        Progress.SetSelectLevel(80008);
        var window = UIManager.OpenUIWindow<GameStartWindow>()!;
        Assert.True(window.CoinView.IsActive && !window.NormalView.IsActive);
        UIManager.CloseAllUI(isPlayAnim: false);
        Progress.EndTest();
        window = UIManager.OpenUIWindow<GameStartWindow>()!;
        Assert.True(!window.CoinView.IsActive && window.NormalView.IsActive && window.ComboWinReward.Object.IsActive);
    }
}
