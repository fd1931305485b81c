/*
 * Checks what LevelTheme, the level title, the quit window, LoadingTip and Resolution make of the
 * current level and window size. Most tests write the level straight into the saved records or
 * LevelDataManage, call one piece of game code and read its result. Only the test of the quit
 * window starts the game scene, because it needs a live window to reopen.
 */
using SkiaSharp;

namespace Game.Tests;

/// <summary>What the next level is called, and how the screens around it look.</summary>
public sealed class LevelLookTests : GameTest
{
    [Theory]
    [InlineData(0, "Level {0}")]
    [InlineData(1, "Stage 4")]
    public void StagesFollowTheLastLevel(int pastLast, string title)
    {
        // With 0 the saved level equals MaxLevel and the title carries that number. One level
        // further the title comes from SelectStageLevel instead, so the 4 saved below gives "Stage
        // 4"; that text has no placeholder, and string.Format leaves it as it is.
        var level = Progress.MaxLevel + pastLast;
        RecordManager.SaveRecord("UserData", "SelectLevel", level);
        RecordManager.SaveRecord("UserData", "SelectStageLevel", 4);
        Assert.Equal(string.Format(title, level), Progress.GetLevelTitle());
    }

    /// <summary>
    /// The look depends on more than the level: with five looks, level 851 of type 2 shows look 3
    /// without a monster and look 4 with one, while level 1 of the same type shows look 2.
    /// </summary>
    [Theory]
    [InlineData(5, 1, 0, 2, 2)]
    [InlineData(5, 851, 0, 2, 3)]
    [InlineData(5, 851, 1, 2, 4)]
    [InlineData(4, 20, 1, 1, 1)]
    [InlineData(3, 851, 1, 0, 0)]
    public void AScreenWearsTheLookOfItsLevel(int looks, int level, int monster, int type, int shown)
    {
        RecordManager.SaveRecord("UserData", "SelectLevel", level);
        LevelDataManage.Instance.PveType = monster;
        LevelDataManage.Instance.LevelType = type;
        var themes = Enumerable.Range(0, looks).Select(i => new SceneObject($"{i}")).ToArray();

        LevelTheme.RefreshTheme(themes);

        // Comparing the whole list of active themes also fails when a second look stays switched
        // on beside the right one.
        Assert.Equal([themes[shown]], themes.Where(theme => theme.ActiveSelf));
    }

    /// <summary>The same window tells of one level after another.</summary>
    [Fact]
    public void WordsAreWhiteWithARimOnlyOnTheColoursOfHardLevels()
    {
        Start(ApplicationManager.GameScene);
        Robot.AwaitBoard();
        // The second 0 matters: it fails if the white and the rim set for type 2 are still there
        // when the window opens for an ordinary level.
        foreach (var type in (int[])[0, 2, 0])
        {
            LevelDataManage.Instance.LevelType = type;
            var words = UIManager.OpenUIWindow<GameQuitWindow>()!.Loss.TxtDesc;
            Assert.Equal((type > 0, type > 0), (words.Colour == SKColors.White, words.Outline > 0));
            UIManager.CloseAllUI(isPlayAnim: false);
        }
    }

    [Theory]
    [InlineData(1, false, 0)]
    [InlineData(3, false, 0)]
    [InlineData(4, false, 1)]
    [InlineData(6, false, 3)]
    [InlineData(4, true, 2)]
    public void TheFirstLevelsHaveTipsOfTheirOwn(int level, bool isMapEvent, int tip) => Assert.Equal(tip, LoadingTip.For(level, isMapEvent));

    /// <summary>
    /// If the six tips are equally likely, 200 draws miss one of them about once in 10^15 runs, so
    /// the random choice doesn't make this test flaky.
    /// </summary>
    [Fact]
    public void LaterLevelsShowAnyTip() =>
        Assert.Equal([0, 1, 2, 3, 4, 5], Enumerable.Range(0, 200).Select(_ => LoadingTip.For(7, false)).Distinct().Order());

    /// <param name="size">Half the height of the view.</param>
    [Theory]
    [InlineData(1080, 1920, 9.42f, -6.91f)]
    [InlineData(607, 1080, 9.42f, -6.91f)]
    [InlineData(1440, 1920, 9.42f, -6.91f)]
    [InlineData(1080, 2400, 11.7f, -6.51f)]
    public void TheBoardFitsTheWindow(int width, int height, float size, float board)
    {
        var resolution = new SceneObject("board").Add<Resolution>();
        resolution.Camera = new SceneObject("camera").Add<Camera>();
        new Robot(Stage, width, height).Run(0);
        // Scaling twice must give the same numbers as once; a position that was shifted from its
        // last value would drift on the second call.
        for (var time = 0; time < 2; time++) resolution.InitScale(setPosition: true);
        Assert.Equal(size, resolution.Camera.Size, 0.001f);
        Assert.Equal(board, resolution.GetPosY(), 0.001f);
    }
}
