namespace Engine;

/// <summary>Plays named animations on the parts below its object. They stand in its element, or in a file that many share.</summary>
public abstract class AnimationPlayer : Component, IReadsContent
{
    /// <summary>Marks files that hold animations and no template.</summary>
    internal const string SharedEnding = ".animations";

    private sealed record Bound(Animation Animation, List<(PartPose Pose, AnimationTrack Track)> Tracks, List<Action> Calls);

    private readonly List<Animation> animations = [];
    private readonly Dictionary<string, Bound> bound = [];
    private readonly List<PartPose> poses = [];
    private Bound? playing;
    private bool isLooping;
    private bool isAtEnd;
    private float time;
    private double calledUntil;
    private float blend = 1;

    /// <summary>Played as soon as the object is shown.</summary>
    public string? Default { get; set; }

    public float Speed { get; set; } = 1;

    /// <summary>Seconds in which one pose changes into that of the next animation.</summary>
    public float Blend { get; set; }

    /// <summary>Path of a file of animations beside the templates: "Map/People" is "Map/People.animations.xml".</summary>
    public string Animations
    {
        set
        {
            var file = Templates.Find(value + SharedEnding) ?? throw new ArgumentException("there is no such file of animations");
            foreach (var node in file.Children)
                if (!Read(node)) throw node.Mistake($"unknown element <{node.Kind}>");
        }
    }

    /// <summary>Name of the animation that plays or has stopped at its end; empty when there is none.</summary>
    public string Current => playing?.Animation.Name ?? "";

    /// <summary>Nothing plays, or what did has come to its end.</summary>
    public bool IsOver => playing is null || isAtEnd;

    /// <summary>What plays begins again at its end.</summary>
    public bool IsLooping => playing is not null && isLooping;

    public IEnumerable<string> Names => animations.Select(static animation => animation.Name);

    public bool Has(string name) => Find(name) is not null;

    /// <summary>Seconds of one pass; 0 when there is no such animation.</summary>
    public float LengthOf(string name) => Find(name) is { } animation ? animation.Length / animation.Speed : 0;

    /// <summary>Lets the running animation go on from any of its moments, so that many players don't move in step.</summary>
    public void JumpToRandomTime()
    {
        if (playing is null) return;
        time = Dice.Range(0, playing.Animation.Length);
        calledUntil = time;
        blend = 1;
        isAtEnd = false;
        ShowPose();
    }

    /// <summary>Ends the animation and brings all parts back to rest.</summary>
    public void Stop()
    {
        playing = null;
        foreach (var pose in poses) pose.Release();
    }

    public virtual bool Read(TemplateNode node)
    {
        if (node.Kind != "animation") return false;
        var animation = Animation.Of(node);
        if (Has(animation.Name)) throw node.Mistake($"the animation \"{animation.Name}\" stands twice");
        animations.Add(animation);
        return true;
    }

    // All at once, so that a wrong part or method shows as soon as the template is built.
    protected internal override void Created()
    {
        foreach (var animation in animations) Bind(animation);
    }

    protected internal override void Shown()
    {
        if (playing is null && Default is not null) Play(Default);
    }

    protected internal override void Frame()
    {
        if (playing is null || isAtEnd && blend >= 1) return;
        var seconds = Clock.Delta * Speed;
        if (blend < 1) blend = Math.Min(1, blend + seconds / Blend);
        if (isAtEnd || Advance(playing, seconds * playing.Animation.Speed)) ShowPose();
    }

    /// <summary>Starts an animation from its beginning, which shows at once. False when there is none of that name.</summary>
    private protected bool Play(string name, bool? loop = null)
    {
        if (Find(name) is not { } animation)
        {
            EngineLog.Warning($"{Object} has no animation \"{name}\"");
            return false;
        }
        var isFirst = playing is null;
        playing = Bind(animation);
        isLooping = loop ?? animation.Loops;
        isAtEnd = false;
        time = 0;
        calledUntil = -1;
        blend = isFirst || Blend <= 0 ? 1 : 0;
        foreach (var pose in poses)
            if (pose.IsHeld) pose.Follow(null);
        foreach (var (pose, track) in playing.Tracks) pose.Follow(track);
        ShowPose();
        return true;
    }

