/*
 * Checks single cells of a board: how explosions wear off their grass, how their edges and holes
 * are drawn, and how the chances of entering pieces are read. Each test lays a small map and asks
 * GameManager for the cell by row and column, row 0 being the last line of the map.
 */
namespace Game.Tests;

public class CellObjTests : BoardTest
{
    [Fact]
    public void OneExplosionTakesOneLayerOfGrassFromAnEmptyCell()
    {
        Lay(new LevelText("A - B\nB A #") { Grass = ".G.\n..." });
        var (cell, grid) = (GameManager.Instance.GetCellObj(new Point(1, 1))!, GameManager.Instance.GetGridObj(1, 1));
        cell.TryExplode(ExplodeType.TNT, 7);
        // The second hit bears the same number, 7, and counts as the same explosion, so it is
        // refused. Number 8 is a new one and takes the last layer.
        Assert.False(cell.TryExplode(ExplodeType.TNT, 7));
        Assert.Equal(0, grid.GrassItem!.GetLevel());
        cell.TryExplode(ExplodeType.RocketV, 8);
        Assert.Equal(GoalType.None, grid.GoalType);
    }

    [Fact]
    public void ASingleCellIsFramedByFourCorners()
    {
        Lay("A B A\nB A B\n# # #\n# # A");
        Assert.Equal(["piece_c_1", "piece_c_2", "piece_c_3", "piece_c_4"], GameManager.Instance.GetCellObj(new Point(0, 2))!.Object.Children.Select(static part => part.Name).Order());
    }

    [Fact]
    public void AHoleOfASingleCellIsAPitAndLargerOnesAreFramed()
    {
        Lay("A B A B A B\nB # B # # A\nA B A B A B");
        var (pit, between) = (GameManager.Instance.GetCellObj(new Point(1, 1))!, GameManager.Instance.GetCellObj(new Point(1, 2))!);
        Assert.Equal(("cell-pit", true), (pit.Image.Sprite!.Name, pit.Image.Enabled));
        // The cell has the pit on its left and the wide hole on its right, so its frame parts may
        // lie only on the right. Assert.All also passes on an empty list, hence the next check.
        Assert.All(between.Object.Children, static part => Assert.True(part.LocalPosition.X > 0));
        Assert.NotEmpty(between.Object.Children);
        Assert.False(GameManager.Instance.GetCellObj(new Point(1, 3))!.Image.Enabled);
    }

    [Fact]
    public void ChancesOfWhatEntersLieSideBySide()
    {
        Lay("A B A\nB A B");
        LevelDataManage.Instance.ItemInfo = new[,] { { "Cake:30#@:70", "@", "@" }, { "@", "@", "@" } };
        foreach (var cell in GameManager.Instance.CellObjs) cell!.InitCellItemInfo();
        // Shares of 30 and 70 become the ranges 0 to 30 and 31 to 100. A plain "@" gives no
        // entries.
        Assert.Equal([new CellItemInfo("Cake", 30, 0, 30), new CellItemInfo("@", 70, 31, 100)], GameManager.Instance.GetCellObj(default)!.CellItemInfos);
        Assert.Empty(GameManager.Instance.GetCellObj(new Point(0, 1))!.CellItemInfos);
    }
}
