/*
 * Turns a step into a speech bubble, a veil with bright areas, and a pointer or hand. Show keeps
 * the step and lays it out through Fit; LateFrame repeats Fit while a step is kept and its places
 * have changed. Clear forgets the step, and has to run between two steps, since only it takes back
 * the sorting change of a monster step.
 */
using SkiaSharp;

namespace Game;

/// <summary>Shows the steps of a level's lesson.</summary>
public sealed class GameTutorialView : TutorialView
{
    /// <summary>Units from the middle of a row to Poppy above it.</summary>
    private const float PanelHeight = 1.75f;

    private GameTutorialData? step;
    /// <summary>
    /// What Places gave at the last Fit: the position of cell (0, 0), and that of the control if
    /// the step has one.
    /// </summary>
    private (Vector2 Board, Vector2? Control) fittedTo;

    public void Show(GameTutorialData step)
    {
        this.step = step;
        Say(step.ShowPanel ? step.PanelText : "");
        if (step.TutorialType == TutorialType.ShowMonsterTips) PveManager.Instance.ChangeSortingGroup(true);
        Fit(step);
    }

    public override void Clear()
    {
        // Has to read the step before it is set to null. Without a step the comparison is false.
        if (step?.TutorialType == TutorialType.ShowMonsterTips) PveManager.Instance.ChangeSortingGroup(false);
        step = null;
        base.Clear();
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
        // Only the height counts here, so column 0 serves for the whole row.
        PlaceBubble(PlaceOf(new Point(step.PanelShowRow, 0)).Y + PanelHeight);
        var control = FindControl(step);
        // The broom brings a veil of its own.
        if (step.TutorialType != TutorialType.ShowJesterhatTouch) TutorialMask.Show([.. step.Marked.Select(AreaOf), .. control is null ? [] : new[] { AreaOf(control) }]);
        // A control goes before the marks. Without one the hand leads from Swap1 to Swap2; with
        // only a Tap mark both ends are that cell.
        if (control is not null) PointAt(AreaOf(control), step.IsTip ? 0.12f : 0.32f);
        else if ((step.Find(ItemTutorialType.Swap1) ?? step.Find(ItemTutorialType.Tap)) is { } from)
            ShowHand(PlaceOf(from), PlaceOf(step.Find(ItemTutorialType.Swap2) ?? from));
    }

    /// <summary>What the step is about, when that isn't on the board.</summary>
    private static SceneObject? FindControl(GameTutorialData step) => step.TutorialType switch
    {
        TutorialType.ShowTarget => GameGoalManager.Instance.GoalParent.Parent,
        TutorialType.ShowJesterhatTouch => GameUI.Instance.BoosterUseTips.ShuffleBtn,
        _ when step.Booster != BoosterType.None && !step.IsTouch => GameUI.Instance.Boosters[step.Booster - BoosterType.Booster1].Object,
        _ => null
    };

    private static Vector2 PlaceOf(Point point) => GameManager.Instance.ItemParent.ToWorld(GameManager.GetPositionByRowCol(point));

    private static SKRect AreaOf(Point point) => StaticFuns.GetRectByVecSize(PlaceOf(point), new Vector2(DataManage.GridVectorSize));
}
