namespace Game.Tests;

/// <summary>Plays from screen to screen as a player does.</summary>
public sealed class ScreensTests : IDisposable
{
    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("screens");
    private readonly List<string> trouble = [];

    [Fact]
    public void TheFirstScreenLeadsToALevelAndALevelLeadsHomeAndBack()
    {
        var robot = Open("Start");
        robot.RunUntil(() => Scenes.Active.Name == "Game", "the level after the first screen");
        robot.Run(1);
        robot.Tap("SettingButton");
        robot.RunUntil(() => Scenes.Active.Name == "Home", "the home page after the level");
        robot.Run(1.5f);
        robot.Tap("btnLevel");
        robot.Run(1);
        robot.Tap("btnPlay");
        robot.RunUntil(() => Scenes.Active.Name == "Game", "the level after the window");
    }

    [Fact]
    public void TwoTapsLeadToOneScene()
    {
        var robot = Open("Start");
        SceneSwitch.To("Home");
        SceneSwitch.To("Game");
        robot.Run(1.5f);
        Assert.Equal("Home", Scenes.Active.Name);
        Assert.False(robot.Sees("SceneSwitch"));
    }

    [Fact]
    public void TheStartWindowClosesWithTheBackKeyAndWithItsButton()
    {
        var robot = Open("Home");
        robot.Run(1.5f);
        foreach (var close in new Action[] { () => robot.PressKey(Key.Escape), () => robot.Tap("btnClose") })
        {
            robot.Tap("btnLevel");
            robot.Run(1);
            Assert.True(robot.Sees("GameStartWindow"));
            close();
            robot.Run(0.5f);
            Assert.False(robot.Sees("GameStartWindow"));
        }
    }

    [Fact]
    public void TabsShowTheirPageAloneAndTownLeadsBack()
    {
        var robot = Open("Home");
        robot.Run(1.5f);
        robot.Tap("btnPets");
        Assert.True(robot.Sees("pagePets"));
        Assert.False(robot.Sees("pageHome"));
        robot.Run(0.5f);
        robot.Tap("btnHome");
        Assert.True(robot.Sees("pageHome"));
        Assert.False(robot.Sees("pagePets"));
    }

    public void Dispose()
    {
        data.Delete(recursive: true);
        Assert.Empty(trouble);
    }

    private Robot Open(string scene)
    {
        var robot = new Robot(GameStart.Open(data.FullName, scene: scene));
        EngineLog.Written += (kind, text, _) =>
        {
            if (kind >= LogKind.Error) trouble.Add(text);
        };
        return robot;
    }
}
