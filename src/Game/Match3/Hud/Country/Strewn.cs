using SkiaSharp;

namespace Game;

/// <summary>Strews small pictures over an area, always in the same places; near ones are larger and stand before those behind.</summary>
public sealed class Strewn : Component
{
    public Sprite[] Sprites { get; set; } = [];
    public int Count { get; set; }
    public int Seed { get; set; } = 1;

    /// <summary>Width and height, in units around the object.</summary>
    public Vector2 Area { get; set; } = new(10.4f, 15);

    /// <summary>At the far edge and at the near one.</summary>
    public Vector2 Scales { get; set; } = new(0.6f, 1.2f);

    public SKColor Colour { get; set; } = SKColors.White;

    protected override void Created()
    {
        var dice = new Random(Seed);
        foreach (var height in Enumerable.Range(0, Count).Select(_ => dice.NextSingle()).OrderDescending())
        {
            var picture = new SceneObject("strewn", Object).Add<SpriteRenderer>();
            (picture.Sprite, picture.Colour, picture.FlipX) = (Sprites[dice.Next(Sprites.Length)], Colour, dice.Next(2) == 0);
            picture.Object.LocalPosition = new Vector2(dice.NextSingle() - 0.5f, height - 0.5f) * Area;
            picture.Object.LocalScale = new Vector2(float.Lerp(Scales.Y, Scales.X, height));
        }
    }
}
