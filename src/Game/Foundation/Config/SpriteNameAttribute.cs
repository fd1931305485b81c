namespace Game;

/// <summary>The name of a sprite, or the beginning of a series that goes on with "_0".</summary>
public sealed class SpriteNameAttribute() : NamesAttribute("sprite")
{
    public override bool IsThere(string name) => Sprites.Has(name) || Sprites.Has(name + "_0");
}
