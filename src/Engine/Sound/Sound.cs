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

    public bool IsPlaying => this.voice.IsPlaying;

    /// <summary>Its own volume, below that of all effects.</summary>
    public float Volume
    {
        get => this.volume;
        set
        {
            this.volume = Math.Clamp(value, 0, 1);
            ApplyVolume();
        }
    }

    public void Stop() => this.voice.Stop();

    internal void ApplyVolume() => this.voice.Volume = this.volume * Audio.EffectsVolume;
}
