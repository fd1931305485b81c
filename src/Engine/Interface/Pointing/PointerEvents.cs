namespace Engine;

// A component that implements one of these is told of pointers on its object and on everything below, unless something
// nearer to the pointer handles the same kind. Fingers have no place while they are lifted, so nothing is entered without a press.

/// <summary>A finger came down here.</summary>
public interface IPointerDown { void PointerDown(Pointer pointer); }

/// <summary>The finger that came down here was lifted, wherever it is now, or turned into a drag of something else.</summary>
public interface IPointerUp { void PointerUp(Pointer pointer); }

/// <summary>The finger was pressed and lifted here.</summary>
public interface IPointerClick { void PointerClick(Pointer pointer); }

/// <summary>The pressed finger came here, and left again or was lifted.</summary>
public interface IPointerHover
{
    void PointerEnter(Pointer pointer) { }
    void PointerExit(Pointer pointer) { }
}

/// <summary>A finger that came down here moves about.</summary>
public interface IPointerDrag
{
    /// <summary>A finger came down that may begin to drag.</summary>
    void DragPrepare(Pointer pointer) { }
    void DragBegin(Pointer pointer) { }
    void Drag(Pointer pointer);
    void DragEnd(Pointer pointer) { }
}

/// <summary>The wheel was turned above this.</summary>
public interface IPointerWheel { void Wheel(Pointer pointer, float notches); }

/// <summary>Takes what is typed while it has the focus.</summary>
public interface ITakesText
{
    void Type(string text);
    void Press(Key key);
    void FocusLost();
}
