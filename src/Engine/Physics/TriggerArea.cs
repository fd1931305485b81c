namespace Engine;

/// <summary>
/// Tells which colliders it meets, each once, in the order of its way. It looks at the whole way of each step, so it
/// skips nothing however fast it is; what it stands on counts as well, also when that is switched on later.
/// </summary>
public sealed class TriggerArea : Component
{
    private readonly HashSet<Collider> met = [];
    private readonly List<(float Part, float Distance, Collider Collider)> meeting = [];
    private Vector2 wasAt;
    private bool isFresh = true;

    public event Action<Collider>? Met;

    /// <summary>Width and height in units of the object.</summary>
    public Vector2 Area { get; set; } = Vector2.One;

    public Vector2 Offset { get; set; }

    /// <summary>The layer of the colliders it looks for.</summary>
    public string Watches { get; set; } = "Default";

    /// <summary>Begins anew where the object is now: everything can be met again.</summary>
    public void Forget()
    {
        met.Clear();
        isFresh = true;
    }

    protected internal override void Shown() => Forget();

    protected internal override void LateFrame()
    {
        var now = Bounds.Around(Object.World, Offset, Area);
        if (isFresh) wasAt = now.Centre;
        isFresh = false;
        FindMeetings(now with { Centre = wasAt }, now.Centre - wasAt);
        wasAt = now.Centre;

        // Whoever listens may end this pass, or take away what would have been next.
        foreach (var (_, _, collider) in meeting)
        {
            if (!IsRunning || isFresh) break;
            if (collider.IsRunning && met.Add(collider)) Met?.Invoke(collider);
        }
    }

    private void FindMeetings(in Bounds start, Vector2 move)
    {
        meeting.Clear();
        foreach (var collider in Colliders.Active)
        {
            if (collider.Object.Layer != Watches || met.Contains(collider)) continue;
            var bounds = collider.Bounds;
            if (start.Meets(bounds, move) is { } part)
                meeting.Add((part, Vector2.DistanceSquared(start.Centre, bounds.Centre), collider));
        }
        // What is met at the same moment, such as at the start, follows by distance.
        if (meeting.Count > 1)
            meeting.Sort(static (a, b) => a.Part != b.Part ? a.Part.CompareTo(b.Part) : a.Distance.CompareTo(b.Distance));
    }
}
