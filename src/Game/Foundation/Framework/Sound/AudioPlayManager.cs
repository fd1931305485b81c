namespace Game;

/// <summary>Plays the game's sounds and music as loud as the player wants them.</summary>
public static class AudioPlayManager
{
    private const int MusicChannel = 1;
    private const float Fade = 0.5f;

    private static readonly Saved<float>
        SavedTotal = new("GameSettingData", "TotleVolume", 1), SavedMusic = new("GameSettingData", "MusicVolume", 1), SavedSFX = new("GameSettingData", "SFXVolume", 1);

    private static float totalVolume = 1, musicVolume = 1, sfxVolume = 1;

    static AudioPlayManager() => Statics.OnReset(static () => totalVolume = musicVolume = sfxVolume = 1);

    /// <summary>Takes the volumes that the player chose in an earlier run.</summary>
    public static void Init()
    {
        musicVolume = Math.Clamp(SavedMusic.Value, 0, 1);
        sfxVolume = Math.Clamp(SavedSFX.Value, 0, 1);
        TotalVolume = Math.Clamp(SavedTotal.Value, 0, 1);
    }

    /// <summary>From 0 to 1, as the others. All are heard at once and kept by <see cref="SaveVolume"/>.</summary>
    public static float TotalVolume { get => totalVolume; set => Set(ref totalVolume, value); }

    public static float MusicVolume { get => musicVolume; set => Set(ref musicVolume, value); }

    public static float SFXVolume { get => sfxVolume; set => Set(ref sfxVolume, value); }

    public static void SaveVolume()
    {
        SavedTotal.Value = totalVolume;
        SavedMusic.Value = musicVolume;
        SavedSFX.Value = sfxVolume;
    }

    /// <summary>Plays a track, such as "Music/Home/Home_1", again and again. The one before fades out first.</summary>
    public static void PlayMusic2D(string name) => Audio.PlayMusic(name, MusicChannel, fade: Fade);

    public static void PauseMusic2D(bool isPause)
    {
        if (isPause) Audio.PauseMusic(MusicChannel, Fade);
        else Audio.ResumeMusic(MusicChannel, Fade);
    }

    /// <summary>Plays a sound of the sound table.</summary>
    /// <param name="member">Which one, where the sound is a series.</param>
    /// <param name="nowPlay">Also when the same one began a moment ago.</param>
    public static Sound? PlaySFX2D(AudioKey key, string member = "", bool nowPlay = false, float volumeScale = 1) =>
        Audio.Play(NameOf(key) + member, volumeScale, force: nowPlay);

    /// <summary>Plays a note of a series that climbs a scale, counted from 1. Whatever comes after the highest one stays there.</summary>
    public static void PlayNote(AudioKey key, int number)
    {
        while (number > 1 && !Resources.HasSound(NameOf(key) + number)) number--;
        PlaySFX2D(key, $"{number}", nowPlay: true);
    }

    /// <summary>Plays a sound until the answer is told to stop.</summary>
    public static Sound? PlaySFX2DInLoop(AudioKey key) => Audio.Play(NameOf(key), loop: true);

    /// <summary>Plays a track that comes from an object: softer from far away, and heard from its side. Each object has its own.</summary>
    public static void PlayMusic3D(SceneObject owner, string name) => Audio.PlayMusic(name, MusicChannel, fade: Fade, from: owner);

    public static void PauseMusic3D(SceneObject owner, bool isPause)
    {
        if (isPause) Audio.PauseMusic(MusicChannel, Fade, owner);
        else Audio.ResumeMusic(MusicChannel, Fade, owner);
    }

    public static void StopMusic3D(SceneObject owner) => Audio.StopMusic(Fade, owner);

    /// <summary>Plays a sound of the sound table in the same way.</summary>
    public static Sound? PlaySFX3D(SceneObject owner, AudioKey key, bool nowPlay = false, float volumeScale = 1) =>
        Audio.Play(NameOf(key), volumeScale, force: nowPlay, from: owner);

    /// <summary>Ends all that comes from an object. One that is destroyed falls silent by itself.</summary>
    public static void ReleaseSound3D(SceneObject owner) => Audio.Release(owner);

    private static string NameOf(AudioKey key) => AudioRow.Get(key.ToString()).ResName;

    private static void Set(ref float volume, float value)
    {
        volume = Math.Clamp(value, 0, 1);
        Audio.MusicVolume = musicVolume * totalVolume;
        Audio.EffectsVolume = sfxVolume * totalVolume;
    }
}
