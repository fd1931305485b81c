namespace Engine;

public enum InputKind
{
    PointerDown,
    PointerMove,
    PointerUp,
    Wheel,
    KeyDown,
    Text,
    Paused,
    Resumed,
    FocusGained,
    FocusLost,
    Quit,
}

public enum Key
{
    None,
    Escape,
    Enter,
    Backspace,
    Delete,
    Left,
    Right,
    Home,
    End,
    SelectAll,
    Copy,
    Cut,
    Paste,
}

/// <summary>One thing that the player or the desktop did. Positions are pixels of the picture drawn last, from its upper left corner.</summary>
public readonly record struct InputEvent(InputKind Kind)
{
    /// <summary>0 is the mouse or first finger. Both are felt only while they press.</summary>
    public int Pointer { get; init; }
    public Vector2 Position { get; init; }
    /// <summary>Wheel notches, up and away from the player is positive.</summary>
    public float Wheel { get; init; }
    public Key Key { get; init; }
    public string? Text { get; init; }
}
