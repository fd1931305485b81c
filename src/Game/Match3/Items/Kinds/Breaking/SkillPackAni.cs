namespace Game;

/// <summary>A parcel with the picture of what is in it.</summary>
public sealed class SkillPackAni : ItemAniBase
{
    public SpriteRenderer Label = null!;
    public SpriteRenderer Content = null!;

    /// <param name="sprite">Null when that is a surprise.</param>
    public void ShowContent(string? sprite)
    {
        Label.Enabled = Content.Enabled = sprite is not null;
        if (sprite is not null) Content.Sprite = Sprites.Find(sprite);
    }
}
