namespace Engine;

/// <summary>Tweens, pauses and calls on one time line. A tween is added with its settings complete.</summary>
/// <remarks>A killed tween leaves the others running; when the last one was killed, the sequence ends too.</remarks>
public sealed class Sequence(object? target = null) : Tween(target, 0)
{
    private readonly record struct Part(double At, Tween? Tween, Action? Call);

    private readonly List<Part> parts = [];
    private double lastStart;
    private double place = -1;
    private int pass;

    public Sequence Append(Tween tween) => Insert(Duration, tween);
    public Sequence Append(Action call) => Insert(Duration, call);

    /// <summary>Begins together with the part added before.</summary>
    public Sequence Join(Tween tween) => Insert((float)lastStart, tween);

    public Sequence Interval(float seconds)
    {
        Duration += seconds;
        return this;
    }

    public Sequence Insert(float at, Tween tween)
    {
        tween.JoinSequence(this);
        Add(new Part(at, tween, null), at + tween.Length);
        return this;
    }

    public Sequence Insert(float at, Action call)
    {
        Add(new Part(at, null, call), at);
        return this;
    }

    internal void PartKilled()
    {
        foreach (var part in parts)
            if (part.Tween is { IsDone: false }) return;
        Kill();
    }

    internal override void Rewind()
    {
        base.Rewind();
        pass = 0;
        RewindParts();
    }

    internal override void Start()
    {
        base.Start();
        if (IsDone) return;
        foreach (var part in parts) part.Tween?.Start();
    }

    internal override void End()
    {
        base.End();
        foreach (var part in parts)
            if (part.Tween is { IsDone: false } tween) tween.End();
    }

    private protected override void ReadStart() { }

    private protected override void Show(float progress) { }

    private protected override void Play(double time)
    {
        var wanted = PassAt(time);
        while (pass < wanted)
        {
            if (!Travel(GoesBack && pass % 2 == 1 ? 0 : PassLength)) return;
            pass++;
            if (!GoesBack) RewindParts();
        }
        time -= pass * PassLength;
        Travel(GoesBack && pass % 2 == 1 ? PassLength - time : time);
    }

    // False when a callback killed or restarted the sequence on the way.
    private bool Travel(double to)
    {
        var from = place;
        place = to;
        for (var i = 0; i < parts.Count; i++)
        {
            Visit(parts[to >= from ? i : parts.Count - 1 - i], from, to);
            if (IsDone || place != to) return false;
        }
        return true;
    }

    private void Visit(Part part, double from, double to)
    {
        var isCrossed = to >= from
            ? part.At <= to + Clock.Tolerance && part.At > from + Clock.Tolerance
            : part.At >= to - Clock.Tolerance && part.At < from - Clock.Tolerance;
        if (isCrossed) Call(part.Call);
        if (isCrossed || part.At <= Math.Min(from, to) + Clock.Tolerance) part.Tween?.GoTo(to - part.At);
    }

    // Last first, so that a value which several tweens change ends as the first found it.
    private void RewindParts()
    {
        place = -1;
        for (var i = parts.Count - 1; i >= 0; i--) parts[i].Tween?.Rewind();
    }

    private void Add(Part part, double end)
    {
        lastStart = part.At;
        Duration = Math.Max(Duration, (float)end);
        var index = parts.Count;
        while (index > 0 && parts[index - 1].At > part.At) index--;
        parts.Insert(index, part);
    }
}
