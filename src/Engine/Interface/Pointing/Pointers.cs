namespace Engine;

/// <summary>Brings what fingers, mouse and keyboard do to the interface, once a step, before any component's frame.</summary>
public static class Pointers
{
    /// <summary>Design pixels that a finger may tremble without dragging.</summary>
    private const float DragDistance = 14;

    /// <summary>Design pixels between two presses that are meant for the same place.</summary>
    private const float SamePlace = 40;

    private static readonly List<Pointer> All = [];
    private static readonly List<InputEvent> Waiting = [];
    private static readonly List<Camera> Cameras = [];
    private static bool enabled = true;
    private static ITakesText? focus;

    static Pointers() => Statics.OnReset(static () =>
    {
        All.Clear();
        Waiting.Clear();
        Cameras.Clear();
        enabled = true;
        focus = null;
        WentBack = false;
    });

    /// <summary>The mouse or first finger.</summary>
    public static Pointer First => Get(0);

    /// <summary>Every pointer seen so far; those lifted are not <see cref="Pointer.IsDown"/>.</summary>
    public static IReadOnlyList<Pointer> Known => All;

    /// <summary>True during the step in which the back key was pressed and no text field wanted it.</summary>
    public static bool WentBack { get; private set; }

    /// <summary>Off: the interface hears of no pointer. The pointers themselves can still be read.</summary>
    public static bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (value) return;
            for (var i = 0; i < All.Count; i++) Release(All[i], click: false);
        }
    }

    /// <summary>The text field that is being written in.</summary>
    public static ITakesText? Focus
    {
        get => focus;
        set
        {
            if (focus == value) return;
            var last = focus;
            focus = value;
            last?.FocusLost();
        }
    }

    /// <summary>True when a pixel of the picture belongs to the interface.</summary>
    public static bool IsCovered(Vector2 pixel) => At(pixel) is not null;

    /// <summary>The part of the interface at a pixel of the picture, or null.</summary>
    public static SceneObject? At(Vector2 pixel) => Hit(pixel, out _)?.Object;

    internal static void Handle(in InputEvent input) => Waiting.Add(input);

    internal static void Step()
    {
        WentBack = false;
        foreach (var pointer in All) pointer.WentDown = pointer.WentUp = false;
        var done = 0;
        while (done < Waiting.Count && TakeSafely(Waiting[done])) done++;
        Waiting.RemoveRange(0, done);
        for (var i = 0; i < All.Count; i++) Follow(All[i]);
    }

    private static bool TakeSafely(in InputEvent input)
    {
        try
        {
            return Take(input);
        }
        catch (Exception error)
        {
            EngineLog.Exception(error, input.Kind);
            return true;
        }
    }

    // False when the event has to wait for the next step, since whoever reads pointers must see where a press began and ended before it goes on.
    private static bool Take(in InputEvent input)
    {
        var pointer = Get(input.Pointer);
        switch (input.Kind)
        {
            case InputKind.PointerDown or InputKind.PointerMove when pointer.WentUp:
            case InputKind.PointerMove or InputKind.PointerUp when pointer.WentDown:
                return false;
            case InputKind.PointerDown:
                pointer.Position = input.Position;
                if (!pointer.IsDown) Press(pointer);
                break;
            case InputKind.PointerMove:
                pointer.HasMoved |= pointer.Position != input.Position;
                pointer.Position = input.Position;
                break;
            case InputKind.PointerUp when pointer.IsDown:
                pointer.HasMoved |= pointer.Position != input.Position;
                pointer.Position = input.Position;
                Follow(pointer);
                pointer.IsDown = false;
                pointer.WentUp = true;
                Release(pointer, click: true);
                break;
            case InputKind.Wheel:
                pointer.Position = input.Position;
                Turn(pointer, input.Wheel);
                break;
            case InputKind.KeyDown when focus is null:
                WentBack |= input.Key == Key.Escape;
                break;
            case InputKind.KeyDown when input.Key == Key.Escape:
                Focus = null;
                break;
            case InputKind.KeyDown:
                focus.Press(input.Key);
                break;
            case InputKind.Text when input.Text is { Length: > 0 } text:
                focus?.Type(text);
                break;
        }
        return true;
    }

    private static void Press(Pointer pointer)
    {
        var isSamePlace = Vector2.Distance(pointer.Position, pointer.Start) < ToPixels(SamePlace);
        pointer.PressedHereAt = isSamePlace ? pointer.StartedAt : double.NegativeInfinity;
        (pointer.Start, pointer.StartedAt) = (pointer.Position, Clock.RealNow);
        pointer.IsDown = pointer.WentDown = true;
        pointer.IsDragging = pointer.HasMoved = false;
        pointer.Pressed = Hit(pointer.Position, out var camera);
        pointer.Camera = camera;
        pointer.BeganOnInterface = pointer.Pressed is not null;
        if (focus is Component field && pointer.Pressed?.Object.IsWithin(field.Object) != true) Focus = null;
        if (!enabled || pointer.Pressed is not { } pressed) return;

        pointer.Entered = Handler<IPointerHover>(pressed.Object);
        pointer.UpTarget = Handler<IPointerUp>(pressed.Object);
        pointer.ClickTarget = Handler<IPointerClick>(pressed.Object);
        pointer.DragTarget = Handler<IPointerDrag>(pressed.Object);
        Tell<IPointerHover>(pointer.Entered, pointer, static (c, p) => c.PointerEnter(p));
        Tell<IPointerDrag>(pointer.DragTarget, pointer, static (c, p) => c.DragPrepare(p));
        Tell<IPointerDown>(Handler<IPointerDown>(pressed.Object), pointer, static (c, p) => c.PointerDown(p));
    }

    private static void Follow(Pointer pointer)
    {
        if (!pointer.IsDown) return;
        if (pointer is { IsDragging: true, DragTarget: { IsActive: false } }) EndDrag(pointer);
        if (!pointer.HasMoved) return;
        pointer.HasMoved = false;

        if (pointer.Entered is { } entered && !IsOver(pointer, entered)) Leave(pointer);
        var distance = ToPixels(DragDistance);
        var way = pointer.Position - pointer.Start;
        if (!pointer.IsDragging && way.Length() > distance)
        {
            pointer.DragStartPixel = pointer.Start + Vector2.Normalize(way) * distance;
            BeginDrag(pointer);
        }
        if (pointer.IsDragging) Tell<IPointerDrag>(pointer.DragTarget, pointer, static (c, p) => c.Drag(p));
    }

    private static float ToPixels(float designPixels) => designPixels * Screen.Size.Y / Screen.DesignHeight;

    private static void BeginDrag(Pointer pointer)
    {
        pointer.IsDragging = true;
        if (pointer.DragTarget is not { } target) return;
        // Whatever was pressed on the way to the dragged thing is let go: a list moves, its buttons stay quiet.
        if (pointer.ClickTarget != target)
        {
            pointer.ClickTarget = null;
            LetGo(pointer);
            Leave(pointer);
        }
        Tell<IPointerDrag>(target, pointer, static (c, p) => c.DragBegin(p));
    }

    private static void Release(Pointer pointer, bool click)
    {
        LetGo(pointer);
        var clicked = pointer.ClickTarget;
        pointer.ClickTarget = null;
        if (click && clicked is not null && IsOver(pointer, clicked))
            Tell<IPointerClick>(clicked, pointer, static (c, p) => c.PointerClick(p));
        if (pointer.IsDragging) EndDrag(pointer);
        pointer.DragTarget = null;
        Leave(pointer);
        pointer.Pressed = null;
    }

    private static void LetGo(Pointer pointer)
    {
        var target = pointer.UpTarget;
        pointer.UpTarget = null;
        Tell<IPointerUp>(target, pointer, static (c, p) => c.PointerUp(p), ends: true);
    }

    private static void Leave(Pointer pointer)
    {
        var target = pointer.Entered;
        pointer.Entered = null;
        Tell<IPointerHover>(target, pointer, static (c, p) => c.PointerExit(p), ends: true);
    }

    private static void EndDrag(Pointer pointer)
    {
        var target = pointer.DragTarget;
        pointer.DragTarget = null;
        Tell<IPointerDrag>(target, pointer, static (c, p) => c.DragEnd(p), ends: true);
    }

    private static void Turn(Pointer pointer, float notches)
    {
        if (!enabled || Hit(pointer.Position, out var camera) is not { } graphic) return;
        if (!pointer.IsDown) pointer.Camera = camera;
        var target = Handler<IPointerWheel>(graphic.Object);
        for (var i = 0; i < target?.Components.Count; i++)
            if (target.Components[i] is IPointerWheel wheel and Component { IsRunning: true }) wheel.Wheel(pointer, notches);
    }

    /// <summary>
    /// The topmost graphic at a pixel. The last picture may be old or was never drawn, so the order is found afresh.
    /// A graphic that is <paramref name="held"/> counts as lying there.
    /// </summary>
    private static Graphic? Hit(Vector2 pixel, out Camera? camera, Graphic? held = null)
    {
        Camera.CollectShown(Cameras);
        for (var i = Cameras.Count - 1; i >= 0; i--)
        {
            camera = Cameras[i];
            camera.Collect();
            if (camera.List.Hit(camera.ToWorld(pixel), held) is { } graphic) return graphic;
        }
        camera = null;
        return null;
    }

    // A button shrinks under the finger, so until the finger moves away it still holds what it pressed.
    private static bool IsOver(Pointer pointer, SceneObject target) =>
        target.IsActive && Hit(pointer.Position, out _, pointer.IsDragging ? null : pointer.Pressed)?.Object.IsWithin(target) == true;

    private static SceneObject? Handler<T>(SceneObject? obj) where T : class
    {
        for (; obj is not null; obj = obj.Parent)
            for (var i = 0; i < obj.Components.Count; i++)
                if (obj.Components[i] is T and Component { IsRunning: true }) return obj;
        return null;
    }

    // Whatever heard of a beginning hears of the end as well, even when it was hidden in between.
    private static void Tell<T>(SceneObject? target, Pointer pointer, Action<T, Pointer> call, bool ends = false) where T : class
    {
        for (var i = 0; i < target?.Components.Count; i++)
        {
            var component = target.Components[i];
            if (component is not T handler || component.IsDestroyed || !(ends || component.IsRunning)) continue;
            try
            {
                call(handler, pointer);
            }
            catch (Exception error)
            {
                EngineLog.Exception(error, target);
            }
        }
    }

    private static Pointer Get(int id)
    {
        foreach (var pointer in All)
            if (pointer.Id == id) return pointer;
        var added = new Pointer(id);
        All.Add(added);
        return added;
    }
}
