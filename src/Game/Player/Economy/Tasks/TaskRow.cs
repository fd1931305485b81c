namespace Game;

/// <summary>A collection task: how many pieces of a kind it takes, and what it gives.</summary>
/// <param name="Award">Unread, as the next: the content says it all.</param>
public sealed record TaskRow(string ID, CollectType Collect, int Count, string Award, string BoxLevel, RewardObjs AwardContent) : TableRow<TaskRow>
{
    // A chain of tasks that ask for nothing would never end.
    public int Count { get; } = Count > 0 ? Count : throw new FormatException($"{ID} asks for nothing");

    public RewardCellData GetRewardData() => AwardContent.RewardList[0];
}
