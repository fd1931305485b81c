namespace Game;

/// <summary>A button of the tab bar. The chosen one is wider and shows itself in full.</summary>
public sealed class BottomButton : Component
{
    private const float SelectedWidth = 280;
    private const float NormalWidth = 200;

    public SceneObject selectView = null!;
    public SceneObject normalView = null!;
    public Image icon = null!;
    public Text txtTitle = null!;
    public Image normalIcon = null!;
    public Text normalTitle = null!;

    /// <summary>Number of the page that it opens.</summary>
    public int index;

    private Vector2 iconScale;
    private Tween? move;

    public Sprite Picture
    {
        set
        {
            icon.Sprite = normalIcon.Sprite = value;
            icon.SetNativeSize();
            normalIcon.SetNativeSize();
        }
    }

    /// <summary>Key of the text below the picture.</summary>
    public string Title { set => txtTitle.Key = normalTitle.Key = value; }

    public float Width { get; private set; }

    protected override void Created() => iconScale = icon.Object.LocalScale;

    public void SetState(bool isSelect, bool isInit)
    {
        selectView.SetActive(isSelect);
        normalView.SetActive(!isSelect);
        Width = isSelect ? SelectedWidth : NormalWidth;
        var rect = Object.Rect!;
        rect.SizeDelta = rect.SizeDelta with { X = Width };
        if (!isSelect) return;
        Pop(icon.Object, iconScale, isInit);
        Pop(txtTitle.Object, Vector2.One, isInit);
    }

    public void MoveTo(float x, bool atOnce)
    {
        move?.Kill();
        var rect = Object.Rect!;
        if (atOnce) rect.AnchoredPosition = rect.AnchoredPosition with { X = x };
        else move = rect.MoveXTo(x, 0.2f).Ease(Ease.OutCubic);
    }

    private static void Pop(SceneObject part, Vector2 scale, bool isInit)
    {
        Tween.Kill(part);
        part.LocalScale = isInit ? scale : scale * 0.6f;
        if (!isInit) part.ScaleTo(scale, 0.35f).Ease(Ease.OutBack);
    }
}
