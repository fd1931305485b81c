/*
 * Draws one tab in either of two views and slides it along the bar. HomeSceneBottom calls SetState
 * on its buttons first, since that sets Width, then adds up the widths and hands each button its
 * centre through MoveTo. Three buttons of 200, 280 and 200 start at -340 and get the centres -240,
 * 0 and 240.
 */
namespace Game;

/// <summary>A button of the tab bar. The chosen one is wider and shows itself in full.</summary>
public sealed class BottomButton : Component
{
    private const float SelectedWidth = 280;
    private const float NormalWidth = 200;

    public SceneObject SelectView = null!;
    public SceneObject NormalView = null!;
    public Image Icon = null!;
    public Text TxtTitle = null!;
    public Image NormalIcon = null!;
    public Text NormalTitle = null!;

    /// <summary>Tells that something waits on the page.</summary>
    public SceneObject Badge = null!;

    /// <summary>Number of the page that it opens.</summary>
    public int Index;

    private Vector2 iconScale;
    private Tween? move;

    public Sprite Picture
    {
        set
        {
            Icon.Sprite = NormalIcon.Sprite = value;
            Icon.SetNativeSize();
            NormalIcon.SetNativeSize();
        }
    }

    /// <summary>Key of the text below the picture.</summary>
    public string Title { set => TxtTitle.Key = NormalTitle.Key = value; }

    public float Width { get; private set; }

    /// <summary>
    /// Kept before Pop first shrinks the icon, since each pop needs the full scale to grow back to.
    /// </summary>
    protected override void Created() => iconScale = Icon.Object.LocalScale;

    public void SetState(bool isSelect, bool isInit)
    {
        SelectView.SetActive(isSelect);
        NormalView.SetActive(!isSelect);
        Width = isSelect ? SelectedWidth : NormalWidth;
        var rect = Object.Rect!;
        rect.SizeDelta = rect.SizeDelta with { X = Width };
        if (!isSelect) return;
        Pop(Icon.Object, iconScale, isInit);
        Pop(TxtTitle.Object, Vector2.One, isInit);
    }

    public void MoveTo(float x, bool atOnce)
    {
        // A slide still under way would go on pulling towards its old x, even after a jump.
        move?.Kill();
        var rect = Object.Rect!;
        if (atOnce) rect.AnchoredPosition = rect.AnchoredPosition with { X = x };
        else move = rect.MoveXTo(x, 0.2f).Ease(Ease.OutCubic);
    }

    private static void Pop(SceneObject part, Vector2 scale, bool isInit)
    {
        // An unfinished pop would overwrite the scale set next. With a full scale of 1, a new one
        // starts at 0.6 and grows back to 1.
        Tween.Kill(part);
        part.LocalScale = isInit ? scale : scale * 0.6f;
        if (!isInit) part.ScaleTo(scale, 0.35f).Ease(Ease.OutBack);
    }
}
