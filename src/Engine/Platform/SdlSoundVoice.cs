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

    private readonly SDL_AudioDeviceID _device;
    private readonly SDL_AudioStream* _stream;
    private readonly MemoryHandle _samples;
    private readonly int _size;
    private readonly int _ahead;
    private readonly bool _loop;
    private float _volume;
    private bool _paused;
    private int _lastSteps = LastSteps;
    private bool _ended;

    public SdlSoundVoice(SDL_AudioDeviceID device, SoundClip clip, float volume, bool loop, float delay)
    {
        _device = device;
        _size = clip.Samples.Length;
        _loop = loop && _size > 0;
        _samples = clip.Samples.Pin();
        var format = new SDL_AudioSpec { format = SDL_AUDIO_S16, channels = clip.Channels, freq = SoundClip.Rate };
        int second = SoundClip.Rate * clip.Channels * sizeof(short);
        _ahead = AheadSeconds * second;
        _stream = SDL_CreateAudioStream(&format, null);
        if (_stream == null)
        {
            _ended = true;
            return;
        }
        if (delay > 0)
            QueueSilence((int)(delay * SoundClip.Rate) * clip.Channels * sizeof(short));
        Volume = volume;
        Queue();
        SDL_BindAudioStream(device, _stream);
    }

    public float Volume
    {
        get => _volume;
        set
        {
            _volume = value;
            if (IsPlaying)
                SDL_SetAudioStreamGain(_stream, value);
        }
    }

    public bool IsPlaying => !_ended;

    public bool Paused
    {
        get => _paused;
        set
        {
            if (_paused == value || _ended)
                return;
            _paused = value;
            if (value)
                SDL_UnbindAudioStream(_stream);
            else
                SDL_BindAudioStream(_device, _stream);
        }
    }

    public void Stop() => _ended = true;

    /// <summary>False once nothing of it is left to hear.</summary>
    public bool Step()
    {
        if (_ended)
            return DieAway();
        if (_paused)
            return true;
        if (_loop)
            Queue();
        else if (SDL_GetAudioStreamAvailable(_stream) == 0)
            _ended = true;
        return !_ended;
    }

    public void Dispose()
    {
        _ended = true;
        if (_stream != null)
            SDL_DestroyAudioStream(_stream);
        _samples.Dispose();
    }

    private bool DieAway()
    {
        if (_stream == null || _paused || --_lastSteps == 0)
            return false;
        SDL_SetAudioStreamGain(_stream, _volume * _lastSteps * _lastSteps / (LastSteps * LastSteps));
        return true;
    }

    private void Queue()
    {
        if (!_loop)
        {
            SDL_PutAudioStreamDataNoCopy(_stream, (nint)_samples.Pointer, _size, null, 0);
            SDL_FlushAudioStream(_stream);
            return;
        }
        while (SDL_GetAudioStreamQueued(_stream) < _ahead)
            if (!SDL_PutAudioStreamDataNoCopy(_stream, (nint)_samples.Pointer, _size, null, 0))
                return;
    }

    private void QueueSilence(int size)
    {
        byte[] silence = new byte[size];
        fixed (byte* start = silence)
            SDL_PutAudioStreamData(_stream, (nint)start, size);
    }
}
