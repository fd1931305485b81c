using SkiaSharp;

namespace Engine;

/// <summary>A slanted band of light that runs over a button or title every few seconds.</summary>
public sealed class SweepEffect : Effect
{
    /// <summary>How far the top of the band leans forward, as a part of its height.</summary>
    private const float Slant = 0.35f;

    private static readonly SKPaint Light = new()
    {
        BlendMode = SKBlendMode.SrcATop,
        Shader = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(1, 0),
            [0x00ffffff, 0x99ffffff, 0xbfffffff, 0x00ffffff], [0, 0.45f, 0.6f, 1], SKShaderTileMode.Clamp),
    };

    private double shownAt;

    /// <summary>Seconds from one sweep to the next.</summary>
    public float Every { get; set; } = 4;

    /// <summary>Seconds that one sweep takes.</summary>
    public float Seconds { get; set; } = 0.7f;

    private float Progress => (float)((Clock.Now - shownAt) % Every) / Seconds;

    protected internal override bool IsSeen => base.IsSeen && Progress is > 0 and < 1;

    protected internal override void Shown() => shownAt = Clock.Now;

    protected override void DrawOver(Painter painter, SKRect area)
    {
        var width = area.Height * 0.7f;
        var lean = area.Height * Slant;
        var from = area.Left - width - lean;
        painter.SetSpace(new Matrix3x2(width, 0, lean, area.Height, from + (area.Right - from) * Progress, area.Top), flip: false);
        painter.Canvas.DrawRect(0, 0, 1, 1, Light);
    }
}
