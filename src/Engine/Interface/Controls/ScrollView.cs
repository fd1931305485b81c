namespace Engine;

/// <summary>A window onto larger content that the finger pulls about.</summary>
public sealed class ScrollView : Component, IPointerDrag, IPointerWheel
{
    /// <summary>Part of the speed that is left after a second of gliding.</summary>
    private const float Glide = 0.1f;

    /// <summary>Seconds in which pulled-out content comes back by two thirds.</summary>
    private const float Return = 0.08f;

    /// <summary>Design pixels a second below which gliding ends.</summary>
    private const float Rest = 8;

    /// <summary>Design pixels a second above which a press only stops the content.</summary>
    private const float CatchSpeed = 300;

    private int? finger;
    private Vector2 gripped;
    private Vector2 contentAtGrip;
    private Vector2 lastPlace;
    private Vector2 speed;
    private Vector2 wheelLeft;
    private bool isFresh = true;

    /// <summary>The content has moved, by whatever means.</summary>
    public event Action? Changed;

    public event Action? DragBegun;
    public event Action? Dragged;
    public event Action? DragEnded;

    /// <summary>What is scrolled: the first child unless set.</summary>
    public RectTransform? Content { get; set; }

    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;

    /// <summary>The content glides on when it is let go.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>The content can be pulled beyond its edges and comes back.</summary>
    public bool Elastic { get; set; } = true;

    /// <summary>Design pixels for a notch of the wheel; 0 leaves the wheel to others.</summary>
    public float WheelStep { get; set; } = 160;

    public bool IsDragged => finger is not null;

    /// <summary>What is shown of the content: 0 is its left and lower end, 1 its right and upper end.</summary>
    public Vector2 Place
    {
        get
        {
            var (low, high) = Limits();
            var at = Content?.Object.LocalPosition ?? Vector2.Zero;
            return new Vector2(Part(high.X - at.X, high.X - low.X, 0), Part(high.Y - at.Y, high.Y - low.Y, 1));

            static float Part(float way, float whole, float none) => whole < 0.01f ? none : Math.Clamp(way / whole, 0, 1);
        }
        set
        {
            Stop();
            var (low, high) = Limits();
            MoveTo(high - (high - low) * value);
        }
    }

    /// <summary>Ends every movement where it is.</summary>
    public void Stop() => speed = wheelLeft = Vector2.Zero;

    /// <summary>Moves the content on without any scrolling, since something before what is seen has come or gone.</summary>
    public void Shift(Vector2 way)
    {
        if (Content is null) return;
        contentAtGrip += way;
        lastPlace += way;
        MoveTo(Content.Object.LocalPosition + way);
    }

    /// <summary>The place nearest to this one at which the content still covers the view.</summary>
    public Vector2 Nearest(Vector2 place)
    {
        var (low, high) = Limits();
        return Vector2.Clamp(place, low, high);
    }

    /// <summary>Puts content that has shrunk back into view at once, without the usual glide.</summary>
    public void Snap()
    {
        Stop();
        var (low, high) = Limits();
        if (Content is not null) MoveTo(Vector2.Clamp(Content.Object.LocalPosition, low, high));
    }

    public void DragPrepare(Pointer pointer)
    {
        // A finger that catches a gliding list does not mean the row it happens to meet.
        if (speed.Length() > CatchSpeed) pointer.CancelClick();
        Stop();
    }

    public void DragBegin(Pointer pointer)
    {
        if (finger is not null || Content is null) return;
        finger = pointer.Id;
        gripped = Object.ToLocal(pointer.DragStart);
        contentAtGrip = lastPlace = Content.Object.LocalPosition;
        DragBegun?.Invoke();
    }

    public void Drag(Pointer pointer)
    {
        if (finger != pointer.Id || Content is null) return;
        var pulled = Object.ToLocal(pointer.World) - gripped;
        var wanted = contentAtGrip + new Vector2(Horizontal ? pulled.X : 0, Vertical ? pulled.Y : 0);
        var (low, high) = Limits();
        var within = Vector2.Clamp(wanted, low, high);
        MoveTo(Elastic ? within + Resist(wanted - within) : within);
        Dragged?.Invoke();
    }

