using SkiaSharp;

namespace Game;

/// <summary>A land, a sky or a sight. What stands in none of its three layers is alive, and drawn each time.</summary>
public sealed class CountryPart : Component
{
    /// <summary>Behind the clouds, drawn once.</summary>
    public SceneObject? Far;

    /// <summary>Before the clouds, drawn once.</summary>
    public SceneObject? Near;

    /// <summary>Plants before the board.</summary>
    public SceneObject? Edge;

    /// <summary>The colour that a sky gives to all that lies below it.</summary>
    public SKColor Light { get; set; } = SKColors.White;

    /// <summary>Colours everything but what shines by itself.</summary>
    public void ShineOn(SKColor light)
    {
        if (light == SKColors.White) return;
        List<SpriteRenderer> pictures = [];
        Object.CollectInChildren(pictures, hiddenToo: true);
        foreach (var picture in pictures)
            if (!picture.Glows) picture.Colour = Mix(picture.Colour, light);
    }

    private static SKColor Mix(SKColor own, SKColor light) =>
        new((byte)(own.Red * light.Red / 255), (byte)(own.Green * light.Green / 255), (byte)(own.Blue * light.Blue / 255), own.Alpha);
}