    /// <summary>Each time an animation has reached its end, also when it goes on from its start.</summary>
    private protected abstract void PassEnded(bool isOver);

    private protected Animation? Find(string name)
    {
        foreach (var animation in animations)
            if (animation.Name == name) return animation;
        return null;
    }

    private protected Animation? FindTrigger(string name)
    {
        foreach (var animation in animations)
            if (animation.Trigger == name) return animation;
        return Find(name);
    }

    private protected Animation? Playing => playing?.Animation;

    // False when a call on the way started or stopped an animation.
    private bool Advance(Bound current, float seconds)
    {
        var length = current.Animation.Length;
        time += seconds;
        var isEnd = time + Clock.Tolerance >= length;
        if (!CallUntil(current, isEnd ? length : time)) return false;
        if (!isEnd) return true;
        // A still picture has no passes.
        if (isLooping && length > 0)
        {
            time = Math.Max(0, time - length) % length;
            calledUntil = -1;
        }
        else
        {
            time = length;
            isAtEnd = true;
        }
        if (isAtEnd && isLooping) return true;
        ShowPose();
        PassEnded(isAtEnd);
        return false;
    }

    private bool CallUntil(Bound current, double until)
    {
        var from = calledUntil;
        calledUntil = until += Clock.Tolerance;
        for (var i = 0; i < current.Calls.Count; i++)
        {
            var at = current.Animation.Calls[i].Time;
            if (at <= from || at > until) continue;
            current.Calls[i]();
            if (playing != current || calledUntil != until) return false;
        }
        return true;
    }

    /// <summary>Shows the present moment again, after a change of what the parts are at rest.</summary>
    private protected void ShowPose()
    {
        var part = blend < 1 ? Easing.At(Ease.InOutSine, blend) : 1;
        for (var i = 0; i < poses.Count; i++)
        {
            var pose = poses[i];
            if (!pose.IsHeld) continue;
            if (pose.Track is null && blend >= 1) pose.Release();
            else pose.Show(time, part);
        }
    }

    private Bound Bind(Animation animation)
    {
        if (bound.TryGetValue(animation.Name, out var known)) return known;
        if (animation.Next is { } next && !Has(next)) throw animation.Source.Mistake($"there is no animation \"{next}\"");
        List<(PartPose, AnimationTrack)> tracks = [];
        foreach (var track in animation.Tracks) tracks.Add((PoseOf(track), track));
        List<Action> calls = [];
        foreach (var (_, node) in animation.Calls)
        {
            var method = node["method"] ?? throw node.Mistake("<call> needs a method");
            calls.Add(node.Parse("method", method, text => (Action)Handler.Find(this, typeof(Action), text)));
        }
        return bound[animation.Name] = new Bound(animation, tracks, calls);
    }

    private PartPose PoseOf(AnimationTrack track) => PoseOf(track.Source, track.Part, track.Kind);

    private protected PartPose PoseOf(TemplateNode source, string? name, PoseKind kind)
    {
        var part = name is null ? Object : Object.FindDeep(name) ?? throw source.Mistake($"there is no part \"{name}\" in {Object}");
        var pose = PoseOf(part, kind);
        return pose.CanShow ? pose : throw source.Mistake($"the part \"{part}\" has no {kind}");
    }

    private protected PartPose PoseOf(SceneObject part, PoseKind kind)
    {
        foreach (var pose in poses)
            if (pose.Part == part && pose.Kind == kind) return pose;
        var made = new PartPose(part, kind);
        poses.Add(made);
        return made;
    }
}
