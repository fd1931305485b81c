/*
 * Keeps time for clips without playing them: Play notes the start and adds a voice holding the
 * seconds it has left, and each Step moves the clock on, counts the voices down and drops those
 * that are done. While the device is paused, neither clock nor voices move.
 */
namespace Engine;

/// <summary>A device without a loudspeaker: clips last exactly as long as they would sound, counted in steps.</summary>
public sealed class SilentSoundDevice : ISoundDevice
{
    private readonly List<Voice> voices = [];
    private double now;

    /// <summary>When set, every clip that is started is noted here.</summary>
    public IList<SoundStart>? Record { get; init; }

    public bool Paused { get; set; }

    public ISoundVoice Play(SoundClip clip, float volume, bool loop, float delay = 0, bool hasSide = false)
    {
        Record?.Add(new SoundStart(clip.Name, volume, loop, now + delay));
        // A delay of 0.5 and a clip of 1 second give 1.5 seconds; a loop's infinity never shrinks,
        // so only Stop ends it.
        var voice = new Voice(loop ? double.PositiveInfinity : delay + clip.Length) { Volume = volume };
        voices.Add(voice);
        return voice;
    }

    public void Step(float seconds)
    {
        if (Paused)
            return;
        now += seconds;
        // Backwards, so that a removal shifts only voices already stepped.
        for (int i = voices.Count - 1; i >= 0; i--)
            if (!voices[i].Step(seconds))
                voices.RemoveAt(i);
    }

    public void Dispose() => voices.Clear();

    private sealed class Voice(double left) : ISoundVoice
    {
        private double left = left;

        public float Volume { get; set; }
        public float Side { get; set; }
        public bool Paused { get; set; }
        public bool IsPlaying => this.left > 0;

        public void Stop() => this.left = 0;

        public bool Step(float seconds)
        {
            if (!Paused)
                this.left -= seconds;
            return IsPlaying;
        }
    }
}
