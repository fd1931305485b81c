namespace Game;

/// <summary>A pack that can be bought once, from a level on.</summary>
/// <param name="Level">No two have the same: by it a pack is known as bought.</param>
/// <param name="Colour">Of its card.</param>
/// <param name="Disc">Percent that it saves, or 0.</param>
/// <param name="BuyID">The product that it is.</param>
public sealed record LevelGiftOfferRow(string ID, int Level, string Colour, int Disc, [RowOf<ProductRow>] string BuyID) : TableRow<LevelGiftOfferRow>
{
    [SpriteName] public string Panel { get; } = "panel-" + Colour;
}
