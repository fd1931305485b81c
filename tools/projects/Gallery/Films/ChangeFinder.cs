using SkiaSharp;

namespace Gallery;

/// <summary>Compares what the engine draws with what it drew a step before, and names the things that changed, seen or not.</summary>
internal sealed class ChangeFinder(Robot robot, SKRect screen)
{
    /// <summary>Less opacity may come or go at once.</summary>
    private const float Faint = 0.35f;

    /// <summary>Pixels that a thing may move in a step, and parts by which it may grow.</summary>
    private const float Near = 20, Growth = 0.2f;

    /// <summary>Least size of what is looked at, in pixels each way.</summary>
    private const int Small = 32;

    private readonly Dictionary<Renderer, Trace> traces = [];
    private readonly List<Seen> seen = [];
    private readonly List<Change> changes = [];
    private readonly List<Renderer> gone = [];

    /// <summary>Where sparks have begun to fly in this step.</summary>
    private readonly List<SKRect> bursts = [];

    /// <summary>Looks at the present picture. What is meant to change at once is left out; the topmost comes first.</summary>
    public List<Suspect> Look(long step)
    {
        robot.Look(seen);
        FindChanges(step);
        return changes.Count == 0 ? [] : Group();
    }

    /// <summary>The place in the order of drawing of the topmost thing that darkens all below it, as it does below a window.</summary>
    public int FindVeil() => seen.FindLastIndex(thing => thing is { Drawing: Image { Sprite: null }, Opacity: >= Faint } && thing.Area.Contains(screen));

    private void FindChanges(long step)
    {
        changes.Clear();
        bursts.Clear();
        for (var i = 0; i < seen.Count; i++)
        {
            var (drawing, area, opacity) = seen[i];
            if (drawing is Particles { Count: 0 }) opacity = 0;
            var isNew = !traces.TryGetValue(drawing, out var trace);
            if (trace is null) traces.Add(drawing, trace = new Trace(seen[i]));
            trace.Follow(drawing.Object);
            trace.Order = i;
            Compare(drawing, trace, area, opacity, isNew, step);
            (trace.Step, trace.Area, trace.Opacity) = (step, area, opacity);
        }
        foreach (var (drawing, trace) in traces)
        {
            if (trace.Step == step) continue;
            gone.Add(drawing);
            if (trace.Opacity >= Faint) Add("vanishes", trace, trace.Area);
        }
        foreach (var drawing in gone) traces.Remove(drawing);
        gone.Clear();
    }

    private void Compare(Renderer drawing, Trace trace, SKRect area, float opacity, bool isNew, long step)
    {
        var change = opacity - trace.Opacity;
        if (change >= Faint)
        {
            // What flies begins with little, whatever it becomes.
            if (drawing is Particles) bursts.Add(area);
            else if (drawing is not Trail) Add("appears", trace, area);
        }
        else if (change <= -Faint) Add("vanishes", trace, trace.Area);
        else if (!isNew && opacity >= Faint && trace.Area is { Width: > 0, Height: > 0 } && drawing is not (Particles or Trail or LineRenderer))
        {
            var both = SKRect.Union(area, trace.Area);
            var growth = new Vector2(area.Width / trace.Area.Width, area.Height / trace.Area.Height) - Vector2.One;
            var way = new Vector2(area.MidX - trace.Area.MidX, area.MidY - trace.Area.MidY);
            // What grew or moved before only goes on.
            if (drawing is not Text && growth.Length() > Growth + 2 * trace.Growth) Add("resizes", trace, both);
            else if (way.Length() > Near + 2 * trace.Way) Add("jumps", trace, both);
            if (trace.Way > 0 && way.Length() > trace.Way / 3 || trace.Growth > 0 && growth.Length() > trace.Growth / 3) trace.WentOn = step;
            (trace.Growth, trace.Way) = (growth.Length(), way.Length());
        }
    }

    private void Add(string what, Trace trace, SKRect area)
    {
        // A picture without a sprite has a place, but no size.
        if (area.Width <= 0 || !area.IntersectsWith(screen)) area = SKRect.Empty;
        area.Intersect(screen);
        changes.Add(new Change(what, trace, area));
    }

    /// <summary>A panel that appears is one thing, however many parts it has.</summary>
    private List<Suspect> Group()
    {
        Dictionary<(string, SceneObject), int> changed = [];
        Dictionary<SceneObject, int> all = [];
        foreach (var change in changes)
            foreach (var obj in change.Trace.Path)
            {
                changed[(change.What, obj)] = changed.GetValueOrDefault((change.What, obj)) + 1;
                all[obj] = 0;
            }
        foreach (var trace in traces.Values.Where(static trace => trace.Opacity >= Faint))
            foreach (var obj in trace.Path)
                if (all.TryGetValue(obj, out var count)) all[obj] = count + 1;
        foreach (var change in changes)
            if (change.What == "vanishes")
                foreach (var obj in change.Trace.Path) all[obj]++;

        return
        [
            .. changes.GroupBy(change => (change.What, Top: change.Trace.Path.Skip(1).FirstOrDefault(obj => changed[(change.What, obj)] >= all[obj], change.Trace.Path[^1])))
                .Select(static group => Join(group.Key.What, [.. group]))
                .Where(suspect => suspect.Area is { Width: > Small, Height: > Small } && !Meant.Allows(suspect.What, suspect.Name) && !(Bursts(suspect) && Meant.Allows("bursts", suspect.Name)))
                .OrderByDescending(static suspect => suspect.Order)
        ];
    }

    /// <summary>Sparks fly from where it was.</summary>
    private bool Bursts(Suspect suspect) => suspect.What == "vanishes" && bursts.Exists(burst => suspect.Parts.Any(part => part.Area.Contains(burst.MidX, burst.MidY)));

    private static Suspect Join(string what, Change[] parts)
    {
        var area = SKRect.Empty;
        foreach (var part in parts)
            if (area.IsEmpty) area = part.Area;
            else if (!part.Area.IsEmpty) area.Union(part.Area);
        // The lowest that all lie in tells most.
        var common = parts[0].Trace.Path.TakeWhile((obj, depth) => parts.All(part => part.Trace.Path.ElementAtOrDefault(depth) == obj));
        return new Suspect(what, string.Join('/', common), parts.Max(static part => part.Trace.Order), SKRectI.Ceiling(area, outwards: true), parts);
    }
}
