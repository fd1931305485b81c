namespace Game;

/// <summary>Plays the sounds of the board by their row in the table of sounds.</summary>
public static class BoardSound
{
    public static void Play(AudioKey key) => Audio.Play(NameOf(key));

    /// <summary>One of a series, such as the explosions of a cascade.</summary>
    public static void Play(AudioKey key, int number) => Audio.Play(NameOf(key) + number);

    private static string NameOf(AudioKey key) => DataAudio.Instance.GetContentByKeyAndType(key, AudioType.ResName);
}
