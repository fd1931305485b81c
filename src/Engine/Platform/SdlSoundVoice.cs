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

    /// <summary>Seconds for which even the shortest clip waits for the loudspeaker. A server that stood still plays at once whatever waits then.</summary>
    private const float Patience = 0.5f;

    private readonly SoundClip clip;
    private readonly int ahead;
    private readonly bool loop;
    private readonly bool hasSide;
    private SDL_AudioDeviceID device;

    /// <summary>One that both ears share, or one for each where the sound comes from a side. None while there is no loudspeaker.</summary>
    private SDL_AudioStream*[] streams = [];

    /// <summary>The second of the clip that is queued next.</summary>
    private int next;

    /// <summary>Where in the clip it is, in seconds, while there is no loudspeaker. It begins below 0 when it has to wait.</summary>
    private float unheard;

    /// <summary>Bytes queued so far, and how many of them had been heard at the last look.</summary>
    private long queued, heard;

    private float volume;
    private float side;
    private bool paused;
    private int lastSteps = LastSteps;
    private bool ended;

    public SdlSoundVoice(SoundClip clip, float volume, bool loop, float delay, bool hasSide)
    {
        this.clip = clip;
        this.volume = volume;
        this.loop = loop && clip.Seconds > 0;
        this.hasSide = hasSide;
        ahead = AheadSeconds * SoundClip.Rate * Channels * sizeof(short);
        unheard = -delay;
    }

    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            if (IsPlaying)
                SetGain(value);
        }
    }

    public float Side
    {
        get => side;
        set
        {
            side = value;
            if (IsPlaying)
                SetGain(volume);
        }
    }

    public bool IsPlaying => !ended;

    /// <summary>Seconds for which the loudspeaker has taken nothing more of it.</summary>
    public float Standstill { get; private set; }

    public bool Paused
    {
        get => paused;
        set
        {
            if (paused == value || ended)
                return;
            paused = value;
            if (!value)
                Bind();
            else
                foreach (var stream in streams)
                    SDL_UnbindAudioStream(stream);
        }
    }

    private int Channels => hasSide ? 2 : clip.Channels;

    public void Stop() => ended = true;

    /// <summary>Is heard from now on from this loudspeaker, unless that is 0.</summary>
    public void PlugInto(SDL_AudioDeviceID device)
    {
        if (device == 0 || ended)
            return;
        var format = new SDL_AudioSpec { format = SDL_AUDIO_S16, channels = Channels, freq = SoundClip.Rate };
        streams = new SDL_AudioStream*[hasSide ? 2 : 1];
        // Without a format to end in, a stream refuses everything until it is bound. The device then puts its own in place of this one.
        for (int i = 0; i < streams.Length; i++)
            streams[i] = SDL_CreateAudioStream(&format, &format);
        if (streams[^1] == null)
        {
            streams = [];
            return;
        }
        this.device = device;
        (queued, heard, Standstill) = (0, 0, 0);
        SetGain(volume);
        if (unheard < 0)
            Queue(new short[(int)(-unheard * SoundClip.Rate) * clip.Channels]);
        next = Math.Max(0, (int)unheard);
        QueueAhead();
        if (!paused)
            Bind();
    }

    /// <summary>Goes on unheard, a little ahead of what was heard last.</summary>
    public void Unplug()
    {
        if (streams.Length == 0)
            return;
        foreach (var stream in streams)
            SDL_DestroyAudioStream(stream);
        streams = [];
        unheard = next;
    }

    /// <summary>False once nothing of it is left to hear.</summary>
    public bool Step(float seconds)
    {
        if (ended)
            return DieAway();
        if (paused)
            return true;
        if (streams.Length == 0)
        {
            PassUnheard(seconds);
            return !ended;
        }
        Follow(seconds);
        QueueAhead();
        bool isOver = next >= clip.Seconds && SDL_GetAudioStreamAvailable(streams[0]) == 0;
        ended = !loop && (isOver || Standstill > Math.Max(clip.Length, Patience));
        return !ended;
    }

    public void Dispose()
    {
        ended = true;
        Unplug();
    }

    private bool DieAway()
    {
        if (streams.Length == 0 || paused || --lastSteps == 0)
            return false;
        SetGain(volume * lastSteps * lastSteps / (LastSteps * LastSteps));
        return true;
    }

    private void SetGain(float gain)
    {
        for (int i = 0; i < streams.Length; i++)
            SDL_SetAudioStreamGain(streams[i], hasSide ? gain * Math.Min(1, 1 + (i == 0 ? -side : side)) : gain);
    }

    /// <summary>All in one: two ears that hear a sound one after the other would take it for another side.</summary>
    private void Bind()
    {
        fixed (SDL_AudioStream** all = streams)
            SDL_BindAudioStreams(device, all, streams.Length);
    }

    private void PassUnheard(float seconds)
    {
        unheard += seconds;
        if (unheard < clip.Length)
            return;
        unheard -= clip.Length;
        ended = !loop;
    }

    private void Follow(float seconds)
    {
        long before = heard;
        heard = queued - SDL_GetAudioStreamQueued(streams[0]);
        Standstill = heard == before ? Standstill + seconds : 0;
    }

    private void QueueAhead()
    {
        for (int i = 0; i < SecondsPerStep && next < clip.Seconds && SDL_GetAudioStreamQueued(streams[0]) < ahead; i++)
        {
            Queue(clip.Second(next++));
            if (next < clip.Seconds)
                continue;
            if (loop)
                next = 0;
            else
                foreach (var stream in streams)
                    SDL_FlushAudioStream(stream);
        }
    }

    private void Queue(ReadOnlySpan<short> samples)
    {
        queued += samples.Length / clip.Channels * Channels * sizeof(short);
        for (int i = 0; i < streams.Length; i++)
            Put(streams[i], hasSide ? ForEar(i, samples) : samples);
    }

    /// <summary>What one ear hears of the clip, beside silence for the other.</summary>
    private short[] ForEar(int ear, ReadOnlySpan<short> samples)
    {
        var heard = new short[samples.Length / clip.Channels * 2];
        for (int i = 0; i < heard.Length / 2; i++)
            heard[i * 2 + ear] = samples[i * clip.Channels + (clip.Channels == 1 ? 0 : ear)];
        return heard;
    }

    private static void Put(SDL_AudioStream* stream, ReadOnlySpan<short> samples)
    {
        fixed (short* start = samples)
            SDL_PutAudioStreamData(stream, (nint)start, samples.Length * sizeof(short));
    }
}
