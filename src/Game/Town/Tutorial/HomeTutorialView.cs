using SkiaSharp;

namespace Game;

/// <summary>Shows a step of the home tutorial. Only what it points at can be touched meanwhile.</summary>
public sealed class HomeTutorialView : TutorialView
{
    /// <summary>Units from the edge of the target to the middle of Poppy's bubble: above, and below where the hand is.</summary>
    private const float Above = 1.6f, Below = 2;

    /// <summary>Units that she keeps farther away where the hand would lie on her words, or on her button.</summary>
    private const float Aside = 1.25f;

    /// <summary>Where the skip button begins, which stands at the upper right of her bubble. A hand below a target beyond would lie on it.</summary>
    private const float SkipColumn = 3.6f;

    /// <summary>Buttons breathe. What moves less than this stands still.</summary>
    private const float Breath = 0.1f;

    private const double ReadingTime = 1;

    private GuidesRow? step;
    private double saidAt;
    private SceneObject? target;
    private SKRect shownAt, seenAt;

    public bool IsShown => target is not null;

    private static Camera Camera => UIManager.Instance.UICamera;

    public TutorialVeil Veil = null!;

    /// <summary>Keeps fingers from everything until a step is shown.</summary>
    public void Hold(bool isHeld)
    {
        if (IsShown) return;
        Veil.Object.SetActive(isHeld);
        Veil.Hole = SKRect.Empty;
    }

    /// <param name="target">May move meanwhile.</param>
    public void Show(GuidesRow step, SceneObject target)
    {
        if (this.target == target) return;
        // The way may lead through a button and then a window. What the player had time to read isn't said again there.
        var isRead = this.step == step && Clock.Now - saidAt > ReadingTime;
        Say(isRead ? "" : step.Dialogue);
        if (!isRead) saidAt = Clock.Now;
        (this.step, this.target) = (step, target);
        Veil.Object.SetActive(true);
        GameMapManager.Instance?.SetIsGuide(true);
        Fit(AreaOf(Surface(target)));
    }

    public override void Clear()
    {
        if (target is null) return;
        target = null;
        Veil.Object.SetActive(false);
        GameMapManager.Instance?.SetIsGuide(false);
        base.Clear();
    }

    /// <summary>Whether it stands still on the screen, and a finger would meet it.</summary>
    public bool IsFree(SceneObject target)
    {
        var (area, last) = (AreaOf(Surface(target)), seenAt);
        seenAt = area;
        var pixel = Camera.ToScreen(new Vector2(area.MidX, area.MidY));
        if (HasMoved(area, last) && target != this.target || pixel != Vector2.Clamp(pixel, Vector2.Zero, Screen.Size)) return false;
        if (!IsShown) Veil.Hole = area;
        return Pointers.At(pixel)?.IsWithin(target) == true;
    }

    public void OnClickSkip() => HomeTutorialManage.Skip();

    protected override void LateFrame()
    {
        if (!target.Exists()) return;
        var area = AreaOf(Surface(target));
        if (HasMoved(area, shownAt)) Fit(area);
    }

    private static bool HasMoved(SKRect area, SKRect from) => MathF.Abs(area.Left - from.Left) > Breath || MathF.Abs(area.Top - from.Top) > Breath;

    private void Fit(SKRect area)
    {
        shownAt = Veil.Hole = area;
        TutorialMask.Show([area]);
        PointAt(area, 0.32f);
        // Rather below: what a window says about the target stands above it.
        var below = area.Top - Below - (area.MidX < SkipColumn ? 0 : Aside);
        var above = area.Bottom + Above + (IsHandAbove ? Aside : 0);
        PlaceBubble(step!.DialoguePos != 0 ? step.DialoguePos : HasRoomForBubble(below) ? below : above);
    }

    /// <summary>What stands on the map has a part that takes the finger.</summary>
    private static SceneObject Surface(SceneObject target) => target.Get<GoodBaseView>() is null ? target : target.GetInChildren<TouchArea>()!.Object;
}
