namespace Game;

/// <summary>Says what the helper in hand does, and puts it back.</summary>
public sealed class GameUIBoosterUseTips : Component
{
    private const float ComeTime = 0.25f, LeaveTime = 0.15f;

    /// <summary>From its place to where nothing of it can be seen.</summary>
    private static readonly Vector2 Away = new(0, 400);

    public RectTransform Panel = null!;
    public Image Icon = null!;
    public Text TitleTxt = null!;
    public Text DescTxt = null!;

    /// <summary>The broom needs no place on the board.</summary>
    public SceneObject ShuffleBtn = null!;

    private FadeGroup Group => Get<FadeGroup>()!;

    public void InitData(BoosterType boosterType)
    {
        var booster = BoosterRow.Get($"{boosterType}");
        Icon.Sprite = Sprites.Find(booster.Icon);
        Icon.SetNativeSize();
        TitleTxt.Key = booster.Title;
        DescTxt.Key = booster.Description;
        ShuffleBtn.SetActive(boosterType == BoosterType.Booster4);
    }

    /// <summary>Slides down over the goals.</summary>
    public void Come()
    {
        if (!Object.ActiveSelf) Panel.AnchoredPosition = Away;
        Object.SetActive(true);
        Group.Touchable = true;
        Tween.Kill(Panel);
        Panel.MoveTo(Vector2.Zero, ComeTime).Ease(Ease.OutBack);
    }

    /// <summary>Slides out of sight. On the way it hears no finger any more: the helper may be at work already.</summary>
    public void Leave()
    {
        if (!Object.ActiveSelf) return;
        Group.Touchable = false;
        Tween.Kill(Panel);
        Panel.MoveTo(Away, LeaveTime).Ease(Ease.InQuad).OnComplete(() => Object.SetActive(false));
    }

    public void OnClickShuffle() => BoosterManager.Instance.UseBooster(null);
    public void OnCleanSelect() => BoosterManager.Instance.OnDeselectBooster();
}
