namespace Game;

/// <summary>The path of a sound, or the beginning of a series whose numbers the code adds.</summary>
public sealed class SoundPathAttribute() : NamesAttribute("sound")
{
    public override bool IsThere(string name) => Resources.HasSound(name);
}
