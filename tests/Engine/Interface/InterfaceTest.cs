/*
 * Gives interface tests a Stage, a camera with a canvas fitted to it, and helpers to make objects
 * and touch them. The Stage keeps its data in a temporary folder, which is deleted after the test
 * and can also hold templates.
 */
using SkiaSharp;

namespace Engine.Tests;

/// <summary>A canvas of the design size with fingers that press on it. Places are design pixels from the middle, y upwards.</summary>
public abstract class InterfaceTest : EngineTest
{
    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory();

    protected InterfaceTest()
    {
        Stage = new Stage(Resources.FindFolder(), data.FullName);
        ListenForTrouble();
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Background = SKColors.Black;
        var canvas = new SceneObject("canvas").Add<Canvas>();
        canvas.FitTo = camera;
        canvas.Fit();
        Top = canvas.Object;
    }

    protected string TemplateFolder => data.FullName;
    protected Stage Stage { get; }
    protected SceneObject Top { get; }

    public override void Dispose()
    {
        base.Dispose();
        data.Delete(true);
    }

    protected SceneObject Make(string name, Vector2 at, Vector2 size, SceneObject? parent = null)
    {
        var rect = new SceneObject(name, parent ?? Top).AddRect();
        rect.AnchoredPosition = at;
        rect.SizeDelta = size;
        // A new object is appended to its parent, so the last child is the one just made.
        return (parent ?? Top).Children[^1];
    }

    protected void Press(float x, float y, int finger = 0) => Send(InputKind.PointerDown, x, y, finger);
    protected void Move(float x, float y, int finger = 0) => Send(InputKind.PointerMove, x, y, finger);
    protected void Lift(float x, float y, int finger = 0) => Send(InputKind.PointerUp, x, y, finger);

    protected void Tap(float x, float y)
    {
        Press(x, y);
        Lift(x, y);
    }

    private void Send(InputKind kind, float x, float y, int finger)
    {
        Stage.Handle(new InputEvent(kind) { Position = Pixel(x, y), Pointer = finger });
        // Each event gets a step of its own, so its effect is there when the call returns. A Tap
        // therefore takes two steps.
        Loop.Step();
    }

    /// <summary>
    /// Screen pixels count from the top left corner downwards, hence the minus: y = 20 lies 20
    /// pixels above the middle.
    /// </summary>
    protected static Vector2 Pixel(float x, float y) => new(Screen.DesignWidth / 2 + x, Screen.DesignHeight / 2 - y);
}