    public void DragEnd(Pointer pointer)
    {
        if (finger != pointer.Id) return;
        finger = null;
        if (!Inertia) speed = Vector2.Zero;
        DragEnded?.Invoke();
    }

    public void Wheel(Pointer pointer, float notches)
    {
        if (WheelStep <= 0 || IsDragged) return;
        var turn = (Vertical ? new Vector2(0, -notches) : new Vector2(notches, 0)) * WheelStep;
        // A wheel that is spun, or a trackpad, tells the next bit long before the last is through.
        var left = Vector2.Dot(turn, wheelLeft) > 0 ? wheelLeft : Vector2.Zero;
        Stop();
        wheelLeft = left + turn;
    }

    protected internal override void Created()
    {
        foreach (var child in Object.Children) Content ??= child.Rect;
        if (Content is not null) lastPlace = Content.Object.LocalPosition;
    }

    protected internal override void Hidden()
    {
        finger = null;
        isFresh = true;
        Stop();
    }

    protected internal override void LateFrame()
    {
        if (Content is null) return;
        if (finger is not null)
        {
            // A finger that stops before it lifts leaves no speed behind.
            speed = Vector2.Lerp(speed, (Content.Object.LocalPosition - lastPlace) / Clock.Interval, 0.3f);
        }
        else Settle();

        var place = Content.Object.LocalPosition;
        if (place == lastPlace) return;
        lastPlace = place;
        Changed?.Invoke();
    }

    private void Settle()
    {
        const float Step = Clock.Interval;
        var at = Content!.Object.LocalPosition;
        var (low, high) = Limits();
        if (wheelLeft != Vector2.Zero)
        {
            var turn = wheelLeft.Length() < 1 ? wheelLeft : wheelLeft * 0.25f;
            wheelLeft -= turn;
            at = Vector2.Clamp(at + turn, low, high);
        }
        at += speed * Step;
        speed *= MathF.Pow(Glide, Step);
        var within = Vector2.Clamp(at, low, high);
        if (within != at)
        {
            if (at.X != within.X) speed.X *= 0.7f;
            if (at.Y != within.Y) speed.Y *= 0.7f;
            at = Elastic && !isFresh ? Vector2.Lerp(at, within, 1 - MathF.Exp(-Step / Return)) : within;
            if (Vector2.Distance(at, within) < 0.5f) at = within;
        }
        if (speed.Length() < Rest) speed = Vector2.Zero;
        isFresh = false;
        MoveTo(at);
    }

    private void MoveTo(Vector2 place)
    {
        if (Content is null) return;
        var now = Content.Object.LocalPosition;
        Content.Object.LocalPosition = new Vector2(Horizontal ? place.X : now.X, Vertical ? place.Y : now.Y);
    }

    /// <summary>The lowest and highest place at which the content still covers the view. Short content rests at the upper left.</summary>
    private (Vector2 Low, Vector2 High) Limits()
    {
        if (Content is null || Object.Rect is not { } view) return default;
        var scale = Content.Object.LocalScale;
        var low = view.Max - Content.Max * scale;
        var high = view.Min - Content.Min * scale;
        if (low.X > high.X) low.X = high.X;
        if (low.Y > high.Y) high.Y = low.Y;
        return (low, high);
    }

    // The further it is pulled the less it gives.
    private Vector2 Resist(Vector2 beyond)
    {
        var size = Vector2.Max(Object.Rect!.Size, Vector2.One);
        return new Vector2(Give(beyond.X, size.X), Give(beyond.Y, size.Y));

        static float Give(float way, float size) => MathF.Sign(way) * (1 - 1 / (MathF.Abs(way) * 0.55f / size + 1)) * size;
    }
}
