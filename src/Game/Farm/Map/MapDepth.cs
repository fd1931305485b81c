namespace Game;

/// <summary>Draws what stands lower on the town map in front of what stands higher.</summary>
public sealed class MapDepth : Component
{
    /// <summary>Map heights that share one order. With a map of 2600 the orders stay below 900, where pop-ups begin.</summary>
    private const float CellSize = 3;

    /// <summary>For things that walk about; the others are sorted once.</summary>
    public bool Moves { get; set; }

    protected override void Started() => Sort();

    protected override void LateFrame()
    {
        if (Moves) Sort();
    }

    public void Sort()
    {
        if (Object.GetInParents<GameMapManager>() is not { } map) return;
        var order = map.OrderAt(Object.Position);
        if (Get<SortingGroup>() is { } group) group.Order = order;
        else if (Get<Renderer>() is { } picture) picture.Order = order;
    }

    /// <summary>The order of a height, measured upwards from the middle of a map so high.</summary>
    public static int OrderOf(float y, float mapHeight) => (int)((mapHeight / 2 - y) / CellSize) + 1;
}
