/*
 * Shows one restoration step as a row of the list. InitData fills the row; after a purchase
 * AreaTasksWindow calls ShowFinish and then waits for ShowRemoveAni, which leaves the row
 * transparent and without height until InitData restores both.
 */
namespace Game;

/// <summary>A step of the town's restoration with its price.</summary>
public sealed class AreaTaskListCell : Component
{
    private const float FadeTime = 0.2f, ShrinkTime = 0.3f;

    /// <summary>
    /// The full size, measured only while it is still zero, because a later measurement could catch
    /// the height of 0 that ShowRemoveAni leaves.
    /// </summary>
    private Vector2 size;

    public Text Title = null!, TxtStar = null!;
    public Image Icon = null!;
    public SceneObject Btn = null!, BtnStar = null!, Finish = null!;

    public AreaBuildingRow Step { get; private set; } = null!;

    public void InitData(AreaBuildingRow step)
    {
        Step = step;
        // The row may have shrunk away before.
        if (size == Vector2.Zero) size = Object.Rect!.Size;
        Object.Rect!.SetSize(size);
        Get<FadeGroup>()!.Alpha = 1;
        Title.SetKey(step.ID);
        Icon.Sprite = Sprites.Find(step.Picture);
        TxtStar.SetStarPrice(step.Star);
        Btn.SetActive(true);
        Finish.SetActive(false);
    }

    public void ShowFinish()
    {
        Btn.ShowSoftly(false);
        Finish.SetActive(true);
        Finish.LocalScale = new Vector2(3);
        Finish.ScaleTo(1.7f, 0.2f).Ease(Ease.InQuad);
    }

    /// <summary>Fades and shrinks, and those below move up.</summary>
    public Steps ShowRemoveAni()
    {
        // Not waited for: the fade takes 0.2 seconds and ends within the 0.3 of the shrinking.
        Get<FadeGroup>()!.FadeTo(0, FadeTime);
        yield return Wait.For(this.CountTo(size.Y, 0, ShrinkTime, height => Object.Rect!.SetSize(size with { Y = height })).Ease(Ease.InOutQuad));
    }
}
