using SkiaSharp;

namespace Game;

/// <summary>How a button looks whose meaning the code decides: as others of that meaning do in the templates.</summary>
public sealed class ButtonLook
{
    public static readonly ButtonLook
        Yes = new("button-green", new SKColor(0x2a, 0x76, 0x19)),
        No = new("button-orange", new SKColor(0x6b, 0x3a, 0x16)),
        Club = new("button-violet", new SKColor(0x1f, 0x17, 0x38));

    private readonly string sprite;
    private readonly SKColor rim;

    private ButtonLook(string sprite, SKColor rim) => (this.sprite, this.rim) = (sprite, rim);

    public void Dress(Image button, Text words)
    {
        button.Sprite = Sprites.Find(sprite);
        words.OutlineColour = rim;
    }
}
