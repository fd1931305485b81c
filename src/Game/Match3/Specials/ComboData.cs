namespace Game;

/// <summary>Two special pieces that the player swapped with each other.</summary>
/// <param name="selectItem">The one that was dragged.</param>
/// <param name="targetItem">The one onto which it was dragged.</param>
public sealed record ComboData(ComboType comboType, ItemObj selectItem, ItemObj targetItem, SwapType swapType)
{
    public bool isWater { get; set; }
}
