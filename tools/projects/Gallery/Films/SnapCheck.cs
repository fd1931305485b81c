using SkiaSharp;

namespace Gallery;

/// <summary>
/// Finds what appears, vanishes, jumps or changes its size from one picture to the next. The engine tells which things did, and the pixels whether
/// anybody saw it: a pixel snaps when it stood still before, stands still afterwards, and is another one now.
/// </summary>
internal sealed class SnapCheck : IDisposable
{
    /// <summary>Steps for which a pixel has to stand still, before and afterwards.</summary>
    private const int Still = 4;

    /// <summary>Less opacity may come or go at once.</summary>
    private const float Faint = 0.35f;

    /// <summary>Pixels that a thing may move in a step, and parts by which it may grow.</summary>
    private const float Near = 20, Growth = 0.2f;

    /// <summary>What is larger by so much a moment after it appeared has popped up.</summary>
    private const float Sprouting = 1.3f;

    /// <summary>Least size of what is looked at, in pixels each way.</summary>
    private const int Small = 32;

    /// <summary>Colours are others when red, green and blue together are so far apart, and the same when they are nearer than that, or than a third of the change.</summary>
    private const int Far = 60, Same = 24;

    /// <summary>Least pixels of the screen that snap, and part of all that change at that time: where things move, some pixels snap too.</summary>
    private const int Visible = 4000;
    private const float Most = 0.4f;

    /// <summary>Below a veil nobody sees less.</summary>
    private const int VisibleBelow = 100_000;

    /// <summary>Six pictures a second are laid out.</summary>
    private const int BetweenPictures = 10;

    /// <summary>Steps in which a scene that was opened directly finds its place. To the player it comes below a picture.</summary>
    private const int Arrival = 60;

    private sealed record Change(string What, Trace Trace, SKRect Area);

    /// <param name="Order">Its place in the order of drawing.</param>
    private sealed record Suspect(string What, string Name, int Order, SKRectI Area, Change[] Parts);

    private sealed record Instant(long Step, int Veil, List<Suspect> Suspects);

    private readonly Robot robot;
    private readonly Past past;
    private readonly SKRect screen;
    private readonly string folder;
    private readonly FilmStrip strip;
    private readonly Dictionary<Renderer, Trace> traces = [];
    private readonly Queue<Instant> waiting = [];
    private readonly List<Seen> seen = [];
    private readonly List<Change> changes = [];
    private readonly List<Renderer> gone = [];
    private readonly HashSet<string> known = [];
    private long step;

    /// <param name="folder">Where pictures of what was found go.</param>
    public SnapCheck(Stage stage, string folder, int width = 1080, int height = 1920)
    {
        robot = new Robot(stage, width, height);
        past = new Past(stage, width, height);
        screen = SKRect.Create(width, height);
        this.folder = folder;
        strip = new FilmStrip(folder);
    }

    public List<Snap> Found { get; } = [];

    /// <summary>How long the film is.</summary>
    public float Seconds => step / 60f;

    /// <summary>Looks at the picture after each step from now on.</summary>
    public void Follow() => Loop.AtEndOfStep(() =>
    {
        Look();
        Follow();
    });

    public void Look()
    {
        step++;
        past.Add();
        if (step % BetweenPictures == 0)
        {
            using var picture = past.Draw(0, Past.Coarseness);
            strip.Add(picture);
        }
        robot.Look(seen);
        FindChanges();
        if (changes.Count > 0 && step > Arrival) waiting.Enqueue(new Instant(step, FindVeil(), Group()));
        while (waiting.TryPeek(out var first) && first.Step <= step - Still) Judge(waiting.Dequeue());
    }

    public void Dispose()
    {
        past.Dispose();
        strip.Dispose();
    }

    private void FindChanges()
    {
        changes.Clear();
        for (var i = 0; i < seen.Count; i++)
        {
            var (drawing, area, opacity) = seen[i];
            if (drawing is Particles { Count: 0 }) opacity = 0;
            var isNew = !traces.TryGetValue(drawing, out var trace);
            if (trace is null) traces.Add(drawing, trace = new Trace(seen[i]));
            trace.Follow(drawing.Object);
            trace.Order = i;
            Compare(drawing, trace, area, opacity, isNew);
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

    private void Compare(Renderer drawing, Trace trace, SKRect area, float opacity, bool isNew)
    {
        var change = opacity - trace.Opacity;
        if (change >= Faint)
        {
            // What flies begins with little, whatever it becomes.
            if (drawing is not (Particles or Trail)) Add("appears", trace, area);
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
        if (!area.IntersectsWith(screen)) area = SKRect.Empty;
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
                .Where(static suspect => suspect.Area is { Width: > Small, Height: > Small } && !Meant.Allows(suspect.What, suspect.Name))
                .OrderByDescending(static suspect => suspect.Order)
        ];
    }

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

    /// <summary>The place in the order of drawing of the topmost thing that darkens all below it, as it does below a window.</summary>
    private int FindVeil() => seen.FindLastIndex(thing => thing is { Drawing: Image { Sprite: null }, Opacity: >= Faint } && thing.Area.Contains(screen));

    /// <summary>Each pixel belongs to the topmost thing that it can be of.</summary>
    private void Judge(Instant moment)
    {
        HashSet<int> taken = [];
        foreach (var suspect in moment.Suspects)
        {
            // It has only begun to move, or to grow.
            if (suspect.What is "jumps" or "resizes" && suspect.Parts.All(part => part.Trace.WentOn > moment.Step)) continue;
            if (suspect.What is "appears" && suspect.Parts.All(static part => SizeOf(part.Trace.Area) > Sprouting * SizeOf(part.Area))) continue;
            var count = CountSnapping(suspect.Area, taken);
            if (count < (suspect.Order < moment.Veil ? VisibleBelow : Visible)) continue;
            var time = (step - Still) / 60f;
            var file = "";
            if (known.Add(suspect.What + suspect.Name))
                past.Save(file = Path.Combine(folder, $"{time:000.00}-{suspect.What}-{suspect.Name.Split('/')[^1]}.png"), suspect.Area, Still + 1, Still, 0);
            Found.Add(new Snap(suspect.What, suspect.Name, time, count / (screen.Width * screen.Height), file));
        }
    }

    private int CountSnapping(SKRectI area, HashSet<int> taken)
    {
        var (earlier, before, now, later) = (past.Small(2 * Still + 1), past.Small(Still + 1), past.Small(Still), past.Small(0));
        List<int> snapping = [];
        var moving = 0;
        for (var y = area.Top / Past.Coarseness; y < Math.Min(past.SmallHeight, area.Bottom / Past.Coarseness); y++)
            for (var x = area.Left / Past.Coarseness; x < Math.Min(past.SmallWidth, area.Right / Past.Coarseness); x++)
            {
                var at = y * past.SmallWidth + x;
                var change = Distance(before[at], now[at]);
                if (Math.Max(Distance(earlier[at], before[at]), Distance(now[at], later[at])) >= Math.Max(Same, change / 3)) moving++;
                else if (change > Far && !taken.Contains(at)) snapping.Add(at);
            }
        if (snapping.Count < Most * (snapping.Count + moving)) return 0;
        taken.UnionWith(snapping);
        return snapping.Count * Past.Coarseness * Past.Coarseness;
    }

    private static float SizeOf(SKRect area) => area.Width * area.Height;

    private static int Distance(SKColor one, SKColor other) => Math.Abs(one.Red - other.Red) + Math.Abs(one.Green - other.Green) + Math.Abs(one.Blue - other.Blue);
}
