namespace Game;

/// <summary>Where the player gets coins, helpers and bundles.</summary>
public sealed class ShopWindow : UIWindowBase;
