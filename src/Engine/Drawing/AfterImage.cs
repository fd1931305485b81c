using SkiaSharp;

namespace Engine;

/// <summary>
/// What was on the screen a moment ago. It fades away over what comes, so that nothing is switched from one picture to the next. It is only seen:
/// what lies below moves and answers at once.
/// </summary>
public sealed class AfterImage
{
    private const float UsualTime = 0.14f;

    /// <summary>Steps after which a picture is no longer what the player sees; where none are drawn there is nothing to keep.</summary>
    private const int Fresh = 2 * StepClock.MostAtOnce;

    /// <summary>The oldest first. There are several when somebody taps quickly.</summary>
    private static readonly List<AfterImage> Fading = [];

    private static Painter? painter;
    private static long drawnAt;

    // Written down rather than drawn: that takes no memory to speak of, and no time in which the game would stumble.
    private readonly SKPicture picture;
    private readonly SKPaint paint = new();
    private readonly int pictureNumber;
    private readonly Vector2 size;
    private readonly bool hasCard;

    /// <summary>The step before the one that changes the picture, which shows some of what comes already.</summary>
    private readonly double from = Clock.RealNow - Clock.Interval;

    private double time;

    static AfterImage() => Statics.OnReset(static () =>
    {
        while (Fading.Count > 0) Remove(0);
        painter = null;
    });

    private AfterImage(Painter painter)
    {
        (pictureNumber, size, hasCard) = (painter.PictureNumber, Screen.Size, painter.HasCard);
        picture = painter.WriteDown(SKRect.Create(size.X, size.Y), Camera.DrawShown);
    }

    /// <summary>Keeps the last picture, and lets it fade away. To be called before anything of it changes.</summary>
    public static void Leave(float seconds = UsualTime)
    {
        if (painter is null || Clock.FrameCount - drawnAt > Fresh) return;
        // What changes twice between two pictures was never seen in between.
        if (Fading is not [.., var last] || last.pictureNumber != painter.PictureNumber) Fading.Add(last = new AfterImage(painter));
        last.time = Math.Max(last.time, seconds);
    }

    /// <summary>Draws what still fades over the new picture.</summary>
    internal static void DrawAll(Painter painter)
    {
        (AfterImage.painter, drawnAt) = (painter, Clock.FrameCount);
        // Each was seen through those before it.
        for (var i = Fading.Count - 1; i >= 0; i--)
            if (!Fading[i].Draw(painter)) Remove(i);
    }

    /// <summary>False when it is over.</summary>
    private bool Draw(Painter painter)
    {
        var alpha = 1 - (Clock.RealNow - from) / time;
        if (alpha <= 0 || size != Screen.Size || hasCard != painter.HasCard) return false;
        paint.Color = SKColors.White.WithAlpha((byte)(alpha * 255));
        painter.Canvas.ResetMatrix();
        painter.Canvas.DrawPicture(picture, paint);
        return true;
    }

    private static void Remove(int index)
    {
        Fading[index].picture.Dispose();
        Fading[index].paint.Dispose();
        Fading.RemoveAt(index);
    }
}
