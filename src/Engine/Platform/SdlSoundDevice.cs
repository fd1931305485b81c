using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The loudspeaker of this machine. While there is none the time of all sounds passes unheard, until one is found.</summary>
public sealed unsafe class SdlSoundDevice : ISoundDevice
{
    /// <summary>Seconds between two looks whether anything is heard, and at most, after some that were in vain: connecting makes the game falter.</summary>
    private const float ShortestPause = 3, LongestPause = 60;

    private readonly List<SdlSoundVoice> voices = [];

    /// <summary>0 while there is no loudspeaker.</summary>
    private SDL_AudioDeviceID device;

    private int loudspeakers;
    private float pause = ShortestPause;
    private float untilLook = ShortestPause;
    private bool paused;

    public SdlSoundDevice() => Connect();

    public bool Paused
    {
        get => paused;
        set
        {
            paused = value;
            // What stood still meanwhile is not lost.
            untilLook = pause;
            if (value)
                SDL_PauseAudioDevice(device);
            else
                SDL_ResumeAudioDevice(device);
        }
    }

    public ISoundVoice Play(SoundClip clip, float volume, bool loop, float delay = 0, bool hasSide = false)
    {
        var voice = new SdlSoundVoice(clip, volume, loop, delay, hasSide);
        voice.PlugInto(device);
        voices.Add(voice);
        return voice;
    }

    public void Step(float seconds)
    {
        if (paused)
            return;
        if ((untilLook -= seconds) <= 0)
            LookForLoudspeaker();
        for (int i = voices.Count - 1; i >= 0; i--)
        {
            if (voices[i].Step(seconds))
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
        Disconnect();
    }

    /// <summary>A sound server may have ended, restarted or come late, and headphones are plugged in at any time.</summary>
    private void LookForLoudspeaker()
    {
        int before = loudspeakers;
        loudspeakers = CountLoudspeakers();
        untilLook = pause;
        if (device != 0 && loudspeakers > 0 && IsHeard())
            return;
        foreach (var voice in voices)
            voice.Unplug();
        SDL_CloseAudioDevice(device);
        device = 0;
        if (loudspeakers <= before && !SoundServer.Answers())
            return;

        Disconnect();
        Connect();
        foreach (var voice in voices)
            voice.PlugInto(device);
        untilLook = pause = device != 0 ? ShortestPause : Math.Min(pause * 2, LongestPause);
    }

    private void Connect()
    {
        SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        loudspeakers = CountLoudspeakers();
    }

    private void Disconnect()
    {
        SDL_CloseAudioDevice(device);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    /// <summary>Some servers end without a word, and every sound stands still.</summary>
    private bool IsHeard()
    {
        bool isSilent = true, isHeard = false;
        foreach (var voice in voices)
        {
            if (!voice.IsPlaying || voice.Paused)
                continue;
            isSilent = false;
            isHeard |= voice.HasMovedOn();
        }
        return isSilent || isHeard;
    }

    private static int CountLoudspeakers()
    {
        int count;
        SDL_free(SDL_GetAudioPlaybackDevices(&count));
        return count;
    }
}
