/*
 * Checks the count of wins that makes light balls super, and what a lost level does to it. The
 * first test plays whole levels through LevelResult, with Begin before each Win or Fail. The
 * second sets the count just short of the goal and follows the windows and the button on the home
 * screen.
 */
namespace Game.Tests;

/// <summary>Ten wins make light balls super, until a level is lost.</summary>
public sealed class SuperLightballTests : GameTest
{
    /// <param name="after">Wins that still count after a lost level.</param>
    [Theory]
    [InlineData(101, 7, 7, false, 7)]
    [InlineData(101, 12, 12, true, 0)]
    [InlineData(98, 10, 7, false, 7)]
    public void TenWinsAreNeededAndALossTakesAwayOnlyWhatIsComplete(int level, int wins, int counted, bool isSuper, int after)
    {
        // Wins count from level 101 on. Starting at 98, the wins at 98, 99 and 100 are left out,
        // so ten wins give 7.
        Progress.SelectLevel.Value = level;
        for (var win = 0; win < wins; win++)
        {
            LevelResult.Begin();
            LevelResult.Win(new LevelWin(0, 0));
        }
        Assert.Equal((counted, isSuper), (ActivitiesSuperLB.TotalWinCount.Value, LightballSuperItem.IsLightballSuper));
        // A loss keeps an unfinished count of 7 but sets 12 back to 0, since that had reached the
        // ten.
        LevelResult.Begin();
        LevelResult.Fail(movesLeft: 12);
        Assert.Equal((after, false), (ActivitiesSuperLB.TotalWinCount.Value, LightballSuperItem.IsLightballSuper));
    }

    [Fact]
    public void TheTenthWinBringsTheBallOnceAndALossEmptiesTheBar()
    {
        Progress.SelectLevel.Value = 120;
        // With nine wins counted and the ball not yet shown, the single win below is the tenth.
        ActivitiesSuperLB.TotalWinCount.Value = ActivitiesSuperLB.SuperLightballWinCount - 1;
        ActivitiesSuperLB.IsShowLightballSuper.Value = false;
        RecordManager.SaveRecord("Preferences", "ShowLikeGame", 1);
        StartScene.EnterGame.Value = true;
        Start(ApplicationManager.HomeScene);
        ActivitiesSuperLB.Instance.Won(new LevelWin(0, 0));
        Robot.RunUntil(() => Robot.Sees("LightballSuperStartWindow"), "the ball");
        Robot.Run(2);
        Robot.Tap("btnContinue");
        Robot.Run(1);
        GameEntry.ChangeScene(ApplicationManager.HomeScene);
        Robot.RunUntil(() => Robot.Sees("LightballSuperWindow"), "what it is about");
        Robot.Run(1);
        Robot.Tap("btnClose");
        Robot.Run(2);
        Assert.Equal((false, false), (Robot.Sees("LightballSuperStartWindow"), Robot.Sees("LightballSuperWindow")));
        // The count stands at ten here, so this loss clears it; with fewer wins the bar would keep
        // them.
        ActivitiesSuperLB.Instance.Lost();
        Robot.Run(2);
        var button = Robot.Find("SuperLightball")!.Get<BtnSuperLB>()!;
        Assert.Equal(("0/10", 0), (button.TxtTime.Value, button.Bar.Amount));
    }
}
