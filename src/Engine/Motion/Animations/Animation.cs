/*
 * Turns an animation element of a template into data that players can run: one track for each pair
 * of part and kind of value, a list of timed calls, and a length. Of is the only way in and keeps
 * one result per node, so the constructor does its reading and checking once. Nothing here holds
 * the state of a running player; the players bind tracks and calls to their own objects, and a
 * change to these lists would reach them all.
 */
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A named set of moves, as it stands in a template. All players made from one template share it.</summary>
/// <example>
/// <code>
/// &lt;animation name="wave" length="0.8" loop="true"&gt;
///   &lt;part name="Arm"&gt;&lt;key turn="0"/&gt;&lt;key time="0.4" turn="30" ease="OutBack"/&gt;&lt;key time="0.8" turn="0"/&gt;&lt;/part&gt;
///   &lt;call time="0.4" method="SayHello"/&gt;
/// &lt;/animation&gt;
/// </code>
/// </example>
internal sealed class Animation
{
    /// <summary>
    /// Keyed by the node itself, not by its name, and held weakly: an entry doesn't keep its node
    /// alive.
    /// </summary>
    private static readonly ConditionalWeakTable<TemplateNode, Animation> Known = [];

    private Animation(TemplateNode node)
    {
        Source = node;
        Name = node["name"] ?? throw node.Mistake("an animation needs a name");
        Trigger = node["trigger"];
        Next = node["next"];
        Loops = node.Get("loop", false);
        Holds = node.Get("hold", false);
        Speed = node.Get("speed", 1f);
        foreach (var child in node.Children)
        {
            if (child.Kind == "part") ReadPart(child, node.Get("ease", Ease.InOutSine));
            else if (child.Kind == "call") Calls.Add((child.Get("time", 0f), child));
            else throw child.Mistake($"unknown element <{child.Kind}> in <animation>");
        }
        // Without a length the last key or call decides. Keys up to 0.8 and a call at 0.4 give
        // 0.8; length="1" would hold the last pose for 0.2 more, and length="0.5" is a mistake.
        var end = 0f;
        foreach (var track in Tracks) end = Math.Max(end, track.End);
        foreach (var (time, _) in Calls) end = Math.Max(end, time);
        Length = node.Get("length", end);
        if (Length < end) throw node.Mistake($"the animation is over before its last key at {end}");
        // Players walk the calls by index and expect them in order of time. They bind their own
        // list in this same order, so it must not change afterwards.
        Calls.Sort(static (a, b) => a.Time.CompareTo(b.Time));
    }

    /// <summary>Where mistakes are reported.</summary>
    public TemplateNode Source { get; }
    public string Name { get; }

    /// <summary>A second name, by which <see cref="Animator.Trigger"/> finds it.</summary>
    public string? Trigger { get; }

    /// <summary>What follows, in place of the player's default.</summary>
    public string? Next { get; }

    /// <summary>Stays at its end instead.</summary>
    public bool Holds { get; }
    public bool Loops { get; }
    public float Speed { get; }
    public float Length { get; }
    public List<AnimationTrack> Tracks { get; } = [];

    /// <summary>Methods of components above that are called on the way.</summary>
    public List<(float Time, TemplateNode Node)> Calls { get; } = [];

    public static Animation Of(TemplateNode node) => Known.GetValue(node, static node => new Animation(node));

    private void ReadPart(TemplateNode part, Ease usual)
    {
        foreach (var key in part.Children)
        {
            if (key.Kind != "key") throw key.Mistake($"unknown element <{key.Kind}> in <part>");
            var time = key.Get("time", 0f);
            // The ease of a key shapes the way that leads to it, not the one that leaves it.
            var ease = key.Get("ease", usual);
            foreach (var (name, text) in key.Settings)
            {
                if (name is "time" or "ease") continue;
                if (!Enum.TryParse<PoseKind>(name, true, out var kind)) throw key.Mistake($"<key> has no setting \"{name}\"");
                var track = TrackOf(part, kind);
                // Checked per track, so one key may set several kinds at the same time. HasKeys
                // comes first because End reads the last key.
                if (track.HasKeys && time <= track.End) throw key.Mistake("the keys of a part must follow each other in time");
                track.Add(time, key.Parse(name, text, text => ReadValue(kind, text)), ease);
            }
        }
    }

    private AnimationTrack TrackOf(TemplateNode part, PoseKind kind)
    {
        var name = part["name"];
        // Two part elements of the same name share their tracks, so the second must go on later
        // than the first ended.
        var track = Tracks.Find(track => track.Kind == kind && track.Part == name);
        if (track is null) Tracks.Add(track = new AnimationTrack(part, name, kind));
        return track;
    }

    /// <summary>
    /// Turn, Alpha and Order take the last case, which puts one number in all four fields.
    /// </summary>
    private static PoseValue ReadValue(PoseKind kind, string text) => kind switch
    {
        PoseKind.Move => new(new Vector4(Values.Pair(text), 0, 0)),
        PoseKind.Scale => new(new Vector4(Values.PairOrOne(text), 0, 0)),
        PoseKind.Colour => new(PartPose.Numbers(Values.Colour(text))),
        PoseKind.Sprite => new(default, (Sprite)Values.Read(typeof(Sprite), text)!),
        PoseKind.Shown => new(new Vector4((bool)Values.Read(typeof(bool), text)! ? 1 : 0)),
        _ => new(new Vector4(Values.Number(text))),
    };
}
