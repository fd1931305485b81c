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

    private readonly SoundClip clip;
    private readonly int ahead;
    private readonly bool loop;
    private SDL_AudioDeviceID device;

    /// <summary>Null while there is no loudspeaker.</summary>
    private SDL_AudioStream* stream;

    /// <summary>The second of the clip that is queued next.</summary>
    private int next;

    /// <summary>Where in the clip it is, in seconds, while there is no loudspeaker. It begins below 0 when it has to wait.</summary>
    private float unheard;

    /// <summary>Bytes queued so far, and how many of them had been heard at the last look.</summary>
    private long queued, heard;

    private float volume;
    private bool paused;
    private int lastSteps = LastSteps;
    private bool ended;

    public SdlSoundVoice(SoundClip clip, float volume, bool loop, float delay)
    {
        this.clip = clip;
        this.volume = volume;
        this.loop = loop && clip.Seconds > 0;
        ahead = AheadSeconds * SoundClip.Rate * clip.Channels * sizeof(short);
        unheard = -delay;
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

    /// <summary>Is heard from now on from this loudspeaker, unless that is 0.</summary>
    public void PlugInto(SDL_AudioDeviceID device)
    {
        if (device == 0 || ended)
            return;
        var format = new SDL_AudioSpec { format = SDL_AUDIO_S16, channels = clip.Channels, freq = SoundClip.Rate };
        // Without a format to end in, a stream refuses everything until it is bound. The device then puts its own in place of this one.
        stream = SDL_CreateAudioStream(&format, &format);
        if (stream == null)
            return;
        this.device = device;
        (queued, heard) = (0, -1);
        SDL_SetAudioStreamGain(stream, volume);
        if (unheard < 0)
            Queue(new short[(int)(-unheard * SoundClip.Rate) * clip.Channels]);
        next = Math.Max(0, (int)unheard);
        QueueAhead();
        if (!paused)
            SDL_BindAudioStream(device, stream);
    }

    /// <summary>Goes on unheard, a little ahead of what was heard last.</summary>
    public void Unplug()
    {
        if (stream == null)
            return;
        SDL_DestroyAudioStream(stream);
        stream = null;
        unheard = next;
    }

    /// <summary>True when more of it has been heard since the last call.</summary>
    public bool HasMovedOn()
    {
        long before = heard;
        heard = queued - SDL_GetAudioStreamQueued(stream);
        return heard != before;
    }

    /// <summary>False once nothing of it is left to hear.</summary>
    public bool Step(float seconds)
    {
        if (ended)
            return DieAway();
        if (paused)
            return true;
        if (stream == null)
        {
            PassUnheard(seconds);
            return !ended;
        }
        QueueAhead();
        if (!loop && next >= clip.Seconds && SDL_GetAudioStreamAvailable(stream) == 0)
            ended = true;
        return !ended;
    }

    public void Dispose()
    {
        ended = true;
        Unplug();
    }

    private bool DieAway()
    {
        if (stream == null || paused || --lastSteps == 0)
            return false;
        SDL_SetAudioStreamGain(stream, volume * lastSteps * lastSteps / (LastSteps * LastSteps));
        return true;
    }

    private void PassUnheard(float seconds)
    {
        unheard += seconds;
        if (unheard < clip.Length)
            return;
        unheard -= clip.Length;
        ended = !loop;
    }

    private void QueueAhead()
    {
        for (int i = 0; i < SecondsPerStep && next < clip.Seconds && SDL_GetAudioStreamQueued(stream) < ahead; i++)
        {
            Queue(clip.Second(next++));
            if (next < clip.Seconds)
                continue;
            if (loop)
                next = 0;
            else
                SDL_FlushAudioStream(stream);
        }
    }

    private void Queue(ReadOnlySpan<short> samples)
    {
        fixed (short* start = samples)
            SDL_PutAudioStreamData(stream, (nint)start, samples.Length * sizeof(short));
        queued += samples.Length * sizeof(short);
    }
}
