namespace Game;

/// <summary>Hands a tap that meant no building or button to whoever stands there.</summary>
public sealed class MapTouch : Component, IPointerClick
{
    /// <summary>Small animals are hard to meet with a thumb.</summary>
    private const float LeastReach = 0.7f;

    private readonly List<ITouchable> all = [];

    public void PointerClick(Pointer pointer)
    {
        // While something is presented or explained, nothing else asks for attention.
        if (Get<ScrollView>() is not { Enabled: true } || GameMapManager.Instance is not { } map) return;
        all.Clear();
        map.Object.CollectInChildren(all);
        ITouchable? nearest = null;
        var least = 1f;
        foreach (var one in all)
        {
            var way = one.Object.ToLocal(pointer.World) - new Vector2(0, one.Height / 2);
            var part = way.Length() / MathF.Max(one.Height / 2, LeastReach);
            if (part < least) (nearest, least) = (one, part);
        }
        nearest?.Touch();
    }
}
