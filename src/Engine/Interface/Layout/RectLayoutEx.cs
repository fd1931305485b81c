using SkiaSharp;

namespace Engine;

/// <summary>Lays rectangles along a side of their parent, and finds them on the screen.</summary>
public static class RectLayoutEx
{
    extension(RectTransform rect)
    {
        /// <summary>Fills the parent, with the pivot in the middle.</summary>
        public void SetFullSize()
        {
            rect.Pivot = new Vector2(0.5f);
            rect.Stretch();
        }

        /// <summary>Lies along the whole side, and reaches over that part of the parent; so do the other three.</summary>
        public RectTransform SetSizeFromLeft(float rate) => Along(rect, new(0, 0), new(0, 1), new(0, 1), rate);
        public RectTransform SetSizeFromRight(float rate) => Along(rect, new(1, 0), new(1, 1), new(1, 1), rate);
        public RectTransform SetSizeFromTop(float rate) => Along(rect, new(0, 1), new(1, 1), new(0, 1), rate);
        public RectTransform SetSizeFromBottom(float rate) => Along(rect, new(0, 0), new(1, 0), new(0, 0), rate);

        /// <summary>How far each side lies inside of its anchor.</summary>
        public void SetOffset(float left, float top, float right, float bottom)
        {
            rect.OffsetMin = new Vector2(left, bottom);
            rect.OffsetMax = new Vector2(-right, -top);
        }

        /// <summary>In pixels of the picture. Empty when no canvas above it has a camera.</summary>
        public SKRect GetScreenRect()
        {
            if (CameraOf(rect) is not { } camera) return SKRect.Empty;
            var (min, max) = (camera.ToScreen(rect.Object.ToWorld(rect.Min)), camera.ToScreen(rect.Object.ToWorld(rect.Max)));
            return new SKRect(min.X, max.Y, max.X, min.Y).Standardized;
        }

        public bool InScreenRect(Vector2 pixel) => CameraOf(rect) is { } camera && rect.Contains(camera.ToWorld(pixel));

        /// <summary>True when the two overlap on the screen, whichever cameras show them.</summary>
        public bool InScreenRect(RectTransform other) => rect.GetScreenRect().IntersectsWith(other.GetScreenRect());
    }

    private static RectTransform Along(RectTransform rect, Vector2 from, Vector2 to, Vector2 pivot, float rate)
    {
        rect.SetFullSize();
        var depth = rect.Size * (Vector2.One - (to - from)) * rate;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot, rect.SizeDelta) = (from, to, pivot, depth);
        return rect;
    }

    private static Camera? CameraOf(RectTransform rect)
    {
        for (var at = rect.Object; at is not null; at = at.Parent)
            if (at.Get<Canvas>()?.FitTo is { } camera) return camera;
        return null;
    }
}
