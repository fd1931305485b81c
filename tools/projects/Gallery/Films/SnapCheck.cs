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

    private sealed record Instant(long Step, int Veil, List<Suspect> Suspects);

    private readonly ChangeFinder finder;
    private readonly Past past;
    private readonly SKRect screen;
    private readonly string folder;
    private readonly FilmStrip strip;
    private readonly Queue<Instant> waiting = [];
    private readonly HashSet<string> known = [];
    private long step;

    /// <param name="folder">Where pictures of what was found go.</param>
    public SnapCheck(Stage stage, string folder, int width = 1080, int height = 1920)
    {
        past = new Past(stage, width, height);
        screen = SKRect.Create(width, height);
        finder = new ChangeFinder(new Robot(stage, width, height), screen);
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
        if (finder.Look(step) is [_, ..] suspects && step > Arrival) waiting.Enqueue(new Instant(step, finder.FindVeil(), suspects));
        while (waiting.TryPeek(out var first) && first.Step <= step - Still) Judge(waiting.Dequeue());
    }

    public void Dispose()
    {
        past.Dispose();
        strip.Dispose();
    }

    /// <summary>Each pixel belongs to the topmost thing that it can be of.</summary>
    private void Judge(Instant moment)
    {
        HashSet<int> taken = [];
        foreach (var suspect in moment.Suspects)
        {
            if (suspect.GoesOn(moment.Step)) continue;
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

    private static int Distance(SKColor one, SKColor other) => Math.Abs(one.Red - other.Red) + Math.Abs(one.Green - other.Green) + Math.Abs(one.Blue - other.Blue);
}
