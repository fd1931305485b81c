namespace Game.Tests;

/// <summary>Whoever comes home from a won level can go on: the next level's button is there exactly when a tap on it counts.</summary>
public sealed class HomecomingTests : GameTest
{
    /// <summary>Pixels from above down to where the tabs begin, from behind which the button comes.</summary>
    private const float AboveTabs = 1650;

    /// <summary>Seconds after which all has been shown, but for what waits for a tap.</summary>
    private const float LongestShow = 6;

    /// <param name="level">The next one.</param>
    /// <param name="hearts">What the task has from before. With 60 or more the level finishes it.</param>
    /// <param name="due">What is about to open by itself.</param>
    /// <param name="latest">Seconds after which the button must be there.</param>
    [Theory]
    [InlineData(20, 0, null, 3.5)]
    [InlineData(29, 0, null, LongestShow)]
    [InlineData(33, 0, null, 0.5)]
    [InlineData(33, 0, nameof(TaskCollectWindow), 0.5)]
    [InlineData(45, 0, null, 0.5)]
    [InlineData(45, 0, nameof(TownPassBeginWindow), 0.5)]
    [InlineData(33, 60, null, 2 * LongestShow)]
    [InlineData(45, 90, nameof(TownPassBeginWindow), 2 * LongestShow)]
    public void TheButtonOfTheNextLevelIsThereExactlyWhenATapOnItCounts(int level, int hearts, string? due, double latest)
    {
        Progress.SelectLevel.Value = level;
        Start(ApplicationManager.HomeScene);
        // Far along on its track, which has nothing new to show from there on.
        ActivitiesTownPass.Instance.GetTownPass().TotalCount.Value = 300;
        ComeHome(level, hearts: 0);
        Robot.ClosePopUps();
        List<string> lost = [];
        for (var wait = 0.2f; wait < LongestShow; wait += 0.37f)
        {
            foreach (var held in (ReadOnlySpan<float>)[0, 0.3f])
            {
                TasksManager.IsShowTaskWindow.Value = due != nameof(TaskCollectWindow);
                if (due == nameof(TownPassBeginWindow)) ActivitiesTownPass.LastTownPassID.Value = "";
                ComeHome(level, hearts);
                var arrived = Clock.Now;
                Robot.Run(wait);
                while (!SeesButton() && UIManager.GetNormalUICount() == 0)
                {
                    if (Robot.Sees("txtMask")) Robot.Tap("txtMask");
                    else Robot.Run(0.05f);
                    Assert.InRange(Clock.Now - arrived, 0, latest);
                }
                var isEarly = UIManager.GetNormalUICount() == 0;
                if (isEarly) Tap(held);
                if (Window != (due ?? nameof(GameStartWindow))) lost.Add($"{wait:0.00} s, held {held} s: {Window ?? "nothing"}");
                // Who tapped before all was shown, and saw that first, still gets what they wanted.
                if (due == nameof(TownPassBeginWindow) && hearts == 0 && isEarly)
                {
                    Robot.Tap("btnClose");
                    Robot.RunUntil(static () => Window == nameof(GameStartWindow), "the level that was wanted");
                }
                Robot.ClosePopUps();
            }
        }
        Assert.Empty(lost);
    }

    private static string? Window => UIManager.UIStackManager.GetLastUI(UIType.Normal)?.UIName;

    private void ComeHome(int level, int hearts)
    {
        Progress.SelectLevel.Value = level - 1;
        TasksManager.CurrentTask.Value = "A_3";
        TasksManager.TaskCollect.Value = hearts;
        LevelResult.Begin();
        LevelResult.Win(new LevelWin(Coins: 107, Stars: 3, Pieces: 40, Points: 3));
        GameEntry.ChangeScene(ApplicationManager.HomeScene);
        Robot.RunUntil(static () => !GameEntry.IsLoadingScene, "the home screen");
    }

    private bool SeesButton() => Robot.Find("btnLevel") is { } button && Robot.PlaceOf(button).Y < AboveTabs;

    private void Tap(float held)
    {
        var place = Robot.PlaceOf(Robot.Find("btnLevel")!);
        Robot.Press(place);
        Robot.Run(held);
        Robot.Release(place);
        Robot.Run(0.3f);
    }
}
