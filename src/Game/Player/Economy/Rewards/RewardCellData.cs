namespace Game;

/// <summary>One entry of a reward. Several lists may hold the same.</summary>
/// <param name="isTaskReward">Its icon has a small count on a bar.</param>
/// <param name="isShowCount">Its icon has a large count instead, as goods have that are on sale.</param>
public sealed class RewardCellData(RewardType rewardType, int count, bool isTime = false, bool isTaskReward = true, bool isShowCount = false)
{
    public RewardType RewardType { get; } = rewardType;

    /// <summary>How many; minutes of a timed reward, the level of a pet, the kind of a chest.</summary>
    public int Count { get; } = count;

    /// <summary>How many, or the level of a pet: there is only one of it.</summary>
    public string CountText => RewardDataManager.IsPet(RewardType) ? $"{Texts.Get("txt_lv_pets")}{Count}" : $"x{Count:N0}";

    /// <summary>Gives without limit, for some minutes.</summary>
    public bool IsTime { get; } = isTime;

    public bool IsTaskReward { get; } = isTaskReward;

    public bool IsShowCount { get; } = isShowCount;
}
