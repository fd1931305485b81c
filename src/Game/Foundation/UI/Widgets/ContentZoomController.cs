namespace Game;

/// <summary>Lets two fingers or the wheel show a scrolled map as a whole or from near by.</summary>
public sealed class ContentZoomController : Component, IPointerWheel
{
    /// <summary>Design pixels that two fingers must part or close in by in one step.</summary>
    private const float PinchDistance = 20;
    private const float ZoomTime = 0.3f;

    /// <summary>How the player last looked at the map; 0 until the first change.</summary>
    private static float mapScale;

    public float MaxScale = 2;

    private ScrollView scrollView = null!;
    private float? fingerDistance;

    static ContentZoomController() => Statics.OnReset(static () => mapScale = 0);

    private RectTransform Content => scrollView.Content!;

    /// <summary>The smallest scale at which the map covers the view.</summary>
    private float MinScale
    {
        get
        {
            var ratio = Object.Rect!.Size / Content.Size;
            return MathF.Max(ratio.X, ratio.Y);
        }
    }

    public void Wheel(Pointer pointer, float notches)
    {
        if (scrollView.Enabled) ApplyZoom(notches, isAni: true);
    }

    /// <summary>Near by for a positive change, the whole map for a negative one.</summary>
    public void ApplyZoom(float delta, bool isAni)
    {
        var target = delta > 0 ? MaxScale : MinScale;
        mapScale = target;
        var map = Content.Object;
        if (map.LocalScale.X == target) return;

        var before = map.LocalScale;
        // How far it may go depends on its size.
        map.LocalScale = new Vector2(target);
        var place = scrollView.Nearest(map.LocalPosition) - map.LocalPosition + Content.AnchoredPosition;
        map.LocalScale = before;
        scrollView.Stop();
        Tween.Kill(map);
        if (isAni)
        {
            map.ScaleTo(target, ZoomTime);
            Content.MoveTo(place, ZoomTime);
            return;
        }
        map.LocalScale = new Vector2(target);
        Content.AnchoredPosition = place;
    }

    protected override void Created() =>
        scrollView = Get<ScrollView>() ?? throw new InvalidOperationException($"\"{Object}\" scrolls nothing");

    protected override void Started()
    {
        if (mapScale != 0) ApplyZoom(mapScale == MaxScale ? 1 : -1, isAni: false);
    }

    protected override void Frame()
    {
        // A window that became taller would show what lies beyond the map.
        if (Content.Object.LocalScale.X < MinScale) Content.Object.LocalScale = new Vector2(MinScale);
        if (!scrollView.Enabled) return;
        var distance = DistanceOfTwoFingers();
        scrollView.Horizontal = scrollView.Vertical = distance is null;
        if (distance - fingerDistance is { } change && MathF.Abs(change) >= PinchDistance) ApplyZoom(change, isAni: true);
        fingerDistance = distance;
    }

    private static float? DistanceOfTwoFingers()
    {
        Pointer? first = null;
        Pointer? second = null;
        for (var i = 0; i < Pointers.Known.Count; i++)
        {
            if (Pointers.Known[i] is not { IsDown: true } pointer) continue;
            if (second is not null) return null;
            if (first is null) first = pointer;
            else second = pointer;
        }
        return second is null ? null : Vector2.Distance(first!.Position, second.Position) * Screen.DesignHeight / Screen.Size.Y;
    }
}
