namespace Game;

/// <summary>
/// How windows usually pop up and fade away. A template can show its own "open" and "close" animation instead, and let parts slide in.
/// </summary>
internal sealed class WindowMotion(UIWindowBase window)
{
    private const float MaskTime = 0.2f;
    private const float LeaveTime = 0.14f;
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

    public void Appear()
    {
        var isBack = window.Status == UIWindowBase.WindowStatus.Pause;
        if (!isBack)
        {
            Audio.Play("UI/window_open");
            foreach (var part in parts) part.Come();
        }
        if (mask is not null && !isBack && !CoversHidden())
        {
            mask.Alpha = 0;
            mask.FadeTo(1, MaskTime);
        }
        if (animator?.Has("open") == true)
        {
            animator.Play("open");
            return;
        }
        if (root is null || content is null) return;
        content.Alpha = 0;
        content.FadeTo(1, 0.1f);
        root.LocalScale = new Vector2(SmallScale);
        new Sequence(root)
            .Append(root.ScaleTo(1.01f, 0.1f))
            .Append(root.ScaleTo(0.99f, 0.08f))
            .Append(root.ScaleTo(1, 0.06f).Ease(Ease.OutCubic));
    }

    /// <summary>Fades a window that is already closed, and hides it then.</summary>
    public void Leave()
    {
        Audio.Play("UI/window_close");
        leaving = window.Run(FadeAway());
    }

    private Steps FadeAway()
    {
        if (content is not null) content.Touchable = false;
        if (mask is not null)
        {
            mask.Touchable = false;
            if (CoversHidden()) mask.Alpha = 0;
            else mask.FadeTo(0, LeaveTime);
        }
        foreach (var part in parts) part.Leave();
        if (parts.Count > 0) yield return SlidePart.LeaveTime;
        if (animator?.Has("close") == true)
        {
            animator.Play("close");
            yield return animator.LengthOf("close");
        }
        else if (root is not null && content is not null)
        {
            root.ScaleTo(SmallScale, LeaveTime).Ease(Ease.InQuad);
            // A change of scene kills all tweens, which ends this wait as well.
            yield return Wait.For(content.FadeTo(0, LeaveTime).Ease(Ease.InQuad));
        }
        window.Hide();
    }

    // From one window to the next the screen behind stays dark.
    private bool CoversHidden() => UIManager.UIStackManager.GetBelow(window) is { Object.IsActive: false };

    private static void Set(FadeGroup group, float alpha, bool touchable)
    {
        Tween.Kill(group);
        group.Alpha = alpha;
        group.Touchable = touchable;
    }
}
