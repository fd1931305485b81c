/*
 * Plays the first level in the real game scene through a robot that swipes and taps, then checks
 * moves, goals, saves, buttons, the lower bar and memory use. xUnit builds a new instance for each
 * test, so the constructor starts the scene again and notes the moves and hearts that later counts
 * are measured against. Between an action and its check a test lets the game run for a while,
 * which gives falls and slides time to end.
 */
using SkiaSharp;

namespace Game.Tests;

/// <summary>The first level on its real screen: two hearts lie ready, and a third waits above the gap.</summary>
public class LevelSceneTests : GameTest
{
    private readonly int moves;
    private readonly int hearts;

    public LevelSceneTests()
    {
        GameTutorialManage.LearntLevel.Value = 1;
        Start(ApplicationManager.GameScene);
        Robot.AwaitBoard();
        (moves, hearts) = (GameUI.Instance.Move, GameGoalManager.Instance.GetGoalObj(GoalType.Red)!.CurrCount);
    }

    [Fact]
    public void ThreeAlikeCostAMoveAndFlyToTheirGoal()
    {
        Swipe("ItemObj-6_4", "ItemObj-5_4");
        Robot.Run(5);
        Assert.Equal(moves - 1, GameUI.Instance.Move);
        // Pieces that fall after the match may make another one, so three is the least that goes
        // and not the exact number.
        Assert.True(GameGoalManager.Instance.GetGoalObj(GoalType.Red)!.CurrCount <= hearts - 3);
        Assert.False(GameGoalManager.Instance.IsGoalFlying());
    }

    [Fact]
    public void ALevelThatWasLeftGoesOnWhereItWas()
    {
        Swipe("ItemObj-6_4", "ItemObj-5_4");
        Robot.Run(6);
        var (board, left) = (Board(), GameGoalManager.Instance.GetGoalObj(GoalType.Red)!.CurrCount);

        Start();
        Robot.RunUntil(static () => GameManager.Instance is { IsItemsParentMoving: false }, "the level again");
        Assert.Equal((moves - 1, left), (GameUI.Instance.Move, GameGoalManager.Instance.GetGoalObj(GoalType.Red)!.CurrCount));
        Assert.Equal(board, Board());

        // A cell without a piece gives an empty text between two spaces, so a gap that moved would
        // also make the boards differ.
        static string Board() => string.Join(' ', GameManager.Instance.ItemObjs.Cast<ItemObj?>().Select(static item => item?.GetKey()));
    }

    [Fact]
    public void ADamagedSaveIsForgottenAndTheLevelStartsAfresh()
    {
        LevelDataManage.Instance.SaveBoardData();
        var save = LevelDataManage.GameAllItemData.Value;
        // Four kinds of damage: text that breaks off at once, text without its last nine
        // characters, a piece key that is spoilt, and a whole save that names level 2 while level
        // 1 is loaded. The load must still succeed each time, only without a saved board.
        foreach (var damaged in (string[])["{", save[..^9], save.Replace("N#0#N#", "Gras#0#N"), save.Replace("\"level\":1", "\"level\":2")])
        {
            LevelDataManage.GameAllItemData.Value = damaged;
            Assert.True(LevelDataManage.Instance.LoadLevelData(1));
            Assert.Null(LevelDataManage.Instance.SavedBoard);
            Assert.Equal("", LevelDataManage.GameAllItemData.Value);
        }
    }

    [Fact]
    public void TheGearBringsOutItsButtonsAndATapBesideThemPutsThemAway()
    {
        var sound = Robot.Find("soundButton")!.Rect!;
        var hidden = sound.AnchoredPosition.X;
        Robot.Tap("SettingButton");
        Robot.Run(1);
        Assert.Equal(414, sound.AnchoredPosition.X);
        Robot.Tap("soundButton");
        Robot.Run(0.3f);
        Assert.False(GameSetting.Sound.IsOn());
        Assert.True(Robot.Find("soundDisable")!.IsActive);

        // This place lies beside the buttons, so the tap only closes them. The swipe that follows
        // shows that the board takes moves again.
        Robot.Tap(new Vector2(300, 900));
        Robot.Run(1);
        Assert.Equal(hidden, sound.AnchoredPosition.X);
        Swipe("ItemObj-6_4", "ItemObj-5_4");
        Robot.Run(2);
        Assert.Equal(moves - 1, GameUI.Instance.Move);
    }

    [Fact]
    public void TheLowerBarSinksAndComesBack()
    {
        var bar = GameUI.Instance.Bottom;
        var rest = bar.AnchoredPosition;
        // Depth is measured from the resting place: 250 lower when hidden, and exactly 0 off after
        // coming back, so no drift is left.
        foreach (var (isShow, depth) in new[] { (false, 250), (true, 0) })
        {
            GameUI.Instance.SetBottomUIShow(isShow);
            Robot.Run(0.6f);
            Assert.Equal(rest - new Vector2(0, depth), bar.AnchoredPosition);
        }
    }

    [Fact]
    public void AQuietScreenAllocatesNothing()
    {
        using var surface = SKSurface.Create(new SKImageInfo(270, 480));
        // The first 200 frames let one-time work finish, such as compiling methods and filling
        // caches. Only the 60 after them are measured.
        for (var i = 0; i < 200; i++) Frame();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 60; i++) Frame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Frame()
        {
            Stage.Step();
            Stage.Draw(surface.Canvas, 270, 480);
        }
    }

    private void Swipe(string from, string to) => Robot.Swipe(Robot.PlaceOf(Robot.Find(from)!), Robot.PlaceOf(Robot.Find(to)!));
}
