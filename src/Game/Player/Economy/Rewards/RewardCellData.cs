namespace Game;

/// <summary>One entry of a reward. Several lists may hold the same.</summary>
/// <param name="isTaskReward">Its icon has a small count on a bar.</param>
/// <param name="isShowCount">Its icon has a large count instead, as goods have that are on sale.</param>
public sealed class RewardCellData(RewardType rewardType, int count, bool isTime = false, bool isTaskReward = true, bool isShowCount = false)
{
    public RewardType RewardType { get; } = rewardType;

    /// <summary>How many; minutes of a timed reward, the level of a pet, the kind of a chest.</summary>
    public int Count { get; } = count;

    /// <summary>How many, or the level of a pet: there is only one of it. Several lives come to whoever has none; others get what they lack.</summary>
    public string CountText => RewardType switch
    {
        _ when RewardDataManager.IsPet(RewardType) => $"{Texts.Get("txt_lv_pets")}{Count}",
        RewardType.Life when Count > 1 => Texts.Get("txt_reward_lives", Count),
        _ => $"x{Count:N0}",
    };

    /// <summary>Gives without limit, for some minutes.</summary>
    public bool IsTime { get; } = isTime;

    public bool IsTaskReward { get; } = isTaskReward;

    public bool IsShowCount { get; } = isShowCount;

    /// <summary>As a reward string writes it.</summary>
    public string Content => IsTime ? $"{RewardType}#{Count}#1" : $"{RewardType}#{Count}";
}
