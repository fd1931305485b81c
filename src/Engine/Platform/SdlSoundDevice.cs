using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The loudspeaker of this machine.</summary>
public sealed unsafe class SdlSoundDevice : ISoundDevice
{
    private readonly SDL_AudioDeviceID _device;
    private readonly List<SdlSoundVoice> _voices = [];
    private bool _paused;

    private SdlSoundDevice(SDL_AudioDeviceID device) => _device = device;

    /// <summary>Opens the loudspeaker, or a silent device where there is none.</summary>
    public static ISoundDevice Open()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            return new SilentSoundDevice();
        var device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        if (device != 0)
            return new SdlSoundDevice(device);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        return new SilentSoundDevice();
    }

    public bool Paused
    {
        get => _paused;
        set
        {
            _paused = value;
            if (value)
                SDL_PauseAudioDevice(_device);
            else
                SDL_ResumeAudioDevice(_device);
        }
    }

    public ISoundVoice Play(SoundClip clip, float volume, bool loop, float delay = 0)
    {
        var voice = new SdlSoundVoice(_device, clip, volume, loop, delay);
        _voices.Add(voice);
        return voice;
    }

    public void Step(float seconds)
    {
        if (_paused)
            return;
        for (int i = _voices.Count - 1; i >= 0; i--)
        {
            if (_voices[i].Step())
                continue;
            _voices[i].Dispose();
            _voices.RemoveAt(i);
        }
    }

    public void Dispose()
    {
        foreach (var voice in _voices)
            voice.Dispose();
        _voices.Clear();
        SDL_CloseAudioDevice(_device);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }
}
