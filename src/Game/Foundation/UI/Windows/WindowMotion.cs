namespace Game;

/// <summary>
/// How windows usually pop up, while the last picture fades away. A template can show its own "open" animation instead, let parts slide in, and leave by a "close" animation.
/// </summary>
internal sealed class WindowMotion(UIWindowBase window)
{
    private const float MaskTime = 0.14f;
    private const float SmallScale = 0.8f;

    private readonly SceneObject? root = window.UIRoot;
    private readonly FadeGroup? content = window.UIRoot?.GetOrAdd<FadeGroup>();
    private readonly FadeGroup? mask = window.BgMask?.GetOrAdd<FadeGroup>();
    private readonly Animator? animator = window.Get<Animator>();
    private readonly List<SlidePart> parts = [];
    private Routine? leaving;

    public bool IsLeaving => leaving is { IsDone: false };

    /// <summary>The window as its template has it.</summary>
    public void Rest()
    {
        leaving?.Stop();
        parts.Clear();
        window.Object.CollectInChildren(parts);
        foreach (var part in parts) part.Rest();
        if (content is not null) Set(content, 1, true);
        if (mask is not null) Set(mask, 1, true);
        if (root is null) return;
        Tween.Kill(root);
        root.LocalScale = Vector2.One;
    }

    /// <summary>Answers how long it takes until all of the window is there.</summary>
    public float Appear()
    {
        Audio.Play("UI/window_open");
        foreach (var part in parts) part.Come();
        return Math.Max(ShowRoot(), parts.Select(static part => part.Delay + part.Time).DefaultIfEmpty().Max());
    }

    /// <summary>Lets a window that is already closed move away by itself, if it has a way to.</summary>
    public void Leave()
    {
        Audio.Play("UI/window_close");
        if (parts.Count > 0 || animator?.Has("close") == true) leaving = window.Run(MoveAway());
    }

    private float ShowRoot()
    {
        if (animator?.Has("open") == true)
        {
            animator.Play("open");
            return animator.LengthOf("open");
        }
        if (root is null) return 0;
        root.LocalScale = new Vector2(SmallScale);
        return new Sequence(root)
            .Append(root.ScaleTo(1.01f, 0.1f))
            .Append(root.ScaleTo(0.99f, 0.08f))
            .Append(root.ScaleTo(1, 0.06f).Ease(Ease.OutCubic))
            .Duration;
    }

    private Steps MoveAway()
    {
        if (content is not null) content.Touchable = false;
        if (mask is not null)
        {
            mask.Touchable = false;
            mask.FadeTo(0, MaskTime);
        }
        foreach (var part in parts) part.Leave();
        if (parts.Count > 0) yield return SlidePart.LeaveTime;
        if (animator?.Has("close") == true)
        {
            animator.Play("close");
            yield return animator.LengthOf("close");
        }
        window.Hide();
    }

    private static void Set(FadeGroup group, float alpha, bool touchable)
    {
        Tween.Kill(group);
        group.Alpha = alpha;
        group.Touchable = touchable;
    }
}
