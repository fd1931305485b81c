namespace Game.Tests;

public class CellObjTests : BoardTest
{
    [Fact]
    public void One_explosion_takes_one_layer_of_grass_from_an_empty_cell()
    {
        Lay(new LevelText("A - B\nB A #") { Grass = ".G.\n..." });
        var (cell, grid) = (GameManager.Instance.GetCellObj(new Point(1, 1))!, GameManager.Instance.GetGridObj(1, 1));
        cell.TryExplode(ExplodeType.TNT, 7);
        Assert.False(cell.TryExplode(ExplodeType.TNT, 7));
        Assert.Equal(0, grid.grassItem!.GetLevel());
        cell.TryExplode(ExplodeType.RocketV, 8);
        Assert.Equal(GoalType.None, grid.goalType);
    }

    [Fact]
    public void A_single_cell_is_framed_by_four_corners()
    {
        Lay("A B A\nB A B\n# # #\n# # A");
        Assert.Equal(["piece_c_1", "piece_c_2", "piece_c_3", "piece_c_4"], GameManager.Instance.GetCellObj(new Point(0, 2))!.Object.Children.Select(static part => part.Name).Order());
    }

    [Fact]
    public void Chances_of_what_enters_lie_side_by_side()
    {
        Lay("A B A\nB A B");
        LevelDataManage.Instance.itemInfo = new[,] { { "Cake:30#@:70", "@", "@" }, { "@", "@", "@" } };
        foreach (var cell in GameManager.Instance.cellObjs) cell!.InitCellItemInfo();
        Assert.Equal([new CellItemInfo("Cake", 30, 0, 30), new CellItemInfo("@", 70, 31, 100)], GameManager.Instance.GetCellObj(default)!.cellItemInfos);
        Assert.Empty(GameManager.Instance.GetCellObj(new Point(0, 1))!.cellItemInfos);
    }
}
