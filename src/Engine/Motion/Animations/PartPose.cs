using SkiaSharp;

namespace Engine;

/// <summary>One value of one part, on its way between rest and the animations that move it.</summary>
internal sealed class PartPose(SceneObject part, PoseKind kind)
{
    private readonly ITinted? tinted = part.Get<ITinted>();
    private readonly FadeGroup? group = part.Get<FadeGroup>();
    private readonly IPicture? picture = part.Get<IPicture>();
    private readonly Renderer? renderer = part.Get<Renderer>();
    private readonly SortingGroup? sorting = part.Get<SortingGroup>();
    private PoseValue rest;
    private PoseValue value;
    private PoseValue before;

    public SceneObject Part => part;
    public PoseKind Kind => kind;

    /// <summary>What the running animation wants; null leads back to rest.</summary>
    public AnimationTrack? Track { get; private set; }

    /// <summary>True while an animation holds the part away from rest.</summary>
    public bool IsHeld { get; private set; }

    public bool CanShow => kind switch
    {
        PoseKind.Alpha => tinted is not null || group is not null,
        PoseKind.Colour => tinted is not null,
        PoseKind.Sprite => picture is not null,
        _ => true,
    };

    /// <summary>What the part is when no animation moves it.</summary>
    public PoseValue Rest
    {
        get => IsHeld ? rest : Read();
        set
        {
            rest = value;
            if (!IsHeld) Write(rest);
        }
    }

    /// <summary>Follows another animation from now on. Whatever the part was when the first one took it is its rest.</summary>
    public void Follow(AnimationTrack? track)
    {
        if (!IsHeld) rest = value = Read();
        IsHeld = true;
        before = value;
        Track = track;
    }

    public void Show(float time, float blend)
    {
        value = Track is null ? rest : FromRest(Track.At(time));
        if (blend < 1 && kind < PoseKind.Sprite) value = PoseValue.Lerp(before, value, blend);
        Write(value);
    }

    public void Release()
    {
        if (!IsHeld) return;
        IsHeld = false;
        Track = null;
        Write(rest);
    }

    public static Vector4 Numbers(SKColor colour) => new Vector4(colour.Red, colour.Green, colour.Blue, colour.Alpha) / 255;

    private PoseValue FromRest(in PoseValue wanted) => kind switch
    {
        PoseKind.Move or PoseKind.Turn => new(rest.Numbers + wanted.Numbers),
        PoseKind.Scale or PoseKind.Alpha => new(rest.Numbers * wanted.Numbers),
        _ => wanted,
    };

    private PoseValue Read() => kind switch
    {
        PoseKind.Move => new(new Vector4(part.Rect?.AnchoredPosition ?? part.LocalPosition, 0, 0)),
        PoseKind.Turn => new(new Vector4(part.Turn)),
        PoseKind.Scale => new(new Vector4(part.LocalScale, 0, 0)),
        PoseKind.Alpha => new(new Vector4(group?.Alpha ?? tinted!.Colour.Alpha / 255f)),
        PoseKind.Colour => new(Numbers(tinted!.Colour)),
        PoseKind.Sprite => new(default, picture!.Sprite),
        PoseKind.Shown => new(new Vector4(part.ActiveSelf ? 1 : 0)),
        _ => new(new Vector4(Order)),
    };

    private void Write(in PoseValue to)
    {
        var numbers = to.Numbers;
        switch (kind)
        {
            case PoseKind.Move when part.Rect is { } rect: rect.AnchoredPosition = new Vector2(numbers.X, numbers.Y); break;
            case PoseKind.Move: part.LocalPosition = new Vector2(numbers.X, numbers.Y); break;
            case PoseKind.Turn: part.Turn = numbers.X; break;
            case PoseKind.Scale: part.LocalScale = new Vector2(numbers.X, numbers.Y); break;
            case PoseKind.Alpha when group is not null: group.Alpha = numbers.X; break;
            case PoseKind.Alpha: tinted!.Colour = tinted.Colour.WithAlpha(Byte(numbers.X)); break;
            // The opacity has a value of its own.
            case PoseKind.Colour: tinted!.Colour = new SKColor(Byte(numbers.X), Byte(numbers.Y), Byte(numbers.Z), tinted.Colour.Alpha); break;
            case PoseKind.Sprite: picture!.Sprite = to.Sprite; break;
            case PoseKind.Shown: part.SetActive(numbers.X > 0); break;
            default: Order = (int)numbers.X; break;
        }
    }

    // Parts of the interface have no order of their own: there the place among their siblings decides.
    private int Order
    {
        get => sorting?.Order ?? (renderer is { FollowsCanvas: false } ? renderer.Order : part.SiblingIndex);
        set
        {
            if (Order == value) return;
            if (sorting is not null) sorting.Order = value;
            else if (renderer is { FollowsCanvas: false }) renderer.Order = value;
            else part.SiblingIndex = value;
        }
    }

    private static byte Byte(float value) => (byte)Math.Clamp(value * 255 + 0.5f, 0, 255);
}
