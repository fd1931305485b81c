/*
 * Shows one setting as a sliding knob and a fading track. It keeps no state of its own: a tap
 * changes the setting first, then Slide reads it back.
 */
namespace Game;

/// <summary>A line of the settings with a switch that slides.</summary>
public sealed class SettingSwitch : Component
{
    private const float KnobPlace = 30;
    private const float SlideTime = 0.12f;

    public Image icon = null!;
    public Text title = null!;
    public Image onTrack = null!;
    public RectTransform knob = null!;

    public GameSetting Setting { get; set; }

    public Sprite Picture
    {
        set
        {
            icon.Sprite = value;
            icon.SetNativeSize();
        }
    }

    /// <summary>Key of its text.</summary>
    public string Label { set => title.Key = value; }

    public void OnClickSwitch()
    {
        Setting.Switch();
        Audio.Play("UI/toggle");
        Slide(SlideTime);
    }

    /// <summary>
    /// Zero seconds, so the knob stands in place without sliding when the line appears.
    /// </summary>
    protected override void Shown() => Slide(0);

    private void Slide(float seconds)
    {
        var isOn = Setting.IsOn();
        // Stops a slide still under way, or two tweens would pull at once.
        Tween.Kill(knob);
        Tween.Kill(onTrack);
        knob.MoveXTo(isOn ? KnobPlace : -KnobPlace, seconds);
        onTrack.FadeTo(isOn ? 1 : 0, seconds);
    }
}
