/*
 * Holds tweens in two ways: All is the order in which Step moves them, and FirstOfTarget heads a
 * chain for each target, linked through NextOfTarget, for Find and Kill. Add enters a tween in
 * both, or only in All when it has no target. A tween that ends leaves its chain at once through
 * Forget, but stays in All until Step closes the gaps, so that ending one doesn't shift the
 * indexes of the loop.
 */
namespace Engine;

/// <summary>Moves all tweens on, and finds them by what they change.</summary>
internal static class RunningTweens
{
    private static readonly List<Tween> All = [];
    private static readonly Dictionary<object, Tween> FirstOfTarget = new(ReferenceEqualityComparer.Instance);
    private static long steppedAt = -1;

    static RunningTweens() => Statics.OnReset(static () =>
    {
        KillAll();
        All.Clear();
        steppedAt = -1;
    });

    /// <summary>False when the target is already gone.</summary>
    public static bool Add(Tween tween)
    {
        if (tween.IsTargetGone) return false;
        // A restarted tween may still be in its chain; linking it again would make the chain a
        // circle.
        if (tween.Target is { } target && !IsKnown(tween))
        {
            tween.NextOfTarget = FirstOfTarget.GetValueOrDefault(target);
            FirstOfTarget[target] = tween;
        }
        if (!tween.IsListed) All.Add(tween);
        tween.IsListed = true;
        return true;
    }

    /// <summary>True when the tweens of this step of the game were already moved.</summary>
    public static bool HaveStepped => steppedAt == Clock.FrameCount;

    public static void Step()
    {
        // Set before the loop, so that a tween started by a callback counts as late. As count is
        // fixed too, it first moves in the next step, by twice the time.
        steppedAt = Clock.FrameCount;
        var count = All.Count;
        var gaps = false;
        for (var i = 0; i < count; i++)
        {
            var tween = All[i];
            if (tween is { IsDone: false, IsPaused: false, Sequence: null }) tween.Step(tween.IsUnscaled ? Clock.Interval : Clock.Delta);
            gaps |= tween.IsDone || tween.Sequence is not null;
        }
        if (gaps) CloseGaps();
    }

    public static void Kill(object target)
    {
        // Tween files a RectTransform under its object, so the search needs the same key.
        if (target is RectTransform rect) target = rect.Object;
        while (FirstOfTarget.TryGetValue(target, out var tween)) tween.Kill();
    }

    /// <summary>The tween of one kind that changes something, if there is one.</summary>
    public static T? Find<T>(object target) where T : Tween
    {
        for (var at = FirstOfTarget.GetValueOrDefault(target); at is not null; at = at.NextOfTarget)
            if (at is T { IsDone: false } tween) return tween;
        return null;
    }

    /// <summary>Ends only the tweens of one kind.</summary>
    public static void Kill<T>(object target) where T : Tween
    {
        for (var at = FirstOfTarget.GetValueOrDefault(target); at is not null;)
        {
            // Whoever ends leaves the list.
            (var tween, at) = (at, at.NextOfTarget);
            if (tween is T) tween.Kill();
        }
    }

    public static void KillAll()
    {
        foreach (var tween in All.ToArray()) tween.Kill();
    }

    /// <summary>Takes a tween from the list of its target.</summary>
    public static void Forget(Tween tween)
    {
        if (tween.Target is not { } target || !FirstOfTarget.TryGetValue(target, out var at)) return;
        if (at == tween)
        {
            if (tween.NextOfTarget is { } next) FirstOfTarget[target] = next;
            else FirstOfTarget.Remove(target);
        }
        else
        {
            while (at is not null && at.NextOfTarget != tween) at = at.NextOfTarget;
            if (at is not null) at.NextOfTarget = tween.NextOfTarget;
        }
        tween.NextOfTarget = null;
    }

    private static bool IsKnown(Tween tween)
    {
        for (var at = FirstOfTarget.GetValueOrDefault(tween.Target!); at is not null; at = at.NextOfTarget)
            if (at == tween) return true;
        return false;
    }

    /// <summary>
    /// Moves the remaining tweens forward in their order and cuts off the rest: a, done, c becomes
    /// a, c. Tweens of a sequence drop out as well, since the sequence moves them, but stay in the
    /// chain of their target, where Kill finds them.
    /// </summary>
    private static void CloseGaps()
    {
        var to = 0;
        for (var from = 0; from < All.Count; from++)
        {
            var tween = All[from];
            tween.IsListed = tween is { IsDone: false, Sequence: null };
            if (tween.IsListed) All[to++] = tween;
        }
        All.RemoveRange(to, All.Count - to);
    }
}
