using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>Turns what the desktop reports into what the game understands.</summary>
internal sealed unsafe class DesktopInput
{
    /// <summary>Other desktops tell all of the mouse, and not all of them can be asked.</summary>
    private readonly bool asksForMouse = SDL_GetCurrentVideoDriver() == "x11";

    private readonly SDL_Window* window;
    private readonly Fingers fingers = new();
    private readonly Mouse mouse;
    private (SKRect Field, Letterbox Box, int X, int Y) writingPlace;
    private bool isTyping;

    public DesktopInput(SDL_Window* window)
    {
        this.window = window;
        mouse = new Mouse(fingers);
    }

    public void Handle(in SDL_Event e, Letterbox box, IShow show)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                mouse.Press(ToPicture(new Vector2(e.button.x, e.button.y), box), box, show);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                mouse.Move(ToPicture(new Vector2(e.motion.x, e.motion.y), box), box, show);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                mouse.Release(ToPicture(new Vector2(e.button.x, e.button.y), box), box, show);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE:
                mouse.Leave();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Turn(e.wheel, box, show);
                break;

            // A trackpad reports fingers as well, but they do not point at the picture.
            case SDL_EventType.SDL_EVENT_FINGER_DOWN
                when SDL_GetTouchDeviceType(e.tfinger.touchID) == SDL_TouchDeviceType.SDL_TOUCH_DEVICE_DIRECT:
                Press((ulong)e.tfinger.fingerID, OfFinger(e.tfinger), box, show);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                fingers.Move((ulong)e.tfinger.fingerID, ToPicture(OfFinger(e.tfinger), box), show);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                fingers.Up((ulong)e.tfinger.fingerID, ToPicture(OfFinger(e.tfinger), box), show);
                break;

            case SDL_EventType.SDL_EVENT_KEY_DOWN when KeyOf(e.key) is var key and not Key.None:
                Strike(key, e.key.repeat, show);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT when Marshal.PtrToStringUTF8((nint)e.text.text) is { Length: > 0 } text:
                show.Handle(new InputEvent(InputKind.Text) { Text = text });
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                show.Handle(new InputEvent(InputKind.FocusGained));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                LetGo(show);
                show.Handle(new InputEvent(InputKind.FocusLost));
                break;
        }
    }

    /// <summary>Lets the player type while a text field has the focus, and only then: input methods swallow keys.</summary>
    public void FollowFocus(IShow show, Letterbox box)
    {
        var field = show.WritingPlace;
        if (field != null)
            PlaceSuggestions(field.Value, box);
        if (isTyping == (field != null))
            return;
        isTyping = !isTyping;
        if (isTyping)
            SDL_StartTextInput(window);
        else
            SDL_StopTextInput(window);
    }

    /// <summary>Ends a press of the mouse whose end was never told. To be called for each picture, when no event is left.</summary>
    public void CheckMouse(IShow show)
    {
        float x, y;
        if (asksForMouse)
            mouse.Check((SDL_GetGlobalMouseState(&x, &y) & SDL_MouseButtonFlags.SDL_BUTTON_LMASK) != 0, show);
    }

    /// <summary>Ends every press, since the desktop may never report its end to a window that is hidden or has lost the focus.</summary>
    public void LetGo(IShow show) => fingers.LiftAll(show);

    /// <summary>Input methods show what they suggest beside the field. Both it and the window may move while somebody writes.</summary>
    private void PlaceSuggestions(SKRect field, Letterbox box)
    {
        int x, y;
        SDL_GetWindowPosition(window, &x, &y);
        if (writingPlace == (field, box, x, y))
            return;
        writingPlace = (field, box, x, y);
        var density = SDL_GetWindowPixelDensity(window);
        var (from, to) = (box.ToWindow(new(field.Left, field.Top)) / density, box.ToWindow(new(field.Right, field.Bottom)) / density);
        var area = new SDL_Rect { x = (int)from.X, y = (int)from.Y, w = (int)(to.X - from.X), h = (int)(to.Y - from.Y) };
        // That the window has moved is passed on only when the area changes as well.
        SDL_SetTextInputArea(window, null, 0);
        SDL_SetTextInputArea(window, &area, 0);
    }

    private void Press(ulong finger, Vector2 position, Letterbox box, IShow show)
    {
        var onPicture = ToPicture(position, box);
        if (!box.Contains(onPicture))
            return;
        fingers.Down(finger, onPicture, show);
    }

    private void Turn(in SDL_MouseWheelEvent wheel, Letterbox box, IShow show)
    {
        var position = ToPicture(new Vector2(wheel.mouse_x, wheel.mouse_y), box);
        if (wheel.y != 0 && box.Contains(position))
            show.Handle(new InputEvent(InputKind.Wheel) { Position = position, Wheel = wheel.y });
    }

    private static void Strike(Key key, bool isRepeated, IShow show)
    {
        // Held down, the back key would close one window after another.
        if (!isRepeated || key != Key.Escape)
            show.Handle(new InputEvent(InputKind.KeyDown) { Key = key });
    }

    private static Key KeyOf(in SDL_KeyboardEvent key)
    {
        var command = OperatingSystem.IsMacOS() ? SDL_Keymod.SDL_KMOD_GUI : SDL_Keymod.SDL_KMOD_CTRL;
        bool isCommand = (key.mod & command) != 0 && (key.mod & SDL_Keymod.SDL_KMOD_ALT) == 0;
        return key.key switch
        {
            SDL_Keycode.SDLK_ESCAPE => Key.Escape,
            SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
            SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
            SDL_Keycode.SDLK_DELETE => Key.Delete,
            SDL_Keycode.SDLK_LEFT => Key.Left,
            SDL_Keycode.SDLK_RIGHT => Key.Right,
            SDL_Keycode.SDLK_HOME => Key.Home,
            SDL_Keycode.SDLK_END => Key.End,
            SDL_Keycode.SDLK_A when isCommand => Key.SelectAll,
            SDL_Keycode.SDLK_C when isCommand => Key.Copy,
            SDL_Keycode.SDLK_X when isCommand => Key.Cut,
            SDL_Keycode.SDLK_V when isCommand => Key.Paste,
            _ => Key.None,
        };
    }

    /// <summary>The desktop counts in units that may hold several pixels each.</summary>
    private Vector2 ToPicture(Vector2 position, Letterbox box) =>
        box.ToPicture(position * SDL_GetWindowPixelDensity(window));

    /// <summary>Fingers come in parts of the window's size.</summary>
    private Vector2 OfFinger(in SDL_TouchFingerEvent finger)
    {
        int width, height;
        SDL_GetWindowSize(window, &width, &height);
        return new Vector2(finger.x * width, finger.y * height);
    }
}
