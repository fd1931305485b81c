namespace Engine;

/// <summary>A device without a loudspeaker: clips last exactly as long as they would sound, counted in steps.</summary>
public sealed class SilentSoundDevice : ISoundDevice
{
    private readonly List<Voice> _voices = [];
    private double _now;

    /// <summary>When set, every clip that is started is noted here.</summary>
    public IList<SoundStart>? Record { get; init; }

    public bool Paused { get; set; }

    public ISoundVoice Play(SoundClip clip, float volume, bool loop, float delay = 0)
    {
        Record?.Add(new SoundStart(clip.Name, volume, loop, _now + delay));
        var voice = new Voice(loop ? double.PositiveInfinity : delay + clip.Length) { Volume = volume };
        _voices.Add(voice);
        return voice;
    }

    public void Step(float seconds)
    {
        if (Paused)
            return;
        _now += seconds;
        for (int i = _voices.Count - 1; i >= 0; i--)
            if (!_voices[i].Step(seconds))
                _voices.RemoveAt(i);
    }

    public void Dispose() => _voices.Clear();

    private sealed class Voice(double left) : ISoundVoice
    {
        private double _left = left;

        public float Volume { get; set; }
        public bool Paused { get; set; }
        public bool IsPlaying => _left > 0;

        public void Stop() => _left = 0;

        public bool Step(float seconds)
        {
            if (!Paused)
                _left -= seconds;
            return IsPlaying;
        }
    }
}
