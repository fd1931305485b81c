namespace Engine;

/// <summary>
/// The mouse, whose left button is one more finger. Of a press that begins as soon as the mouse has come into the window, an X server may never
/// tell that it ended outside, and SDL then overlooks how the next one begins. What the server answers when it is asked makes up for both.
/// </summary>
internal sealed class Mouse(Fingers fingers)
{
    private const ulong Finger = ulong.MaxValue;

    private enum Known { Free, Pressed, Held, MaybeFree, Missed }

    private Known button;

    /// <summary>Where on the picture it points, while it does.</summary>
    private Vector2? place;

    public void Press(Vector2 position, Letterbox box, IShow show)
    {
        button = Known.Pressed;
        if (box.Contains(position))
            fingers.Down(Finger, position, show);
    }

    public void Move(Vector2 position, Letterbox box, IShow show)
    {
        place = box.Contains(position) ? position : null;
        fingers.Move(Finger, position, show, hovers: true);
    }

    public void Release(Vector2 position, Letterbox box, IShow show)
    {
        // A short tap ends before anybody has asked.
        if (button == Known.Missed)
            Press(position, box, show);
        button = Known.Free;
        fingers.Up(Finger, position, show);
    }

    public void Leave() => place = null;

    /// <summary>Compares the button with what was told of it. To be called for each picture, when no event is left.</summary>
    public void Check(bool isHeld, IShow show)
    {
        switch (button)
        {
            case Known.Pressed or Known.MaybeFree when isHeld:
                button = Known.Held;
                break;
            // That it was let go may still be on its way.
            case Known.Held when !isHeld:
                button = Known.MaybeFree;
                break;
            case Known.MaybeFree:
                button = Known.Missed;
                fingers.Lift(Finger, show);
                break;
            case Known.Missed when isHeld:
                button = Known.Held;
                if (place is { } position)
                    fingers.Down(Finger, position, show);
                break;
        }
    }
}
