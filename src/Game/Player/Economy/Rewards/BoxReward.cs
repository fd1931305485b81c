namespace Game;

/// <summary>A chest with what is in it.</summary>
public sealed class BoxReward
{
    /// <summary>Ends the names of the chest's template and pictures: "0" is a small one, "2" a big one.</summary>
    public string BoxType = "";

    public List<RewardCellData> Rewards = [];
}
