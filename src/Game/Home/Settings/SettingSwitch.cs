/*
 * A tap changes the setting first and then slides the knob, because the slide reads the setting
 * anew to learn where to go.
 */
namespace Game;

/// <summary>A line of the settings with a switch that slides.</summary>
public sealed class SettingSwitch : Component
{
    private const float KnobPlace = 30;
    private const float SlideTime = 0.12f;

    public Image Icon = null!;
    public Text Title = null!;
    public Image OnTrack = null!;
    public RectTransform Knob = null!;

    public GameSetting Setting { get; set; }

    public Sprite Picture
    {
        set
        {
            Icon.Sprite = value;
            Icon.SetNativeSize();
        }
    }

    /// <summary>Key of its text.</summary>
    public string Label { set => Title.Key = value; }

    public void OnClickSwitch()
    {
        Setting.Switch();
        Audio.Play("UI/toggle");
        Slide(SlideTime);
    }

    /// <summary>
    /// With 0 seconds the switch takes its place without a visible slide.
    /// </summary>
    protected override void Shown() => Slide(0);

    private void Slide(float seconds)
    {
        var isOn = Setting.IsOn();
        // A second tap may come during a slide, so the old tweens end before new ones move the
        // same objects.
        Tween.Kill(Knob);
        Tween.Kill(OnTrack);
        Knob.MoveXTo(isOn ? KnobPlace : -KnobPlace, seconds);
        OnTrack.FadeTo(isOn ? 1 : 0, seconds);
    }
}
