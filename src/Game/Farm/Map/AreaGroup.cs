using SkiaSharp;

namespace Game;

/// <summary>A part of the land. Until it is unlocked it lies in the dark, and nobody walks there.</summary>
public sealed class AreaGroup : Component
{
    /// <summary>Of the light that falls on it, as much reaches a locked area.</summary>
    private const float Dusk = 0.42f;

    private const float BrighteningTime = 0.5f;

    private readonly List<(SpriteRenderer Thing, SKColor Colour)> things = [];

    public int AreaID { get; set; }

    /// <summary>What is heard there now and then: the number of a sound, or 0.</summary>
    public int BgSound { set => SoundPath = value == 0 ? "" : $"Map/map_bg_sound_{value}"; }

    public string SoundPath { get; private set; } = "";

    /// <summary>Width and height of its land in design pixels, around its own place.</summary>
    public Vector2 RectSize { get; set; }

    /// <summary>Lies over it until it is unlocked.</summary>
    public SceneObject? LockView;

    /// <summary>Where its monsters live until then.</summary>
    public SceneObject? Lair;

    public bool IsLocked { get; private set; }

    /// <param name="isAni">It grows light, in place of being so at once.</param>
    public void SetAreaIsLock(bool isLock, bool isAni)
    {
        if (IsLocked == isLock) return;
        IsLocked = isLock;
        LockView?.SetActive(isLock);
        if (isLock) Remember();
        if (isAni) this.CountTo(isLock ? 1 : Dusk, isLock ? Dusk : 1, BrighteningTime, Light);
        else Light(isLock ? Dusk : 1);
    }

    private void Remember()
    {
        List<SpriteRenderer> found = [];
        Object.CollectInChildren(found, hiddenToo: true);
        things.Clear();
        foreach (var thing in found)
            if (LockView is null || !thing.Object.IsWithin(LockView)) things.Add((thing, thing.Colour));
    }

    private void Light(float light)
    {
        foreach (var (thing, colour) in things)
            if (thing.Exists()) thing.Colour = new SKColor((byte)(colour.Red * light), (byte)(colour.Green * light), (byte)(colour.Blue * light), colour.Alpha);
    }
}
