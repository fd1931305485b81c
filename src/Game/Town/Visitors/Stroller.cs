namespace Game;

/// <summary>One of the townspeople: strolls along the lanes near home, and now and then stops to look around or to wave.</summary>
public sealed class Stroller : Component
{
    /// <summary>How far beside a waypoint people pass it, so that they don't walk in one line.</summary>
    private const float Aside = 0.16f;

    private readonly List<PathNode> ways = [];
    private GameMapManager map = null!;
    private Skeleton body = null!;

    /// <summary>Name of the waypoint where the stroll begins.</summary>
    public string From { get; set; } = "";

    /// <summary>How far from there it leads, in units.</summary>
    public float Roam { get; set; } = 5;

    /// <summary>Units a second.</summary>
    public float Speed { get; set; } = 0.75f;

    protected override void Started()
    {
        if (Object.GetInParents<GameMapManager>() is not { } found || Get<Skeleton>() is not { } skeleton) return;
        (map, body) = (found, skeleton);
        var start = map.PathNodes.Find(From)?.Get<PathNode>() ?? throw new InvalidOperationException($"There is no waypoint \"{From}\"");
        Object.Position = start.Object.Position;
        Run(Stroll(start));
    }

    // One story without nested ones: it never ends, and each of those would leave a little garbage.
    private Steps Stroll(PathNode start)
    {
        var (at, before) = (start, start);
        while (true)
        {
            var next = Choose(start, at, before);
            (before, at) = (at, next);
            var target = at.Object.LocalPosition + new Vector2(Dice.Range(-Aside, Aside), Dice.Range(-Aside, Aside));
            body.Play("walk", true);
            Face(target.X - Object.LocalPosition.X);
            while (!StepTo(target)) yield return Wait.Frame;
            if (!at.IsStay || Dice.Range(0, 100) >= 60) continue;

            body.Play("idle", true);
            yield return Dice.Range(0.8f, 2.5f);
            if (Dice.Range(0, 2) == 0) Face(-Object.LocalScale.X);
            body.Play("greet", true);
            yield return Dice.Range(1.5f, 3f);
        }
    }

    /// <summary>True when nothing of the way is left.</summary>
    private bool StepTo(Vector2 target)
    {
        var way = target - Object.LocalPosition;
        var step = Speed * Clock.Delta;
        if (way.Length() <= step)
        {
            Object.LocalPosition = target;
            return true;
        }
        Object.LocalPosition += Vector2.Normalize(way) * step;
        return false;
    }

    // Turning back is the last choice.
    private PathNode Choose(PathNode home, PathNode at, PathNode before)
    {
        ways.Clear();
        at.CollectNeighbours(map, ways);
        for (var i = ways.Count - 1; i >= 0; i--)
            if (Vector2.Distance(ways[i].Object.LocalPosition, home.Object.LocalPosition) > Roam) ways.RemoveAt(i);
        if (ways.Count > 1) ways.Remove(before);
        return ways.Count > 0 ? Dice.Pick(ways) : before;
    }

    // The pictures look to the left.
    private void Face(float direction)
    {
        if (MathF.Abs(direction) < 0.05f) return;
        Object.LocalScale = new Vector2(direction < 0 ? 1 : -1, 1) * MathF.Abs(Object.LocalScale.Y);
    }
}
