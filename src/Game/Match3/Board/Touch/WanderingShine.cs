using SkiaSharp;

namespace Game;

/// <summary>A thin glint that runs over the plain pieces, as over glass, while nobody touches the board.</summary>
public sealed class WanderingShine : Renderer
{
    /// <summary>Between the hints, which come after 5 seconds and then every 7.</summary>
    private const float First = 3, Every = 7;

    private const float Duration = 1.3f, Light = 0.5f;

    /// <summary>Degrees by which the glint leans.</summary>
    private const float Lean = -25;

    /// <summary>The board is crossed from its middle this far to each side, in units.</summary>
    private const float Way = 7.5f;

    /// <summary>A stripe and a thinner one behind it: where they begin and how wide they are.</summary>
    private static readonly (float From, float Width)[] Stripes = [(0, 0.17f), (-0.17f, 0.07f)];

    private double start;

    protected override void Frame()
    {
        if (IsBusy()) start = Clock.Now + First;
        else if (Clock.Now > start + Duration) start += Every;
    }

    protected override void Draw(Painter painter)
    {
        var part = (float)(Clock.Now - start) / Duration;
        if (part is < 0 or > 1) return;
        var middle = GameManager.GetPositionByRowCol(DataManage.GridHeight / 2, DataManage.GridWidth / 2);
        var place = Matrix3x2.CreateTranslation((part * 2 - 1) * Way, 0) * Matrix3x2.CreateRotation(float.DegreesToRadians(Lean)) * Matrix3x2.CreateTranslation(middle);
        foreach (var (from, width) in Stripes)
        {
            var canvas = painter.Canvas;
            var before = canvas.Save();
            painter.SetSpace(place * Object.World);
            canvas.ClipRect(new SKRect(from, -Way * 2, from + width, Way * 2), SKClipOperation.Intersect, antialias: true);
            foreach (var item in GameManager.Instance.ItemObjs)
                if (item is not null && item.IsMatchItem(false) && !item.IsHaveTopLock() && item.ItemShineImg.Sprite is { } shape) Shine(painter, item.ItemShineImg, shape);
            canvas.RestoreToCount(before);
        }
    }

    private static void Shine(Painter painter, SpriteRenderer at, Sprite shape)
    {
        painter.SetSpace(at.Object.World, 1 / Screen.PixelsPerUnit);
        var corner = -shape.Pivot * shape.Size;
        shape.Draw(painter.Canvas, new SKRect(corner.X, corner.Y, corner.X + shape.Size.X, corner.Y + shape.Size.Y), painter.Tinted(Light));
    }

    private static bool IsBusy() => Pointers.First.IsDown || GameManager.Instance.IsItemsParentMoving || GameManager.Instance.CheckItemsChange();
}
