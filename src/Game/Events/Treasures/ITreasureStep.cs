namespace Game;

/// <summary>A step of a treasure ladder.</summary>
public interface ITreasureStep
{
    /// <summary>A mark of its ladder: such steps come again and again after the last.</summary>
    int BagID { get; }

    /// <summary>The product that opens it; empty for a free one.</summary>
    string BuyID { get; }

    RewardObjs Reward { get; }
}
