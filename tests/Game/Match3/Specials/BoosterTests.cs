/*
 * Takes the four tools through their life: chosen with OnSelectBooster, used on a cell, counted in
 * the stock, and given back or kept. A tool is first in the hand and then at work, and the tests
 * check what each state allows. Use plays the usual path with a real tap, while tests that must
 * look in while a tool works call UseBooster themselves. The last tests cover the veil behind the
 * settings, the lights that show a tool's reach, and the level at which a tool opens.
 */
namespace Game.Tests;

public class BoosterTests : BoardTest
{
    // The two lower rows hold a move that no tool here takes away, or the board would mix itself.
    private const string Board =
        """
        A B C # D
        B C D # A
        D A A # C
        A D B # D
        """;

    /// <summary>
    /// Inside this class the plain name Stock means this method, so the type has to be written as
    /// Game.Stock.
    /// </summary>
    private static int Stock(BoosterType type) => Game.Stock.GetBoosterCountByType(type);

    /// <summary>
    /// The first tool takes one cell, the second a row, also beyond the hole, and the third a
    /// column.
    /// </summary>
    [Theory]
    [InlineData(BoosterType.Booster1, "A-C#D BCD#A DAA#C ADB#D")]
    [InlineData(BoosterType.Booster2, "---#- BCD#A DAA#C ADB#D")]
    [InlineData(BoosterType.Booster3, "ABC#- BCD#- DAA#- ADB#-")]
    public void EachToolClearsItsCellsAndCostsOne(BoosterType type, string expected)
    {
        Lay(Board);
        Game.Stock.Boosters[type].Value = 3;
        // Column 4 is cut because column 1 would take an A of the move that must stay: the A at
        // row 0, column 0 goes up and makes AAA in row 1. Nothing lies above the cleared cells,
        // and the holes of column 3 keep other pieces from sliding in.
        Use(type, 3, type == BoosterType.Booster3 ? 4 : 1);
        AssertMap(expected.Replace(' ', '\n'));
        // Using a tool costs one from the stock but no move, so the level's 20 moves are all left.
        Assert.Equal((2, 20), (Stock(type), GameUI.Instance.Move));
        Assert.False(BoosterManager.Instance.IsBoosterSelected() || LevelTouchListener.Instance.IsDisabled);

        BoosterManager.Instance.ResetBoosterCount();
        Assert.Equal(3, Stock(type));
    }

    /// <summary>
    /// The stock drops to 2 as soon as the tool is used. If the game starts again after 0.1 seconds
    /// the work was not yet saved and the tool comes back; after 5 seconds it stays spent.
    /// </summary>
    [Theory]
    [InlineData(0.1f, 3)]
    [InlineData(5, 2)]
    public void AToolIsSpentWhenItsWorkIsSaved(float seconds, int left)
    {
        Lay(Board);
        Game.Stock.Boosters[BoosterType.Booster2].Value = 3;
        BoosterManager.Instance.OnSelectBooster(BoosterType.Booster2);
        BoosterManager.Instance.UseBooster(new Point(3, 1));
        Assert.Equal(2, Stock(BoosterType.Booster2));
        Robot.Run(seconds);
        Start(ApplicationManager.GameScene, new DeveloperOutside(Path.Combine(DataFolder, "developer")));
        Robot.Run(0.1f);
        Assert.Equal(left, Stock(BoosterType.Booster2));
    }

    /// <summary>Boards of the town's people are never saved, so there the tool counts as at work until the end.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALevelThatBeginsAnewGivesAToolBackOnce(bool isMapEvent)
    {
        Lay(Board);
        if (isMapEvent) Progress.BeginMapEvent(RoleEventsRow.Rows.First(static talk => talk.Kind == RoleEventType.Game).ID, 0);
        Game.Stock.Boosters[BoosterType.Booster2].Value = 3;
        Use(BoosterType.Booster2, 3, 1);
        UIManager.OpenUIWindow<GameRestartWindow>()!.RestartGame();
        Robot.Run(1);
        Robot.AwaitBoard();
        // Three and not four: the tool must not be returned twice, once for the board and once for
        // the restart.
        Assert.Equal(3, Stock(BoosterType.Booster2));
    }

