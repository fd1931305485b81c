namespace Engine;

/// <summary>One effect that is sounding.</summary>
public sealed class Sound
{
    private readonly ISoundVoice voice;
    private readonly SceneObject? from;
    private float volume;

    internal Sound(ISoundVoice voice, float volume, SceneObject? from)
    {
        this.voice = voice;
        this.volume = volume;
        this.from = from;
        Apply();
    }

    public bool IsPlaying => voice.IsPlaying;

    /// <summary>Its own volume, below that of all effects.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            volume = Math.Clamp(value, 0, 1);
            Apply();
        }
    }

    public void Stop() => voice.Stop();

    internal bool ComesFrom(SceneObject place) => from == place;

    /// <summary>What it came from may have moved, or be gone.</summary>
    internal void Follow()
    {
        if (from is null) return;
        if (from.IsDestroyed) Stop();
        else Apply();
    }

    internal void Apply()
    {
        var hearing = Hearing.Of(from);
        voice.Volume = volume * hearing.Volume * Audio.EffectsVolume;
        voice.Side = hearing.Side;
    }
}
