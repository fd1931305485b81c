namespace Game.Tests;

/// <summary>A player who remembers everything that was heard.</summary>
internal sealed class Listener : Outside
{
    public Listener() => Sound = new SilentSoundDevice { Record = Heard };

    public List<SoundStart> Heard { get; } = [];

    public override ISoundDevice Sound { get; }
}
