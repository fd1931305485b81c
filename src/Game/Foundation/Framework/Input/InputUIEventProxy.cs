namespace Game;

/// <summary>Turns what happens to a control into events of the <see cref="InputManager"/>.</summary>
public sealed class InputUIEventProxy : Component
{
    /// <summary>One for each listener, so the same may stand here twice.</summary>
    private readonly List<InputUIEvent> wanted = [];
    private readonly HashSet<InputUIEventType> watched = [];

    static InputUIEventProxy() => Statics.OnReset(static () => IsActive = true);

    /// <summary>Off: the controls of windows still give under the finger, but nothing comes of it.</summary>
    public static bool IsActive { get; set; } = true;

    /// <summary>A click in a window is an event whether or not anybody asked for it. Other buttons just act.</summary>
    /// <param name="wired">What the button's template names for it.</param>
    internal static void Click(SceneObject button, Action wired)
    {
        InputUIEvent? click = button.GetInParents<UIBase>() is { } owner ? new(owner.UIEventKey, button.Name, InputUIEventType.Click) : null;
        if (click is null) wired();
        else if (IsActive) InputManager.Dispatch(click.Value, _ => wired());
        button.Get<InputUIEventProxy>()?.Raise(InputUIEventType.Click, except: click);
    }

    internal void Add(InputUIEvent input)
    {
        if (!watched.Contains(input.Type)) Watch(input.Type);
        wanted.Add(input);
    }

    internal void Remove(InputUIEvent input) => wanted.Remove(input);

    private void Watch(InputUIEventType type)
    {
        switch (type)
        {
            case InputUIEventType.Scroll:
                var view = Get<ScrollView>() ?? throw new ArgumentException($"\"{Object}\" doesn't scroll");
                view.Changed += () => Raise(type, view.Place);
                break;
            case InputUIEventType.PressDown: Object.GetOrAdd<LongPress>().Pressed += () => Raise(type); break;
            case InputUIEventType.PressUp: Object.GetOrAdd<LongPress>().Released += () => Raise(type); break;
            case InputUIEventType.LongPress: Object.GetOrAdd<LongPress>().Held += () => Raise(type); break;
            case InputUIEventType.BeginDrag: Object.GetOrAdd<DragAcceptor>().Begun += at => Raise(type, at); break;
            case InputUIEventType.Drag: Object.GetOrAdd<DragAcceptor>().Dragged += at => Raise(type, at); break;
            case InputUIEventType.EndDrag: Object.GetOrAdd<DragAcceptor>().Ended += at => Raise(type, at); break;
        }
        watched.Add(type);
    }

    private void Raise(InputUIEventType type, Vector2 position = default, InputUIEvent? except = null)
    {
        if (!IsActive) return;
        foreach (var input in wanted.Distinct().ToArray())
            if (input.Type == type && input != except) InputManager.Dispatch(input with { Position = position });
    }
}
