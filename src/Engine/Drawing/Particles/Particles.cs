using SkiaSharp;

namespace Engine;

/// <summary>
/// Many small pictures that appear, fly and fade. Everything that reads "least most" takes one number or two and picks one
/// between them for each particle. Lengths are units of this object; it starts afresh whenever it is shown again.
/// </summary>
public sealed partial class Particles : Renderer, IReadsContent
{
    private readonly List<ParticleBurst> bursts = [];
    private readonly List<ColourCurve> colours = [];
    private Particle[] all = [];
    private int count;
    private SKColor common = SKColors.White;

    public Sprite[] Sprites { get; set; } = [];

    /// <summary>More than this are never there at once.</summary>
    public int MaxCount { get; set; } = 100;

    /// <summary>New particles a second.</summary>
    public float Rate { get; set; }

    /// <summary>Off: no new ones appear, those there live on.</summary>
    public bool Emitting { get; set; } = true;

    /// <summary>Seconds during which particles appear.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>Begins again after its duration, bursts included.</summary>
    public bool Loops { get; set; }

    /// <summary>Seconds before the first particle.</summary>
    public float Delay { get; set; }

    /// <summary>Starts as if it had run for a while.</summary>
    public bool Prewarm { get; set; }

    public ParticleShape Shape { get; set; }

    /// <summary>Width and height of the shape.</summary>
    public Vector2 Area { get; set; }

    /// <summary>Seconds that a particle lives: least most.</summary>
    public Vector2 Life { get; set; } = Vector2.One;

    /// <summary>Units a second: least most.</summary>
    public Vector2 Speed { get; set; }

    /// <summary>Degrees against the clock from "to the right".</summary>
    public float Direction { get; set; } = 90;

    /// <summary>Degrees over which directions are spread.</summary>
    public float Spread { get; set; }

    /// <summary>Directions point away from the middle of the shape.</summary>
    public bool Outward { get; set; }

    /// <summary>Downward pull, in units a second each second.</summary>
    public float Gravity { get; set; }

    /// <summary>Pull to the right, in units a second each second.</summary>
    public float Wind { get; set; }

    /// <summary>Part of the speed that is lost each second.</summary>
    public float Drag { get; set; }

    /// <summary>Sways from side to side: units, times a second.</summary>
    public Vector2 Wobble { get; set; }

    /// <summary>Times the sprite's own size: least most.</summary>
    public Vector2 Scales { get; set; } = Vector2.One;

    /// <summary>Degrees at the start: least most.</summary>
    public Vector2 Turns { get; set; }

    /// <summary>Degrees a second: least most.</summary>
    public Vector2 Spin { get; set; }

    /// <summary>Turns over like a falling leaf, so many times a second: least most.</summary>
    public Vector2 Tumble { get; set; }

    /// <summary>Points the top of the picture where the particle flies.</summary>
    public bool FacesFlight { get; set; }

    /// <summary>Longer by this much for each unit a second, for pictures that face their flight.</summary>
    public float Stretch { get; set; }

    /// <summary>Size over the life.</summary>
    public Curve? Growth { get; set; }

    /// <summary>Opacity over the life.</summary>
    public Curve? Fade { get; set; }

    /// <summary>Opacity of the whole.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Adds light instead of covering.</summary>
    public bool Glows { get; set; }

    /// <summary>The particles move along with the object, instead of staying where they appeared.</summary>
    public bool Follows { get; set; }

    public int Count => count;

    /// <summary>Nothing is to be seen any more, and nothing will come by itself.</summary>
    public bool IsQuiet => count == 0 && (!Emitting || !Loops && clock > End);

    // Inside the interface an effect lies where it stands there, unless it has an order of its own.
    protected internal override bool FollowsCanvas => Object.Rect is not null && Order == 0;

    public void AddBurst(float at, int least, int most) => bursts.Add(new ParticleBurst(at, least, most));

