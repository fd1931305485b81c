namespace Game;

/// <summary>The areas of the land.</summary>
public sealed partial class GameMapManager
{
    /// <summary>The number of the map. All areas lie on this one.</summary>
    public const int SceneID = 1;

    private readonly List<AreaGroup> areaGroups = [];

    /// <summary>The map is being laid out. Whoever has more land adds it now.</summary>
    public static Moment<GameMapManager> LaidOut { get; } = new();

    public AreaGroup? FindArea(int areaID) => areaGroups.Find(group => group.AreaID == areaID);

    /// <summary>Adds the land of a template, and makes the map as large as that takes.</summary>
    public AreaGroup AddAreaGroupView(string path)
    {
        var group = Templates.Create(path, GoodNodes)!.Get<AreaGroup>()!;
        var (rect, middle) = (Object.Rect!, PointOf(group.Object));
        Cover(Vector2.Min(rect.Min, middle - group.RectSize / 2), Vector2.Max(rect.Max, middle + group.RectSize / 2));

        List<PathNode> waypoints = [];
        group.Object.CollectInChildren(waypoints, hiddenToo: true);
        foreach (var node in waypoints)
        {
            node.Area = group;
            node.Object.SetParent(PathNodes);
        }
        return group;
    }

    /// <summary>Makes the map reach so far from its middle. What is there keeps its place.</summary>
    private void Cover(Vector2 low, Vector2 high)
    {
        var places = Object.Children.Select(static child => child.LocalPosition).ToList();
        Object.Rect!.Pivot = -low / (high - low);
        Object.Rect.SetSize(high - low);
        foreach (var (child, place) in Object.Children.Zip(places)) child.LocalPosition = place;
    }

    // From time to time the land in the middle of the screen is heard, as long as no window lies over it.
    private Steps PlayMapBgSound()
    {
        while (true)
        {
            yield return Dice.Range(10f, 50f);
            if (UIManager.GetNormalUICount() > 0 || FindNearest(-Object.LocalPosition / Object.LocalScale) is not { SoundPath: not "" } area) continue;
            if (Audio.Play(area.SoundPath) is not { } sound) continue;
            yield return Wait.Until(() => !sound.IsPlaying || UIManager.GetNormalUICount() > 0);
            sound.Stop();
        }
    }

    private AreaGroup? FindNearest(Vector2 point)
    {
        var (nearest, least) = ((AreaGroup?)null, float.MaxValue);
        foreach (var area in areaGroups)
        {
            var distance = Vector2.Distance(PointOf(area.Object), point);
            if (distance < least) (nearest, least) = (area, distance);
        }
        return nearest;
    }
}
