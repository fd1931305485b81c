/*
 * Passes every call on to the wrapped device, but keeps the voice that Play returns under its
 * clip's name, where the query methods read its present state.
 */
namespace Engine.Tests;

/// <summary>Remembers the newest voice of each clip, so that tests can ask how it sounds.</summary>
internal sealed class VolumeProbe(ISoundDevice device) : ISoundDevice
{
    private readonly Dictionary<string, ISoundVoice> voices = [];

    public bool Paused
    {
        get => device.Paused;
        set => device.Paused = value;
    }

    public float VolumeOf(string name) => voices[name].Volume;
    public float SideOf(string name) => voices[name].Side;
    public bool IsPlaying(string name) => voices[name].IsPlaying;
    public bool IsPaused(string name) => voices[name].Paused;

    /// <summary>
    /// Playing a clip again replaces its entry, and a clip that was never played has none, so
    /// asking for it throws.
    /// </summary>
    public ISoundVoice Play(SoundClip clip, float volume, bool loop, float delay, bool hasSide) =>
        voices[clip.Name] = device.Play(clip, volume, loop, delay, hasSide);

    public void Step(float seconds) => device.Step(seconds);

    public void Dispose() => device.Dispose();
}
