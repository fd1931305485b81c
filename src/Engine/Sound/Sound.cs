namespace Engine;

/// <summary>One effect that is sounding.</summary>
public sealed class Sound
{
    private readonly ISoundVoice _voice;
    private float _volume;

    internal Sound(ISoundVoice voice, float volume)
    {
        _voice = voice;
        _volume = volume;
    }

    public bool IsPlaying => _voice.IsPlaying;

    /// <summary>Its own volume, below that of all effects.</summary>
    public float Volume
    {
        get => _volume;
        set
        {
            _volume = Math.Clamp(value, 0, 1);
            ApplyVolume();
        }
    }

    public void Stop() => _voice.Stop();

    internal void ApplyVolume() => _voice.Volume = _volume * Audio.EffectsVolume;
}
