namespace Game;

/// <summary>The player's pets.</summary>
public sealed class PetsManager : Singleton<PetsManager>
{
    /// <summary>A pet that was given stays with those that wait for a free site.</summary>
    /// <param name="reward">Its kind is the pet, its count the level.</param>
    public void AddNewPetByReward(RewardCellData reward) => UserData.Instance.AddWaitingPet($"{reward.rewardType}#{reward.count}");
}
