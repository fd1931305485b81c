namespace Engine;

/// <summary>One effect that is sounding.</summary>
public sealed class Sound
{
    private readonly ISoundVoice voice;
    private float volume;

    internal Sound(ISoundVoice voice, float volume)
    {
        this.voice = voice;
        this.volume = volume;
    }

    public bool IsPlaying => voice.IsPlaying;

    /// <summary>Its own volume, below that of all effects.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            volume = Math.Clamp(value, 0, 1);
            ApplyVolume();
        }
    }

    public void Stop() => voice.Stop();

    internal void ApplyVolume() => voice.Volume = volume * Audio.EffectsVolume;
}
