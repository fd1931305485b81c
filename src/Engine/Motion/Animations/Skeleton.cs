using SkiaSharp;

namespace Engine;

/// <summary>A character made of parts, which goes smoothly from one animation to the next and can change its clothes.</summary>
public sealed class Skeleton : AnimationPlayer, ITinted
{
    private readonly List<TemplateNode> skinNodes = [];
    private readonly Dictionary<string, List<(PartPose Pose, PoseValue Sprite)>> skins = [];
    private readonly List<(PartPose Pose, PoseValue Own)> dressed = [];
    private readonly List<(PartPose Pose, PoseValue Own)> tinted = [];
    private string? skin;
    private SKColor colour = SKColors.White;

    public Skeleton() => Blend = 0.12f;

    /// <summary>Name of the animation that reached its end, also after each pass of a looping one.</summary>
    public event Action<string>? Completed;

    /// <summary>Name of a set of other sprites for some parts. Without a skin of that name the character looks as it was made.</summary>
    public string? Skin
    {
        get => skin;
        set
        {
            if (skin == value) return;
            skin = value;
            if (WasCreated) Dress();
        }
    }

    /// <summary>Multiplied with the colours of all parts.</summary>
    public SKColor Colour
    {
        get => colour;
        set
        {
            if (colour == value) return;
            colour = value;
            if (WasCreated) Tint();
        }
    }

    /// <summary>Plays an animation from its start; at its end the character stays as it is. False when there is none of that name.</summary>
    public bool Play(string name, bool loop) => base.Play(name, loop);

    public override bool Read(TemplateNode node)
    {
        if (node.Kind != "skin") return base.Read(node);
        skinNodes.Add(node);
        return true;
    }

    protected internal override void Created()
    {
        base.Created();
        foreach (var node in skinNodes) AddSkin(node);
        if (skin is not null) Dress();
        if (colour != SKColors.White) Tint();
    }

    private protected override void PassEnded(bool isOver) => Completed?.Invoke(Current);

    private void AddSkin(TemplateNode node)
    {
        List<(PartPose, PoseValue)> parts = [];
        foreach (var part in node.Children)
            parts.Add((PoseOf(part, part["name"], PoseKind.Sprite), new PoseValue(default, part.Get<Sprite?>("sprite", null))));
        if (!skins.TryAdd(node["name"] ?? throw node.Mistake("a skin needs a name"), parts)) throw node.Mistake("this skin stands twice");
    }

    private void Dress()
    {
        foreach (var (pose, own) in dressed) pose.Rest = own;
        dressed.Clear();
        if (skin is not null && skins.TryGetValue(skin, out var parts))
        {
            foreach (var (pose, sprite) in parts)
            {
                dressed.Add((pose, pose.Rest));
                pose.Rest = sprite;
            }
        }
        ShowPose();
    }

    private void Tint()
    {
        if (tinted.Count == 0) CollectTinted();
        foreach (var (pose, own) in tinted)
        {
            var factor = pose.Kind == PoseKind.Alpha ? new Vector4(colour.Alpha / 255f) : PartPose.Numbers(colour);
            pose.Rest = new PoseValue(own.Numbers * factor);
        }
        ShowPose();
    }

    private void CollectTinted()
    {
        List<ITinted> parts = [];
        Object.CollectInChildren(parts, hiddenToo: true);
        foreach (var part in parts)
        {
            if (part == this || part is not Component { Object: var at }) continue;
            foreach (var kind in (ReadOnlySpan<PoseKind>)[PoseKind.Colour, PoseKind.Alpha])
            {
                var pose = PoseOf(at, kind);
                tinted.Add((pose, pose.Rest));
            }
        }
    }
}
