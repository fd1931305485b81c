namespace Game;

/// <summary>A special piece in the cart of a winning streak.</summary>
public sealed class WinningStreakLoad : Component
{
    public ItemType Kind { get; set; }

    /// <summary>What it looks like, on the cart and in the air.</summary>
    public string Look => Kind == ItemType.Lightball && LightballSuperItem.IsLightballSuper ? "LightballSuper" : $"{Kind}";

    protected override void Created() => Object.Get<SpriteRenderer>()!.Sprite = Sprites.Find("Items-" + Look);
}
