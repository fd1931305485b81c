namespace Game;

/// <summary>Tells what a chest holds, in a bubble beside it.</summary>
public sealed class RewardListView : Component
{
    private const float CellWidth = 200, SmallestWidth = 550, LargestWidth = 950, RowHeight = 190, Rim = 70;

    /// <summary>More than these stand in two rows.</summary>
    private const int MostInRow = 6;

    public Balloon Balloon = null!;
    public Grid RewardContent = null!;
    public RewardListCell RewardCell = null!;

    /// <summary>Shows the contents of the chest that was tapped. A second tap on it hides them again.</summary>
    public void ShowReward(IReadOnlyList<RewardCellData> list, SceneObject chest)
    {
        var rows = list.Count > MostInRow ? 2 : 1;
        var inRow = Math.Max(1, (list.Count + rows - 1) / rows);
        var width = Math.Clamp(inRow * CellWidth, SmallestWidth, LargestWidth);
        Balloon.Body.SetSize(new Vector2(width, rows * RowHeight + Rim));
        RewardContent.Columns = inRow;
        RewardContent.CellSize = new Vector2(Math.Min(CellWidth, (width - Rim) / inRow), RowHeight);
        if (!Balloon.PointAt(chest)) return;
        var index = 0;
        RewardCell.Fill(list, (cell, reward) => cell.InitData(reward, isHide: ++index % inRow == 0 || index == list.Count));
    }

    public void Hide() => Balloon.Hide();
}
