using SkiaSharp;

namespace Game;

/// <summary>What is seen of a lesson: the dark with its holes, the farmer who explains, and a hand that shows what to do.</summary>
public sealed class GameTutorialView : Component
{
    /// <summary>Units from the middle of a row to the farmer above it.</summary>
    private const float PanelHeight = 1.75f;

    private const float PopTime = 0.25f;

    public TutorialMask TutorialMask = null!;
    public SceneObject TutorialTextParent = null!;
    public Text TutorialText = null!;
    public Animator TutorialHandAni = null!;

    private GameTutorialData? step;
    private (Vector2 Board, Vector2? Control) fittedTo;

    public void Show(GameTutorialData step)
    {
        this.step = step;
        if (step.PanelText != "") TutorialText.Key = step.PanelText;
        TutorialTextParent.SetActive(step.PanelText != "");
        Tween.Kill(TutorialTextParent);
        TutorialTextParent.LocalScale = new Vector2(0.7f);
        TutorialTextParent.ScaleTo(1, PopTime).Ease(Ease.OutBack);
        if (step.TutorialType == TutorialType.ShowMonsterTips) PveManager.Instance.ChangeSortingGroup(true);
        Fit(step);
    }

    public void Clear()
    {
        if (step?.TutorialType == TutorialType.ShowMonsterTips) PveManager.Instance.ChangeSortingGroup(false);
        step = null;
        TutorialTextParent.SetActive(false);
        TutorialHandAni.Object.SetActive(false);
        TutorialMask.Hide();
    }

    // The window may change its shape, and everything its place.
    protected override void LateFrame()
    {
        if (step is not null && Places(step) != fittedTo) Fit(step);
    }

    private static (Vector2, Vector2?) Places(GameTutorialData step) => (PlaceOf(default), FindControl(step)?.Position);

    private void Fit(GameTutorialData step)
    {
        fittedTo = Places(step);
        TutorialTextParent.Position = new Vector2(0, PlaceOf(new Point(step.PanelShowRow, 0)).Y + PanelHeight);
        var control = FindControl(step);
        // The broom brings a veil of its own.
        if (step.TutorialType != TutorialType.ShowJesterhatTouch) TutorialMask.Show([.. step.Marked.Select(AreaOf), .. control is null ? [] : new[] { AreaOf(control) }]);
        if (control is not null) ShowHand(EdgeOf(control, step.IsTip ? 0.12f : 0.32f), "tap_animaton");
        else if (step.Find(ItemTutorialType.Tap) is { } tap) ShowHand(PlaceOf(tap), "tap_animaton");
        else if (step.Find(ItemTutorialType.Swap1) is { } from) ShowHand(PlaceOf(from), Swipe(PlaceOf(step.Find(ItemTutorialType.Swap2)!.Value) - PlaceOf(from)));
    }

    /// <summary>What the step is about, when that isn't on the board.</summary>
    private static SceneObject? FindControl(GameTutorialData step) => step.TutorialType switch
    {
        TutorialType.ShowTarget => GameGoalManager.Instance.GoalParent.Parent,
        TutorialType.ShowJesterhatTouch => GameUI.Instance.BoosterUseTips.ShuffleBtn,
        _ when step.Booster != BoosterType.None && !step.IsTouch => GameUI.Instance.Boosters[step.Booster - BoosterType.Booster1].Object,
        _ => null
    };

    private void ShowHand(Vector2 place, string gesture)
    {
        TutorialHandAni.Object.SetActive(true);
        TutorialHandAni.Object.Position = place;
        TutorialHandAni.Play(gesture);
    }

    private static string Swipe(Vector2 way) =>
        MathF.Abs(way.X) > MathF.Abs(way.Y) ? way.X < 0 ? "swipe_left" : "swipe_right" : way.Y < 0 ? "swipe_down" : "default";

    private static Vector2 PlaceOf(Point point) => GameManager.Instance.ItemParent.ToWorld(GameManager.GetPositionByRowCol(point));

    private static SKRect AreaOf(Point point)
    {
        var (at, half) = (PlaceOf(point), DataManage.GridVectorSize / 2);
        return new SKRect(at.X - half, at.Y - half, at.X + half, at.Y + half);
    }

    private static SKRect AreaOf(SceneObject control)
    {
        var (min, max) = (control.ToWorld(control.Rect!.Min), control.ToWorld(control.Rect.Max));
        return new SKRect(min.X, min.Y, max.X, max.Y);
    }

    /// <summary>Where a hand points at something and leaves it to be seen. Below the buttons there is little room for it.</summary>
    private static Vector2 EdgeOf(SceneObject control, float height) => new(AreaOf(control).MidX, AreaOf(control).Top + height);
}
