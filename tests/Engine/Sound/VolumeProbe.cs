namespace Engine.Tests;

/// <summary>Remembers the newest voice of each clip, so that tests can ask how it sounds.</summary>
internal sealed class VolumeProbe(ISoundDevice device) : ISoundDevice
{
    private readonly Dictionary<string, ISoundVoice> _voices = [];

    public bool Paused
    {
        get => device.Paused;
        set => device.Paused = value;
    }

    public float VolumeOf(string name) => _voices[name].Volume;
    public bool IsPlaying(string name) => _voices[name].IsPlaying;
    public bool IsPaused(string name) => _voices[name].Paused;

    public ISoundVoice Play(SoundClip clip, float volume, bool loop, float delay) =>
        _voices[clip.Name] = device.Play(clip, volume, loop, delay);

    public void Step(float seconds) => device.Step(seconds);

    public void Dispose() => device.Dispose();
}
