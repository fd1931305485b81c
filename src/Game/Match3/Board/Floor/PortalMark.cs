namespace Game;

/// <summary>The mouth of a portal. Its two ends have the same colour.</summary>
public sealed class PortalMark : Component
{
    private const int Colours = 9;

    public SpriteRenderer Mouth = null!;

    /// <param name="portal">The number that both ends have.</param>
    public void InitData(int portal) => Mouth.Sprite = Sprites.Find($"GridItems-Portal-{portal % Colours}");
}