    [Fact]
    public void TheBroomMixesThePiecesWithoutLosingAny()
    {
        Lay(Board);
        var before = Map();
        BoosterManager.Instance.OnSelectBooster(BoosterType.Booster4);
        // The broom works on the whole board, so it gets no cell.
        BoosterManager.Instance.UseBooster(null);
        Robot.RunUntil(static () => !BoosterManager.Instance.IsBoosterSelected() && !ShuffleManager.Instance.IsShuffling, "the end of the mixing");
        Assert.NotEqual(before, Map());
        // Sorting both maps leaves only how many there are of each sign, which mixing must not
        // change.
        Assert.Equal(before.Order(), Map().Order());
    }

    [Fact]
    public void ABareMouseAndAnEmptyCellFeelNoShovelAndThePlayerKeepsItInTheHand()
    {
        // The hole in the top row becomes an empty cell at row 3, column 3, and grass lies only
        // under row 2, column 0.
        Lay(new LevelText(Board.Replace("A B C # D", "A B C - D")) { Grass = ".....\ng....\n.....\n....." });
        foreach (var item in (ItemObj[])[Item(2, 0), Item(2, 1)]) item.ChangeItemMatchType("Bird");
        Game.Stock.Boosters[BoosterType.Booster1].Value = 3;
        Use(BoosterType.Booster1, 2, 1);
        Tap(3, 3);
        Robot.Run(1.5f);
        // Neither the piece without grass nor the empty cell used up the shovel: the stock is
        // whole and the tool still chosen.
        Assert.Equal((3, BoosterType.Booster1), (Stock(BoosterType.Booster1), BoosterManager.Instance.SelectedBooster));
        // The same kind of piece, but with grass beneath it, so now the shovel has something to
        // hit and is spent.
        Tap(2, 0);
        Robot.Run(1.5f);
        Settle();
        Assert.Equal((2, BoosterType.None), (Stock(BoosterType.Booster1), BoosterManager.Instance.SelectedBooster));
    }

    [Fact]
    public void OnlyOneToolIsInTheHandAndASecondTapLaysItDown()
    {
        Lay(Board);
        var tools = BoosterManager.Instance;
        tools.OnSelectBooster(BoosterType.Booster2);
        // The second choice is ignored while another tool is in the hand.
        tools.OnSelectBooster(BoosterType.Booster3);
        Assert.Equal(BoosterType.Booster2, tools.SelectedBooster);
        Robot.Run(0.5f);
        tools.OnSelectBooster(BoosterType.Booster2);
        Assert.False(tools.IsBoosterSelected());

        tools.OnSelectBooster(BoosterType.Booster1);
        Robot.Run(0.5f);
        Robot.Tap(new Vector2(540, 1700));
        Assert.False(tools.IsBoosterSelected());
    }

    [Fact]
    public void AToolAtWorkCanNeitherBeLaidDownNorPutBackByItsLeavingExplanation()
    {
        Lay(Board);
        BoosterManager.Instance.OnSelectBooster(BoosterType.Booster4);
        Robot.Run(0.5f);
        // The place is worked out before the broom starts, while the explanation stands still.
        var close = Robot.PlaceOf(Robot.Find("shuffleBtn")!) + new Vector2(170, -70);
        BoosterManager.Instance.UseBooster(null);
        Robot.Press(close);
        Robot.Release(close);
        Robot.PressKey(Key.Escape);
        Robot.Run(0.3f);
        // Neither the press nor the Escape key may end the tool, and the board must stay shut to
        // touches until the mixing is over.
        Assert.True(BoosterManager.Instance.IsBoosterSelectedAndUse() && LevelTouchListener.Instance.IsDisabled);
        Assert.Equal(0, UIManager.GetNormalUICount());
        Robot.RunUntil(static () => !BoosterManager.Instance.IsBoosterSelected() && !ShuffleManager.Instance.IsShuffling, "the end of the mixing");
        Assert.False(LevelTouchListener.Instance.IsDisabled);
    }

