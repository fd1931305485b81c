namespace Game;

/// <summary>The chest for a place in the boat race, with its medal.</summary>
public sealed class BoatRaceChest : Component
{
    public Image CurrRank = null!;
    public Image IconReward = null!;

    /// <summary>1 for the first.</summary>
    public int Place { get; set; }

    public RewardObjs Prize => ContestPrizeRow.Get($"Boat_{Place}").Reward;

    protected override void Shown()
    {
        CurrRank.Sprite = Sprites.Find($"Icon_rank_bg_{Place}");
        IconReward.Sprite = Sprites.Find($"chest_{Prize.BoxReward.BoxType}_1");
    }
}
