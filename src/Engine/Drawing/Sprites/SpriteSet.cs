namespace Engine;

/// <summary>Sprites whose names begin alike, such as those of one thing in all its states. Templates name it by that beginning.</summary>
public sealed class SpriteSet
{
    private readonly string beginning;

    internal SpriteSet(string beginning) => this.beginning = beginning;

    /// <summary>The sprite with this end of its name. What is missing would be invisible, so the log tells of it.</summary>
    public Sprite? Find(string end)
    {
        var sprite = Sprites.Find(beginning + end);
        if (sprite is null) EngineLog.Error($"There is no sprite {beginning}{end}");
        return sprite;
    }
}
