namespace Game;

/// <summary>Something that the player did to a control of a window.</summary>
/// <param name="Name">The <see cref="UIBase.UIEventKey"/> of the window, or of its item.</param>
/// <param name="CompName">The name of the control.</param>
/// <param name="Param">Whatever the listener wanted to be told.</param>
public readonly record struct InputUIEvent(string Name, string CompName, InputUIEventType Type, string Param = "")
{
    /// <summary>Where the finger is in a drag, and the content in a scroll view.</summary>
    public Vector2 Position { get; init; }

    /// <summary>By this it finds its listeners: "ShopWindow0.btnClose..Click".</summary>
    public string EventKey => $"{Name}.{CompName}.{Param}.{Type}";

    public override string ToString() => EventKey;
}
