namespace Game;

/// <summary>What a finger can do to a control.</summary>
public enum InputUIEventType { Click, Scroll, PressDown, PressUp, LongPress, BeginDrag, Drag, EndDrag }
