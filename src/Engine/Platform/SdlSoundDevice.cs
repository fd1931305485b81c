using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The loudspeaker of this machine.</summary>
public sealed unsafe class SdlSoundDevice : ISoundDevice
{
    private readonly SDL_AudioDeviceID device;
    private readonly List<SdlSoundVoice> voices = [];
    private bool paused;

    private SdlSoundDevice(SDL_AudioDeviceID device) => this.device = device;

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
        get => paused;
        set
        {
            paused = value;
            if (value)
                SDL_PauseAudioDevice(device);
            else
                SDL_ResumeAudioDevice(device);
        }
    }

    public ISoundVoice Play(SoundClip clip, float volume, bool loop, float delay = 0)
    {
        var voice = new SdlSoundVoice(device, clip, volume, loop, delay);
        voices.Add(voice);
        return voice;
    }

    public void Step(float seconds)
    {
        if (paused)
            return;
        for (int i = voices.Count - 1; i >= 0; i--)
        {
            if (voices[i].Step())
                continue;
            voices[i].Dispose();
            voices.RemoveAt(i);
        }
    }

    public void Dispose()
    {
        foreach (var voice in voices)
            voice.Dispose();
        voices.Clear();
        SDL_CloseAudioDevice(device);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }
}
