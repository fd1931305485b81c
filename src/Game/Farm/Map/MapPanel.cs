namespace Game;

/// <summary>
/// A panel above something on the map. Where buttons of the screen would cover it, it steps aside, and its tail goes on pointing at what it
/// belongs to.
/// </summary>
public sealed class MapPanel : Component
{
    /// <summary>The tail doesn't leave from a rounded corner.</summary>
    private const float Corner = 60;

    public SceneObject Tail = null!;

    private static RectTransform FreeArea => HomeSceneHomeTab.Instance!.FreeArea;

    /// <summary>Lets the map glide as far as it takes to bring the whole panel out from behind the buttons.</summary>
    public void BringIntoView()
    {
        var (map, scroll) = (GameMapManager.Instance!, GameMapManager.Instance!.Object.Parent!);
        if (map.Object.LocalScale.X < 1)
        {
            map.SetMapReadable(map.PointOf(Object), BringIntoView);
            return;
        }
        var (low, high) = Bounds(scroll);
        var way = Vector2.Clamp(Vector2.Zero, InFree(FreeArea.Min, scroll) - low, InFree(FreeArea.Max, scroll) - high);
        if (way != Vector2.Zero) map.SetMapMoveByVec(-(map.Object.LocalPosition + way) / map.Object.LocalScale);
    }

    protected override void Shown() => StepAside();

    protected override void LateFrame() => StepAside();

    private void StepAside()
    {
        var (rect, parent) = (Object.Rect!, Object.Parent!);
        var half = rect.Size.X / 2;
        var (left, right) = (InFree(FreeArea.Min, parent).X + half, InFree(FreeArea.Max, parent).X - half);
        var aside = Math.Clamp(0, left, Math.Max(left, right));
        rect.AnchoredPosition = rect.AnchoredPosition with { X = aside };
        Tail.Rect!.AnchoredPosition = Tail.Rect.AnchoredPosition with { X = Math.Clamp(-aside, Corner - half, half - Corner) };
    }

    // It may still be growing to its size.
    private (Vector2 Low, Vector2 High) Bounds(SceneObject space)
    {
        var (rect, parent) = (Object.Rect!, Object.Parent!);
        return (At(rect.Min), At(rect.Max));

        Vector2 At(Vector2 corner) => space.ToLocal(parent.ToWorld(Object.LocalPosition + corner));
    }

    private static Vector2 InFree(Vector2 corner, SceneObject space) => space.ToLocal(FreeArea.Object.ToWorld(corner));
}
