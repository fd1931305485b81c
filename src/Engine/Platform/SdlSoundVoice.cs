using System.Buffers;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>One clip in the mix. The clip's memory is played as it is, never copied.</summary>
internal sealed unsafe class SdlSoundVoice : ISoundVoice, IDisposable
{
    /// <summary>Loops are queued this far ahead, so that they outlast a game step that takes long.</summary>
    private const int AheadSeconds = 10;

    /// <summary>Steps over which a stopped clip dies away; cut off at once, it would click.</summary>
    private const int LastSteps = 4;

    private readonly SDL_AudioDeviceID device;
    private readonly SDL_AudioStream* stream;
    private readonly MemoryHandle samples;
    private readonly int size;
    private readonly int ahead;
    private readonly bool loop;
    private float volume;
    private bool paused;
    private int lastSteps = LastSteps;
    private bool ended;

    public SdlSoundVoice(SDL_AudioDeviceID device, SoundClip clip, float volume, bool loop, float delay)
    {
        this.device = device;
        this.size = clip.Samples.Length;
        this.loop = loop && this.size > 0;
        samples = clip.Samples.Pin();
        var format = new SDL_AudioSpec { format = SDL_AUDIO_S16, channels = clip.Channels, freq = SoundClip.Rate };
        int second = SoundClip.Rate * clip.Channels * sizeof(short);
        ahead = AheadSeconds * second;
        stream = SDL_CreateAudioStream(&format, null);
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
        if (loop)
            Queue();
        else if (SDL_GetAudioStreamAvailable(stream) == 0)
            ended = true;
        return !ended;
    }

    public void Dispose()
    {
        ended = true;
        if (stream != null)
            SDL_DestroyAudioStream(stream);
        samples.Dispose();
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
        if (!loop)
        {
            SDL_PutAudioStreamDataNoCopy(stream, (nint)samples.Pointer, size, null, 0);
            SDL_FlushAudioStream(stream);
            return;
        }
        while (SDL_GetAudioStreamQueued(stream) < ahead)
            if (!SDL_PutAudioStreamDataNoCopy(stream, (nint)samples.Pointer, size, null, 0))
                return;
    }

    private void QueueSilence(int size)
    {
        byte[] silence = new byte[size];
        fixed (byte* start = silence)
            SDL_PutAudioStreamData(stream, (nint)start, size);
    }
}
