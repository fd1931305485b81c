namespace Game;

/// <summary>The shop over whatever the player is doing.</summary>
public sealed class ShopWindow : UIWindowBase
{
    public ShopList List = null!;

    public override void OnOpen() => List.Refresh();

    // It stays in sight below what opens above it.
    public override Steps PauseAnim() { yield break; }
}
