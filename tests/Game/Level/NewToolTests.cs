namespace Game.Tests;

/// <summary>The tools for the board come as gifts. Nobody misses one, however quick or late.</summary>
public sealed class NewToolTests : GameTest
{
    public NewToolTests()
    {
        foreach (var tool in BoosterRow.Rows) BoosterUnlockWindow.Given[tool.ID].Value = false;
    }

    /// <param name="level">Older games may have passed over some tools, or over all.</param>
    [Theory]
    [InlineData(8, 0)]
    [InlineData(9, 1)]
    [InlineData(18, 3)]
    [InlineData(60, 4)]
    public void EachThatIsMissingComesOnceBeforeAnythingElse(int level, int count)
    {
        Progress.SelectLevel.Value = level;
        // A chapter is open, and a window waits.
        HomeTutorialManage.HomeTutorialKey.Value = "Guide_1055";
        FarmVipBuyWindow.AutoShowFarmVIP.Value = false;
        Start("Home");
        Robot.AwaitHome();
        for (var tool = 0; tool < count; tool++)
        {
            Assert.Equal(nameof(BoosterUnlockWindow), UIManager.UIStackManager.GetLastUI(UIType.Normal)?.UIName);
            Robot.Run(1);
            Robot.Tap("btnClaim");
            Robot.RunUntil(static () => !RewardManager.Instance!.CheckHaveReward(), "the tools in their place");
        }
        Assert.Null(UIManager.GetUI<BoosterUnlockWindow>());
        Assert.Equal(BoosterRow.Rows.Select((_, tool) => tool < count ? 3 : 0), BoosterRow.Rows.Select(static tool => Stock.GetBoosterCountByType(tool.ID)));

        Start("Home");
        Robot.AwaitHome();
        Assert.Null(UIManager.GetUI<BoosterUnlockWindow>());
    }
}
