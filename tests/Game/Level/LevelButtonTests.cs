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
        Progress.SelectLevel.Value = Math.Min(level, Progress.MaxLevel + 1);
        Start(ApplicationManager.HomeScene);
        Robot.Run(0.5f);
        var button = HomeSceneHomeTab.Instance!.BtnLevel.Get<LevelButton>()!;
        Assert.Equal(look, button.Themes.FindIndex(static theme => theme.IsActive));
        Assert.Single(button.Themes, static theme => theme.IsActive);
        Assert.Equal(title, button.LevelTxt[look].Value);
    }

    [Fact]
    public void ALevelOfCoinsSaysSoInPlaceOfGoals()
    {
        Progress.SelectLevel.Value = 40;
        Start(ApplicationManager.HomeScene);
        Progress.SetSelectLevel(80008);
        var window = UIManager.OpenUIWindow<GameStartWindow>()!;
        Assert.True(window.CoinView.IsActive && !window.NormalView.IsActive);
        UIManager.CloseAllUI(isPlayAnim: false);
        Progress.EndTest();
        window = UIManager.OpenUIWindow<GameStartWindow>()!;
        Assert.True(!window.CoinView.IsActive && window.NormalView.IsActive && window.ComboWinReward.Object.IsActive);
    }
}
