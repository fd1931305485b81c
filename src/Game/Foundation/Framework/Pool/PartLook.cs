/*
 * Keeps a snapshot of each part of an object's tree, so that it can be used again from the same
 * state. OfAll takes the snapshots, Restore writes them back, and FindChange only reports a
 * difference. Parts added after OfAll have no snapshot, so Restore leaves them alone.
 */
using SkiaSharp;

namespace Game;

/// <summary>How one part of a pooled object looked when it was new.</summary>
internal sealed class PartLook
{
    private readonly record struct Values(Vector2 Place, Vector2 Scale, float Turn, SKColor Colour, float Alpha, int Order, bool IsShown);

    private readonly SceneObject part;
    private readonly ITinted? tinted;
    private readonly FadeGroup? fade;
    private readonly SortingGroup? group;
    private readonly Renderer? renderer;
    private readonly Values first;

    private PartLook(SceneObject part)
    {
        this.part = part;
        (tinted, fade, group, renderer) = (part.Get<ITinted>(), part.Get<FadeGroup>(), part.Get<SortingGroup>(), part.Get<Renderer>());
        // Must stay last, since Now reads the components found above.
        first = Now;
    }

    /// <summary>
    /// A missing component reads as a constant, so it never counts as a change. A SortingGroup's
    /// order hides the renderer's.
    /// </summary>
    private Values Now => new(part.LocalPosition, part.LocalScale, part.Turn, tinted?.Colour ?? SKColors.White, fade?.Alpha ?? 1, group?.Order ?? renderer?.Order ?? 0, part.ActiveSelf);

    public static PartLook[] OfAll(SceneObject top)
    {
        var looks = new List<PartLook>();
        Collect(top);
        return [.. looks];

        void Collect(SceneObject part)
        {
            looks.Add(new PartLook(part));
            foreach (var child in part.Children) Collect(child);
        }
    }

    public void Restore()
    {
        if (part.IsDestroyed) return;
        // What the last user set in motion would go on under the next one.
        Tween.Kill(part);
        if (tinted is not null) Tween.Kill(tinted);
        if (fade is not null) Tween.Kill(fade);
        // Checked only after the tweens are killed, because a part that looks unchanged may still
        // have one running.
        if (Now == first) return;
        (part.LocalPosition, part.LocalScale, part.Turn) = (first.Place, first.Scale, first.Turn);
        if (tinted is not null) tinted.Colour = first.Colour;
        if (fade is not null) fade.Alpha = first.Alpha;
        // Same precedence as in Now, which recorded only one order.
        if (group is not null) group.Order = first.Order;
        else if (renderer is not null) renderer.Order = first.Order;
        part.SetActive(first.IsShown);
    }

    /// <summary>Says what is different now, or null.</summary>
    public string? FindChange() => part.IsDestroyed || Now == first ? null : $"{part.Name} was {first}, is {Now}";
}
