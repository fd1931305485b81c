using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The loudspeaker of this machine. While there is none the time of all sounds passes unheard, until one is found.</summary>
public sealed unsafe class SdlSoundDevice : ISoundDevice
{
    /// <summary>Seconds between two looks whether anything is heard, and at most, after some that were in vain.</summary>
    private const float ShortestPause = 3, LongestPause = 60;

    /// <summary>Seconds for which sounds wait in vain before the server is taken for dead.</summary>
    private const float LongestStandstill = 1;

    /// <summary>Milliseconds for which the end of the game waits for a sound server, which may stand still.</summary>
    private const int Patience = 1000;

    private readonly List<SdlSoundVoice> voices = [];

    /// <summary>0 while there is no loudspeaker.</summary>
    private SDL_AudioDeviceID device;

    /// <summary>Opens or closes the loudspeaker, and gives the one that is open then, or 0.</summary>
    private Task<SDL_AudioDeviceID> connection = Beside(Connect);

    private int loudspeakers;
    private float pause = ShortestPause;
    private float untilLook = ShortestPause;

    /// <summary>Seconds for which sounds have waited since the last one moved on. Silence tells nothing.</summary>
    private float standstill;

    private bool paused;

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
        untilLook -= seconds;
        if (connection.IsCompleted)
            LookForLoudspeaker();
        for (int i = voices.Count - 1; i >= 0; i--)
        {
            if (voices[i].Step(seconds))
                continue;
            voices[i].Dispose();
            voices.RemoveAt(i);
        }
        Listen(seconds);
    }

    public void Dispose()
    {
        foreach (var voice in voices)
            voice.Dispose();
        voices.Clear();
        if (Beside(() => Close(connection.Result)).Wait(Patience))
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    /// <summary>A sound server may have ended, restarted or come late, and headphones are plugged in at any time.</summary>
    private void LookForLoudspeaker()
    {
        if (device != connection.Result)
        {
            device = connection.Result;
            untilLook = pause = ShortestPause;
            standstill = 0;
            foreach (var voice in voices)
                voice.PlugInto(device);
        }
        if (untilLook > 0)
            return;
        untilLook = pause;
        int before = loudspeakers;
        loudspeakers = CountLoudspeakers();
        if (device != 0)
            FollowServer();
        else if (loudspeakers > before || SoundServer.Answers())
        {
            pause = Math.Min(pause * 2, LongestPause);
            // SDL crashes when this happens beside the game, or before the loudspeaker is closed.
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            connection = Beside(Connect);
        }
    }

    /// <summary>All else that SDL plays through goes on by itself, or ends for good.</summary>
    private void FollowServer()
    {
        switch (SDL_GetCurrentAudioDriver())
        {
            case "pulseaudio" when !IsThere():
            // This one ends without a word.
            case "pipewire" when standstill > LongestStandstill:
                LetGo();
                break;
        }
    }

    /// <summary>False once the server has ended: the sounds go on into nothing.</summary>
    private bool IsThere()
    {
        using var all = SDL_GetAudioPlaybackDevices();
        for (int i = 0; i < all?.Count; i++)
            if (SDL_GetAudioDeviceName(all[i]) == SDL_GetAudioDeviceName(device))
                return true;
        return false;
    }

    private void LetGo()
    {
        foreach (var voice in voices)
            voice.Unplug();
        var lost = device;
        device = 0;
        untilLook = 0;
        connection = Beside(() => Close(lost));
    }

    private void Listen(float seconds)
    {
        bool isWaiting = false;
        foreach (var voice in voices)
        {
            if (!voice.IsPlaying || voice.Paused)
                continue;
            isWaiting = true;
            if (voice.Standstill == 0)
                standstill = 0;
        }
        if (isWaiting)
            standstill += seconds;
    }

    private static int CountLoudspeakers()
    {
        int count;
        SDL_free(SDL_GetAudioPlaybackDevices(&count));
        return count;
    }

    private static SDL_AudioDeviceID Connect()
    {
        SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        return SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
    }

    private static SDL_AudioDeviceID Close(SDL_AudioDeviceID device)
    {
        SDL_CloseAudioDevice(device);
        return 0;
    }

    /// <summary>A sound server of Linux may stand still, and whoever speaks with it then waits for ever: never the game.</summary>
    private static Task<SDL_AudioDeviceID> Beside(Func<SDL_AudioDeviceID> work) =>
        OperatingSystem.IsLinux() ? Task.Run(work) : Task.FromResult(work());
}
