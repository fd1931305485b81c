namespace Engine;

/// <summary>Plays effects and music by name.</summary>
public static class Audio
{
    /// <summary>Ten matches in one moment are one sound, not ten times as loud a one.</summary>
    private const double RepeatGuard = 0.151;

    private static readonly Dictionary<string, SoundClip?> Clips = [];
    private static readonly Dictionary<string, double> LastStarts = [];
    private static readonly Dictionary<(SceneObject? From, int Number), MusicChannel> Channels = [];
    private static readonly List<Sound> Sounds = [];

    private static ISoundDevice? device;
    private static Func<string, SoundClip?> load = _ => null;
    private static double now;
    private static float effectsVolume = 1, musicVolume = 1;

    static Audio() => Statics.OnReset(Reset);

    /// <summary>Takes the device to play on, and what finds a clip by its name. The caller keeps the device and ends it.</summary>
    public static void Start(ISoundDevice device, Func<string, SoundClip?> load)
    {
        Reset();
        Audio.device = device;
        Audio.load = load;
    }

    /// <summary>Silent and as new, without a device.</summary>
    public static void Reset()
    {
        StopAll();
        Channels.Clear();
        Clips.Clear();
        LastStarts.Clear();
        Audio.device = null;
        Audio.load = _ => null;
        now = 0;
        effectsVolume = musicVolume = 1;
    }

    public static float EffectsVolume
    {
        get => effectsVolume;
        set
        {
            effectsVolume = Math.Clamp(value, 0, 1);
            foreach (var sound in Sounds)
                sound.Apply();
        }
    }

    public static float MusicVolume
    {
        get => musicVolume;
        set
        {
            musicVolume = Math.Clamp(value, 0, 1);
            foreach (var channel in Channels.Values)
                channel.Apply();
        }
    }

    /// <summary>True while the game is in the background: everything stands still, and goes on afterwards.</summary>
    public static bool Paused
    {
        get => Audio.device is { Paused: true };
        set
        {
            if (Audio.device != null)
                Audio.device.Paused = value;
            LastStarts.Clear();
        }
    }

    /// <summary>Call each game step. Fades follow the game's time, sounds the real one.</summary>
    public static void Step(float seconds, float realSeconds)
    {
        now += realSeconds;
        Audio.device?.Step(realSeconds);
        for (var i = Sounds.Count - 1; i >= 0; i--)
        {
            Sounds[i].Follow();
            if (!Sounds[i].IsPlaying)
                Sounds.RemoveAt(i);
        }
        foreach (var ((from, _), channel) in Channels)
        {
            if (from is { IsDestroyed: true })
                Release(from);
            else
                channel.Step(seconds);
        }
    }

    /// <summary>
    /// Plays an effect. Null when it does not sound: there is no such clip, or it started a moment ago and is not forced. Forced, it is
    /// the softer the sooner it comes, so that a crowd is about as loud as one after the other.
    /// </summary>
    /// <param name="from">What it comes from: it is softer from far away, and heard from that side. It ends with that object.</param>
    public static Sound? Play(string name, float volume = 1, bool loop = false, bool force = false, float delay = 0, SceneObject? from = null)
    {
        var pause = now - LastStarts.GetValueOrDefault(name, double.NegativeInfinity);
        if (pause < RepeatGuard)
        {
            if (!force)
                return null;
            volume *= (float)Math.Sqrt(pause / RepeatGuard);
        }
        LastStarts[name] = now;
        volume = Math.Clamp(volume, 0, 1);
        if (StartVoice(name, volume * effectsVolume, loop, delay, hasSide: from != null) is not { } voice)
            return null;
        var sound = new Sound(voice, volume, from);
        Sounds.Add(sound);
        return sound;
    }

    public static void StopEffects()
    {
        foreach (var sound in Sounds)
            sound.Stop();
        Sounds.Clear();
    }

    /// <summary>Plays music on a channel: what already plays there goes on, other music fades out first.</summary>
    /// <param name="from">What it comes from, as for an effect. Each object has channels of its own.</param>
    public static void PlayMusic(string name, int channel = 1, float volume = 1, bool loop = true, float fade = 0.5f, float delay = 0, SceneObject? from = null)
    {
        if (!Channels.TryGetValue((from, channel), out var player))
            Channels[(from, channel)] = player = new MusicChannel(from);
        player.Play(name, volume, loop, fade, delay);
    }

    public static void PauseMusic(int channel = 1, float fade = 0.5f, SceneObject? from = null) => Channels.GetValueOrDefault((from, channel))?.Pause(fade);

    public static void ResumeMusic(int channel = 1, float fade = 0.5f, SceneObject? from = null) => Channels.GetValueOrDefault((from, channel))?.Resume(fade);

    /// <summary>Fades out the music of all channels, or only of those that an object has.</summary>
    public static void StopMusic(float fade = 0.5f, SceneObject? from = null)
    {
        foreach (var ((its, _), channel) in Channels)
            if (from == null || its == from)
                channel.Stop(fade);
    }

    /// <summary>Ends at once all that comes from an object, and forgets its channels.</summary>
    public static void Release(SceneObject from)
    {
        foreach (var sound in Sounds)
            if (sound.ComesFrom(from))
                sound.Stop();
        foreach (var (key, channel) in Channels)
        {
            if (key.From != from)
                continue;
            channel.Cut();
            Channels.Remove(key);
        }
    }

    /// <summary>Silence at once.</summary>
    public static void StopAll()
    {
        StopEffects();
        foreach (var channel in Channels.Values)
            channel.Cut();
    }

    internal static ISoundVoice? StartVoice(string name, float volume, bool loop, float delay = 0, bool hasSide = false) =>
        Audio.device != null && Find(name) is { } clip ? Audio.device.Play(clip, volume, loop, delay, hasSide) : null;

    private static SoundClip? Find(string name)
    {
        if (!Clips.TryGetValue(name, out var clip))
            Clips[name] = clip = Audio.load(name);
        return clip;
    }
}
