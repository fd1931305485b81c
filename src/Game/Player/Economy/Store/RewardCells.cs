namespace Game;

/// <summary>Lays out a row of rewards from one cell.</summary>
public static class RewardCells
{
    private const int MostInRow = 5;
    private const float AloneScale = 1.5f;

    /// <summary>Shows each reward in a cell of its own. The others are copies of the first; a grid shares them out evenly.</summary>
    public static void Fill(SceneObject first, List<RewardCellData> rewards)
    {
        var parent = first.Parent!;
        if (parent.Get<Grid>() is { } grid) grid.Columns = rewards.Count > MostInRow ? (rewards.Count + 1) / 2 : Math.Max(1, rewards.Count);
        while (parent.Children.Count < rewards.Count) first.Copy();
        for (var i = 0; i < parent.Children.Count; i++)
        {
            var cell = parent.Children[i];
            cell.SetActive(i < rewards.Count);
            if (i >= rewards.Count) continue;
            var icon = cell.Get<TaskRewardIcon>()!;
            icon.InitRewardData(rewards[i]);
            icon.rewardCell.LocalScale = new Vector2(rewards.Count == 1 ? AloneScale : 1);
        }
    }
}
