namespace Engine;

/// <summary>Plays one music at a time, and leads from one into the next.</summary>
/// <param name="from">What it comes from; null for what is heard everywhere alike.</param>
internal sealed class MusicChannel(SceneObject? from)
{
    private enum State { Stopped, Paused, Playing }

    private readonly record struct Request(string Name, float Volume, bool Loop, float Fade, float Delay);

    private State state;
    private Request current;
    private ISoundVoice? voice;

    /// <summary>Follows once the current music has faded out.</summary>
    private Request? next;

    /// <summary>Seconds until the current music begins.</summary>
    private float wait;

    /// <summary>How far the music is faded in, from 0 to 1, and how much that changes each second.</summary>
    private float level, change;

    /// <summary>Music that already plays goes on; other music first fades out.</summary>
    public void Play(string name, float volume, bool loop, float fade, float delay)
    {
        var request = new Request(name, Math.Clamp(volume, 0, 1), loop, fade, delay);
        state = State.Playing;
        next = null;
        if (voice is not { IsPlaying: true })
        {
            Begin(request);
        }
        else if (current.Name == name)
        {
            current = request;
            Continue(fade);
        }
        else if (voice.Paused)
        {
            Begin(request);
        }
        else
        {
            next = request;
            FadeOut(fade);
        }
    }

    public void Pause(float fade)
    {
        if (state != State.Playing)
            return;
        state = State.Paused;
        FadeOut(fade);
    }

    public void Resume(float fade)
    {
        if (state != State.Paused)
            return;
        state = State.Playing;
        if (next == null)
            Continue(fade);
        else if (change == 0)
            Begin(next.Value);
    }

    public void Stop(float fade)
    {
        state = State.Stopped;
        next = null;
        wait = 0;
        FadeOut(fade);
    }

    /// <summary>Stops without a fade.</summary>
    public void Cut()
    {
        Stop(0);
        level = 0;
        EndFadeOut();
    }

    public void Step(float seconds)
    {
        if (from is not null)
            Apply();
        if (change == 0)
            return;
        if (wait > 0)
        {
            if (state == State.Playing && (wait -= seconds) <= 0)
                Start();
            return;
        }
        level = Math.Clamp(level + change * seconds, 0, 1);
        Apply();
        if (change < 0 && level == 0)
            EndFadeOut();
        else if (change > 0 && level == 1)
            change = 0;
    }

    public void Apply()
    {
        if (voice == null)
            return;
        var hearing = Hearing.Of(from);
        voice.Volume = level * current.Volume * hearing.Volume * Audio.MusicVolume;
        voice.Side = hearing.Side;
    }

    private void Begin(Request request)
    {
        voice?.Stop();
        voice = null;
        next = null;
        current = request;
        level = 0;
        wait = request.Delay;
        FadeIn(request.Fade);
        if (wait <= 0)
            Start();
    }

    private void Start() => voice = Audio.StartVoice(current.Name, 0, current.Loop, hasSide: from != null);

    private void Continue(float fade)
    {
        if (voice != null)
            voice.Paused = false;
        FadeIn(fade);
    }

    private void EndFadeOut()
    {
        change = 0;
        if (state == State.Stopped)
        {
            voice?.Stop();
            voice = null;
        }
        else if (state == State.Paused)
        {
            if (voice != null)
                voice.Paused = true;
        }
        else if (this.next is { } next)
        {
            Begin(next);
        }
    }

    /// <summary>Music comes twice as fast as it goes.</summary>
    private void FadeIn(float fade) => change = 2 / Math.Max(fade, 0.001f);

    private void FadeOut(float fade) => change = -1 / Math.Max(fade, 0.001f);
}
