namespace Engine;

/// <summary>Plays one music at a time, and leads from one into the next.</summary>
internal sealed class MusicChannel
{
    private enum State { Stopped, Paused, Playing }

    private readonly record struct Request(string Name, float Volume, bool Loop, float Fade, float Delay);

    private State _state;
    private Request _current;
    private ISoundVoice? _voice;

    /// <summary>Follows once the current music has faded out.</summary>
    private Request? _next;

    /// <summary>Seconds until the current music begins.</summary>
    private float _wait;

    /// <summary>How far the music is faded in, from 0 to 1, and how much that changes each second.</summary>
    private float _level, _change;

    /// <summary>Music that already plays goes on; other music first fades out.</summary>
    public void Play(string name, float volume, bool loop, float fade, float delay)
    {
        var request = new Request(name, Math.Clamp(volume, 0, 1), loop, fade, delay);
        _state = State.Playing;
        _next = null;
        if (_voice is not { IsPlaying: true })
        {
            Begin(request);
        }
        else if (_current.Name == name)
        {
            _current = request;
            Continue(fade);
        }
        else if (_voice.Paused)
        {
            Begin(request);
        }
        else
        {
            _next = request;
            FadeOut(fade);
        }
    }

    public void Pause(float fade)
    {
        if (_state != State.Playing)
            return;
        _state = State.Paused;
        FadeOut(fade);
    }

    public void Resume(float fade)
    {
        if (_state != State.Paused)
            return;
        _state = State.Playing;
        if (_next == null)
            Continue(fade);
        else if (_change == 0)
            Begin(_next.Value);
    }

    public void Stop(float fade)
    {
        _state = State.Stopped;
        _next = null;
        _wait = 0;
        FadeOut(fade);
    }

    /// <summary>Stops without a fade.</summary>
    public void Cut()
    {
        Stop(0);
        _level = 0;
        EndFadeOut();
    }

    public void Step(float seconds)
    {
        if (_change == 0)
            return;
        if (_wait > 0)
        {
            if (_state == State.Playing && (_wait -= seconds) <= 0)
                Start();
            return;
        }
        _level = Math.Clamp(_level + _change * seconds, 0, 1);
        ApplyVolume();
        if (_change < 0 && _level == 0)
            EndFadeOut();
        else if (_change > 0 && _level == 1)
            _change = 0;
    }

    public void ApplyVolume()
    {
        if (_voice != null)
            _voice.Volume = _level * _current.Volume * Audio.MusicVolume;
    }

    private void Begin(Request request)
    {
        _voice?.Stop();
        _voice = null;
        _next = null;
        _current = request;
        _level = 0;
        _wait = request.Delay;
        FadeIn(request.Fade);
        if (_wait <= 0)
            Start();
    }

    private void Start() => _voice = Audio.StartVoice(_current.Name, 0, _current.Loop);

    private void Continue(float fade)
    {
        if (_voice != null)
            _voice.Paused = false;
        FadeIn(fade);
    }

    private void EndFadeOut()
    {
        _change = 0;
        if (_state == State.Stopped)
        {
            _voice?.Stop();
            _voice = null;
        }
        else if (_state == State.Paused)
        {
            if (_voice != null)
                _voice.Paused = true;
        }
        else if (_next is { } next)
        {
            Begin(next);
        }
    }

    /// <summary>Music comes twice as fast as it goes.</summary>
    private void FadeIn(float fade) => _change = 2 / Math.Max(fade, 0.001f);

    private void FadeOut(float fade) => _change = -1 / Math.Max(fade, 0.001f);
}
