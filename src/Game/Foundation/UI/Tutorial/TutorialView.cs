using SkiaSharp;

namespace Game;

/// <summary>What is seen of an explanation: the dark with its holes, Poppy who speaks, and a hand that shows what to do.</summary>
public abstract class TutorialView : Component
{
    private const float PopTime = 0.25f;

    public TutorialMask TutorialMask = null!;
    public SceneObject TutorialTextParent = null!;
    public Text TutorialText = null!;
    public Animator TutorialHandAni = null!;

    public virtual void Clear()
    {
        TutorialTextParent.SetActive(false);
        TutorialHandAni.Object.SetActive(false);
        TutorialMask.Hide();
    }

    /// <param name="text">What Poppy says, by its key or in words; empty when there is nothing to say.</param>
    protected void Say(string text)
    {
        if (Texts.Has(text)) TutorialText.Key = text;
        else TutorialText.Value = text;
        TutorialTextParent.SetActive(text != "");
        Tween.Kill(TutorialTextParent);
        TutorialTextParent.PopFrom(0.7f, PopTime);
    }

    protected void ShowHand(Vector2 place, string gesture)
    {
        TutorialHandAni.Object.SetActive(true);
        TutorialHandAni.Object.Position = place;
        TutorialHandAni.Play(gesture);
    }

    /// <summary>The part of the world that a control covers; y points up, so its top is what lies lowest.</summary>
    protected static SKRect AreaOf(SceneObject control)
    {
        var (min, max) = (control.ToWorld(control.Rect!.Min), control.ToWorld(control.Rect.Max));
        return new SKRect(min.X, min.Y, max.X, max.Y);
    }

    /// <summary>Where a hand points at something and leaves it to be seen. Below the buttons there is little room for it.</summary>
    protected static Vector2 EdgeOf(SKRect area, float height) => new(area.MidX, area.Top + height);
}
