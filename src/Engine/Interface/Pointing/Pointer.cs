namespace Engine;

/// <summary>One finger, or the mouse, which counts as the first finger.</summary>
public sealed class Pointer
{
    internal Pointer(int id) => Id = id;

    public int Id { get; }

    /// <summary>Pixels of the picture, from its upper left corner.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>Where the present or last press began.</summary>
    public Vector2 Start { get; internal set; }

    /// <summary>When it began, on <see cref="Clock.RealNow"/>.</summary>
    public double StartedAt { get; internal set; } = double.NegativeInfinity;

    /// <summary>When the press before it began, if that was in the same place. Otherwise it is long ago.</summary>
    public double PressedHereAt { get; internal set; } = double.NegativeInfinity;

    public bool IsDown { get; internal set; }

    /// <summary>True during the step in which the finger came down.</summary>
    public bool WentDown { get; internal set; }

    /// <summary>True during the step in which the finger was lifted.</summary>
    public bool WentUp { get; internal set; }

    /// <summary>The present or last press began on the interface, so the world behind it should leave it alone.</summary>
    public bool BeganOnInterface { get; internal set; }

    /// <summary>True from the moment the finger has moved too far for a click.</summary>
    public bool IsDragging { get; internal set; }

    /// <summary>The camera that shows what was pressed.</summary>
    public Camera? Camera { get; internal set; }

    /// <summary>The pointer's place in the world of what was pressed.</summary>
    public Vector2 World => ToWorld(Position);

    /// <summary>Where in the world the present drag began; a finger's first trembling is no part of it.</summary>
    public Vector2 DragStart => ToWorld(DragStartPixel);

    /// <summary>The present press ends in a click, unless the finger goes elsewhere.</summary>
    public bool MeansClick => ClickTarget is not null;

    /// <summary>Lets the present press end without a click.</summary>
    public void CancelClick() => ClickTarget = null;

    internal Vector2 DragStartPixel { get; set; }

    internal Graphic? Pressed { get; set; }
    internal SceneObject? Entered { get; set; }
    internal SceneObject? UpTarget { get; set; }
    internal SceneObject? ClickTarget { get; set; }
    internal SceneObject? DragTarget { get; set; }
    internal bool HasMoved { get; set; }

    private Vector2 ToWorld(Vector2 pixel) => (Camera.Exists() ? Camera : Camera.Main)?.ToWorld(pixel) ?? pixel;
}
