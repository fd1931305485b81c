namespace Game;

/// <summary>The chest for a place in a race, with its medal.</summary>
public abstract class RaceChest : Component
{
    public Image CurrRank = null!;
    public Image IconReward = null!;

    /// <summary>1 for the first.</summary>
    public int Place { get; set; } = 1;

    public RewardObjs Prize => Race.GetPrize(Place);

    protected abstract Race Race { get; }

    protected override void Shown()
    {
        CurrRank.Sprite = Sprites.Find($"Icon_rank_bg_{Place}");
        IconReward.Sprite = Sprites.Find($"chest_{Prize.BoxReward.BoxType}_1");
    }
}
