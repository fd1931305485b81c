namespace Game;

/// <summary>A small panel over something on the map. It closes as soon as a finger comes down anywhere else.</summary>
public sealed class FarmPopUp : Component
{
    private const float PopTime = 0.2f;

    protected override void Shown()
    {
        Tween.Kill(Object);
        Object.PopFrom(0.6f, PopTime);
    }

    protected override void Frame()
    {
        foreach (var pointer in Pointers.Known)
            if (pointer.WentDown && !IsOnThis(pointer)) Object.SetActive(false);
    }

    private bool IsOnThis(Pointer pointer)
    {
        for (var at = Pointers.At(pointer.Position); at is not null; at = at.Parent)
            if (at == Object) return true;
        return false;
    }
}
