namespace Game;

/// <summary>A special piece in the cart of a winning streak.</summary>
public sealed class WinningStreakLoad : Component
{
    public ItemType Kind { get; set; }
}
