namespace Engine;

/// <summary>Where sounds go: a loudspeaker, or silence that keeps the same time.</summary>
public interface ISoundDevice : IDisposable
{
    /// <summary>Starts a clip after <paramref name="delay"/> seconds.</summary>
    /// <param name="hasSide">It comes from a place, and may change its <see cref="ISoundVoice.Side"/>.</param>
    ISoundVoice Play(SoundClip clip, float volume, bool loop, float delay = 0, bool hasSide = false);

    /// <summary>Called once each game step, so that silent devices end their voices in game time.</summary>
    void Step(float seconds);

    /// <summary>Silences everything while the game is in the background.</summary>
    bool Paused { get; set; }
}

/// <summary>One sounding clip.</summary>
public interface ISoundVoice
{
    float Volume { get; set; }

    /// <summary>From -1, where only the left ear hears it, to 1.</summary>
    float Side { get; set; }

    /// <summary>True until the clip has ended or was stopped, also while it waits for its start or is paused.</summary>
    bool IsPlaying { get; }

    bool Paused { get; set; }
    void Stop();
}
