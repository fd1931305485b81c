namespace Game;

/// <summary>Lays out a row of rewards from one cell.</summary>
public static class RewardCells
{
    private const int MostInRow = 5;
    private const float AloneScale = 1.3f;

    /// <summary>Shows each reward in a cell of its own, beginning with this one; a grid shares them out evenly.</summary>
    public static void Fill(TaskRewardIcon first, List<RewardCellData> rewards)
    {
        if (first.Object.Parent!.Get<Grid>() is { } grid) grid.Columns = rewards.Count > MostInRow ? (rewards.Count + 1) / 2 : Math.Max(1, rewards.Count);
        first.Fill(rewards, (icon, reward) =>
        {
            icon.InitRewardData(reward);
            icon.RewardCell.LocalScale = new Vector2(rewards.Count == 1 ? AloneScale : 1);
        });
    }
}