    [Fact]
    public void AVeilLiftsSoftlyAndHoldsNobodyUp()
    {
        Lay(Board);
        var (veil, layers) = (LayerMaskManager.Instance.MaskImg, LayerMaskManager.Instance);
        GameUISettings.Instance.GameSettings();
        Robot.Run(0.4f);
        var dark = veil.Alpha;
        var (gear, behind) = (layers.SettingCanvas.Order, Robot.PlaceOf(GameUI.Instance.Boosters[0].Object));
        Assert.Equal(veil.Object, Pointers.At(behind));

        // The same call opens and closes the settings. While closing, the veil is still partly
        // dark and the canvas keeps its order, but touches already pass through to what lies
        // behind.
        GameUISettings.Instance.GameSettings();
        Robot.Run(0.05f);
        Assert.InRange(veil.Alpha, 0.1f, dark - 0.1f);
        Assert.Equal(gear, layers.SettingCanvas.Order);
        Assert.NotEqual(veil.Object, Pointers.At(behind));

        // Whoever is quick finds it still half dark, and sees no flash.
        var left = veil.Alpha;
        GameUISettings.Instance.GameSettings();
        Robot.Run(0.05f);
        // Opened again midway, the veil darkens from where it was; a start from nothing or from
        // full dark would fall outside this range.
        Assert.InRange(veil.Alpha, left, dark);
        GameUISettings.Instance.GameSettings();
        Robot.Run(0.2f);
        Assert.False(veil.Object.IsActive);
        // The order goes back only when the veil has quite gone.
        Assert.NotEqual(gear, layers.SettingCanvas.Order);
    }

    /// <summary>
    /// The row has five places but one is a hole, so the mower lights four cells. The shears light
    /// the two cells of column 1.
    /// </summary>
    [Theory]
    [InlineData(BoosterType.Booster2, 4)]
    [InlineData(BoosterType.Booster3, 2)]
    public void WhatMowerAndShearsWouldTakeLightsUpAndAFingerThatSlidesAwayKeepsThem(BoosterType type, int cells)
    {
        Lay("""
            A B C # D
            B C D # A
            """);
        BoosterManager.Instance.OnSelectBooster(type);
        Robot.Run(0.5f);
        Assert.Equal(0, CountLights());
        Robot.Press(PlaceOf(1, 1));
        Robot.Run(0.1f);
        Assert.Equal(cells, CountLights());
        Robot.Move(PlaceOf(0, 2));
        Robot.Run(0.1f);
        Assert.Equal(0, CountLights());
        Robot.Release(PlaceOf(0, 2));
        Robot.Run(0.1f);
        // Letting go on another cell than the one pressed uses nothing, so the tool stays chosen.
        Assert.Equal(type, BoosterManager.Instance.SelectedBooster);

        static int CountLights() => GameManager.Instance.ItemsParent.GetInChildren<BoosterAim>()!.Object.Children.Count(static light => light.ActiveSelf);
    }

    /// <summary>
    /// The half second lets the choice take hold before the tap, and Settle waits for whatever the
    /// tool set in motion.
    /// </summary>
    private void Use(BoosterType type, int row, int col)
    {
        BoosterManager.Instance.OnSelectBooster(type);
        Robot.Run(0.5f);
        Tap(row, col);
        Robot.Run(1.5f);
        Settle();
    }

    [Fact]
    public void BoostersOpenAtTheirLevel()
    {
        RecordManager.SaveRecord("UserData", "SelectLevel", 8);
        Assert.False(BoosterInfo.GetBoosterIsOpen(BoosterType.Booster1));
        RecordManager.SaveRecord("UserData", "SelectLevel", 9);
        Assert.True(BoosterInfo.GetBoosterIsOpen(BoosterType.Booster1));
    }
}
