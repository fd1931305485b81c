using SkiaSharp;

namespace Engine;

/// <summary>Shows a scene. The main camera comes first, then its stack, each above the one before.</summary>
public sealed class Camera : Component
{
    private static readonly List<Camera> Drawn = [];

    private readonly DrawList list = new();
    private readonly List<Effect> effects = [];
    private readonly SKPaint fade = new();

    static Camera() => Statics.OnReset(static () =>
    {
        Main = null;
        Drawn.Clear();
    });

    /// <summary>The camera whose stack makes up the picture. The first one created takes the place by itself.</summary>
    public static Camera? Main { get; set; }

    /// <summary>Cameras drawn above this one, in order. Destroyed ones drop out by themselves.</summary>
    public List<Camera> Stack { get; } = [];

    /// <summary>Half the height of the view, in units of the world.</summary>
    public float Size { get; set; } = Screen.DesignHeight / Screen.PixelsPerUnit / 2;

    /// <summary>What the camera shows: its own scene, unless another object is set here.</summary>
    public SceneObject? View { get; set; }

    public SKColor? Background { get; set; }

    /// <summary>Opacity of the finished picture over those of the cameras below.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Moves the picture and nothing else, for shakes.</summary>
    public Vector2 Offset { get; set; }

    internal DrawList List => list;

    /// <summary>True when nothing of the cameras below can be seen, after <see cref="Collect"/>.</summary>
    internal bool HidesAllBelow => Alpha >= 1 && (Background is not null || list.HidesAllBelow && effects.Count == 0);

    protected internal override void Created() => Main ??= this;

    protected internal override void Destroyed()
    {
        if (Main == this) Main = null;
    }

    /// <summary>Leads from the world to pixels of the picture.</summary>
    public Matrix3x2 ToScreenMatrix
    {
        get
        {
            var screen = Screen.Size;
            var scale = screen.Y / (Size * 2);
            var at = Object.Position + Offset;
            return new Matrix3x2(scale, 0, 0, -scale, screen.X / 2 - at.X * scale, screen.Y / 2 + at.Y * scale);
        }
    }

    public Vector2 ToScreen(Vector2 position) => Vector2.Transform(position, ToScreenMatrix);

    public Vector2 ToWorld(Vector2 pixel)
    {
        Matrix3x2.Invert(ToScreenMatrix, out var inverse);
        return Vector2.Transform(pixel, inverse);
    }

    /// <summary>All cameras of the picture, lowest first.</summary>
    internal static void CollectShown(List<Camera> into)
    {
        into.Clear();
        if (Main is not { } main) return;
        main.Stack.RemoveAll(static camera => camera.IsDestroyed);
        if (main.IsRunning) into.Add(main);
        foreach (var camera in main.Stack)
            if (camera.IsRunning) into.Add(camera);
    }

    /// <summary>The same without those that are hidden by others. What the rest draws is collected.</summary>
    internal static void CollectSeen(List<Camera> into)
    {
        CollectShown(into);
        for (var i = into.Count - 1; i >= 0; i--)
        {
            into[i].Collect();
            if (!into[i].HidesAllBelow) continue;
            into.RemoveRange(0, i);
            return;
        }
    }

    /// <summary>Draws the whole picture.</summary>
    internal static void DrawShown(Painter painter)
    {
        CollectSeen(Drawn);
        foreach (var camera in Drawn) camera.Draw(painter);
    }

    internal void Collect()
    {
        list.Collect(View ?? Object.Scene.Root, this);
        effects.Clear();
        if (Object.DrawScopes is not { } scopes) return;
        foreach (var scope in scopes)
            if (scope is Effect { IsRunning: true, IsSeen: true } effect) effects.Add(effect);
    }

    /// <summary>Draws what was collected.</summary>
    internal void Draw(Painter painter)
    {
        painter.View = ToScreenMatrix;
        if (Alpha <= 0) return;
        var outside = painter.Canvas.SaveCount;
        if (Alpha < 1)
        {
            fade.Color = SKColors.White.WithAlpha((byte)(Alpha * 255));
            painter.Canvas.SaveLayer(fade);
        }
        foreach (var effect in effects) effect.Begin(painter, list.View);
        if (Background is { } colour) painter.Canvas.Clear(colour);
        list.Draw(painter, isCut: Alpha < 1 || effects.Count > 0);
        for (var i = effects.Count - 1; i >= 0; i--) effects[i].End(painter, list.View);
        painter.Canvas.RestoreToCount(outside);
    }
}
