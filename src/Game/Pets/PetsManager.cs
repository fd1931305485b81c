namespace Game;

/// <summary>The player's pets.</summary>
public sealed class PetsManager : Singleton<PetsManager>
{
    /// <summary>Pets that were given and have no site yet, as a reward text.</summary>
    public static readonly Saved<string> PetsWaiting = new("PetData", "PetsWaiting");

    public static bool TakeReward(RewardCellData reward)
    {
        if (!RewardDataManager.IsPet(reward.RewardType)) return false;
        Instance.AddNewPetByReward(reward);
        return true;
    }

    /// <summary>A pet that was given stays with those that wait for a free site.</summary>
    /// <param name="reward">Its kind is the pet, its count the level.</param>
    public void AddNewPetByReward(RewardCellData reward)
    {
        var pet = $"{reward.RewardType}#{reward.Count}";
        PetsWaiting.Value = PetsWaiting.Value == "" ? pet : $"{PetsWaiting.Value}|{pet}";
    }
}
