using static Game.CellForm;

namespace Game;

/// <summary>Gifts for sale from a player level on.</summary>
public sealed class DataLevelGiftOffer : ConfigTable<DataLevelGiftOffer, LevelGiftOfferKey, LevelGiftOfferType>;

public enum LevelGiftOfferKey { P_1, P_2, P_3, P_4, P_5, P_6, P_7 }

public enum LevelGiftOfferType
{
    ID,
    [Cell(Whole)] Level,
    [Cell(Whole)] BgColor,
    [Cell(Number)] Price,
    /// <summary>The discount that is shown.</summary>
    [Cell(Whole)] Disc,
    [Cell(typeof(PurchaseType), Optional = true)] BuyID,
    [Cell(Rewards)] Reward
}