    /// <summary>Each particle takes one of the colours that were added; without any, that of an <see cref="EffectColour"/> above.</summary>
    public void AddColour(ColourCurve colour) => colours.Add(colour);

    /// <summary>Reads &lt;burst at="0.2" count="8 12"/&gt; and &lt;colour keys="0:ffffff 1:ff8020"/&gt;.</summary>
    public bool Read(TemplateNode node)
    {
        try
        {
            switch (node.Kind)
            {
                case "burst":
                    var counts = Values.PairOrOne(node["count"] ?? throw node.Mistake("<burst> needs a count"));
                    AddBurst(node["at"] is { } at ? Values.Number(at) : 0, (int)counts.X, (int)counts.Y);
                    return true;
                case "colour":
                    AddColour(ColourCurve.Read(node["keys"] ?? throw node.Mistake("<colour> needs keys")));
                    return true;
                default:
                    return false;
            }
        }
        catch (FormatException error)
        {
            throw node.Mistake(error.Message);
        }
    }

    protected internal override void Draw(Painter painter)
    {
        if (count == 0 || Sprites.Length == 0) return;
        var space = Follows ? Object.World * painter.View : painter.View;
        var quads = painter.Quads;
        for (var i = 0; i < count; i++) Draw(painter, quads, all[i], space);
    }

    private SKBlendMode Blend => Glows ? SKBlendMode.Plus : SKBlendMode.SrcOver;

    private void Draw(Painter painter, QuadBatch? quads, in Particle particle, in Matrix3x2 space)
    {
        var life = particle.Age / particle.Life;
        var alpha = Alpha * (Fade?.At(life) ?? 1);
        var scale = particle.Scale * (Growth?.At(life) ?? 1) / Screen.PixelsPerUnit;
        if (alpha <= 0 || scale <= 0) return;

        var (sin, cos) = MathF.SinCos(particle.Turn);
        var (width, height) = (scale, scale);
        if (FacesFlight)
        {
            var speed = particle.Velocity.Length();
            if (speed > 0) (sin, cos) = (-particle.Velocity.X / speed, particle.Velocity.Y / speed);
            height *= 1 + speed * Stretch;
        }
        if (particle.Tumble != 0) height *= MathF.Cos((particle.Phase + particle.Age * particle.Tumble) * MathF.Tau);

        // Pictures have y pointing down.
        var right = Vector2.TransformNormal(new Vector2(cos, sin) * width, space);
        var down = Vector2.TransformNormal(new Vector2(sin, -cos) * height, space);
        var at = Vector2.Transform(particle.Position + Sway(particle), space);
        var sprite = Sprites[particle.Sprite % Sprites.Length];
        var colour = colours.Count > 0 ? colours[particle.Colour].At(life) : common;
        if (quads is not null)
        {
            var opacity = (byte)Math.Clamp(alpha * painter.Alpha * 255 + 0.5f, 0, 255);
            quads.Add(sprite, new Matrix3x2(right.X, right.Y, down.X, down.Y, at.X, at.Y), colour.WithAlpha(opacity), Blend);
            return;
        }
        painter.Canvas.SetMatrix(new SKMatrix(right.X, down.X, at.X, right.Y, down.Y, at.Y, 0, 0, 1));
        sprite = sprite.Coloured(colour);
        var corner = -sprite.Pivot * sprite.Size;
        sprite.Draw(painter.Canvas, SKRect.Create(corner.X, corner.Y, sprite.Size.X, sprite.Size.Y),
            painter.Tinted(alpha, null, Blend));
    }

    // Starts at nothing, so that particles appear where they should.
    private Vector2 Sway(in Particle particle)
    {
        if (Wobble.X == 0) return Vector2.Zero;
        var start = particle.Phase * MathF.Tau;
        return new Vector2(Wobble.X * (MathF.Sin(start + particle.Age * Wobble.Y * MathF.Tau) - MathF.Sin(start)), 0);
    }
}
