/*
 * Plays a sound on each click, unless the object has a Button that is disabled.
 */
namespace Game;

/// <summary>Lets a button be heard.</summary>
public sealed class ClickSound : Component, IPointerClick
{
    public string Sound { get; set; } = "UI/button_click";

    public void PointerClick(Pointer pointer)
    {
        if (Get<Button>() is not { Disabled: true }) Audio.Play(Sound);
    }
}
