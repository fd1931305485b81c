namespace Engine;

/// <summary>Gives the interface below it a place in the common order. A top canvas also fills its camera's view.</summary>
public sealed class Canvas : DrawScope
{
    private static readonly Vector2 Design = new(Screen.DesignWidth, Screen.DesignHeight);

    public int Order { get; set; }
    public SortingLayer Layer { get; set; }

    /// <summary>A canvas inside of another has its own order only with this.</summary>
    public bool OverrideSorting { get; set; } = true;

    /// <summary>Set on a top canvas: its rectangle becomes what this camera sees, at least the design size in design pixels.</summary>
    public Camera? FitTo { get; set; }

    internal override void Enter(ref DrawState state, DrawList list)
    {
        if (!OverrideSorting) return;
        state.CanvasOrder = Order;
        if (Layer != SortingLayer.Default) state.Layer = (int)Layer;
    }

    protected internal override void Shown() => Fit();

    protected internal override void LateFrame() => Fit();

    public void Fit()
    {
        if (FitTo is not { } camera) return;
        var screen = Screen.Size;
        var size = screen / MathF.Min(screen.X / Design.X, screen.Y / Design.Y);
        var rect = Object.AddRect();
        Object.Position = camera.Object.Position;
        Object.LocalScale = new Vector2(camera.Size * 2 / size.Y);
        rect.SizeDelta = size;
    }
}
