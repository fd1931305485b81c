using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>One clip in the mix, which is unpacked a little ahead of what is heard.</summary>
internal sealed unsafe class SdlSoundVoice : ISoundVoice, IDisposable
{
    /// <summary>What is queued ahead has to outlast a game step that takes long.</summary>
    private const int AheadSeconds = 10;

    /// <summary>Each costs about a millisecond, so the rest follows in the next steps.</summary>
    private const int SecondsPerStep = 2;

    /// <summary>Steps over which a stopped clip dies away; cut off at once, it would click.</summary>
    private const int LastSteps = 4;

    private readonly SDL_AudioDeviceID device;
    private readonly SDL_AudioStream* stream;
    private readonly SoundClip clip;
    private readonly int ahead;
    private readonly bool loop;
    private int next;
    private float volume;
    private bool paused;
    private int lastSteps = LastSteps;
    private bool ended;

    public SdlSoundVoice(SDL_AudioDeviceID device, SoundClip clip, float volume, bool loop, float delay)
    {
        this.device = device;
        this.clip = clip;
        this.loop = loop && clip.Seconds > 0;
        var format = new SDL_AudioSpec { format = SDL_AUDIO_S16, channels = clip.Channels, freq = SoundClip.Rate };
        ahead = AheadSeconds * SoundClip.Rate * clip.Channels * sizeof(short);
        // Without a format to end in, a stream refuses everything until it is bound. The device then puts its own in place of this one.
        stream = SDL_CreateAudioStream(&format, &format);
        if (stream == null)
        {
            ended = true;
            return;
        }
        if (delay > 0)
            QueueSilence((int)(delay * SoundClip.Rate) * clip.Channels * sizeof(short));
        Volume = volume;
        Queue();
        SDL_BindAudioStream(device, stream);
    }

    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            if (IsPlaying)
                SDL_SetAudioStreamGain(stream, value);
        }
    }

    public bool IsPlaying => !ended;

    public bool Paused
    {
        get => paused;
        set
        {
            if (paused == value || ended)
                return;
            paused = value;
            if (value)
                SDL_UnbindAudioStream(stream);
            else
                SDL_BindAudioStream(device, stream);
        }
    }

    public void Stop() => ended = true;

    /// <summary>False once nothing of it is left to hear.</summary>
    public bool Step()
    {
        if (ended)
            return DieAway();
        if (paused)
            return true;
        Queue();
        if (!loop && next >= clip.Seconds && SDL_GetAudioStreamAvailable(stream) == 0)
            ended = true;
        return !ended;
    }

    public void Dispose()
    {
        ended = true;
        if (stream != null)
            SDL_DestroyAudioStream(stream);
    }

    private bool DieAway()
    {
        if (stream == null || paused || --lastSteps == 0)
            return false;
        SDL_SetAudioStreamGain(stream, volume * lastSteps * lastSteps / (LastSteps * LastSteps));
        return true;
    }

    private void Queue()
    {
        for (int i = 0; i < SecondsPerStep && next < clip.Seconds && SDL_GetAudioStreamQueued(stream) < ahead; i++)
        {
            var samples = clip.Second(next++);
            fixed (short* start = samples)
                SDL_PutAudioStreamData(stream, (nint)start, samples.Length * sizeof(short));
            if (next < clip.Seconds)
                continue;
            if (loop)
                next = 0;
            else
                SDL_FlushAudioStream(stream);
        }
    }

    private void QueueSilence(int size)
    {
        byte[] silence = new byte[size];
        fixed (byte* start = silence)
            SDL_PutAudioStreamData(stream, (nint)start, size);
    }
}
