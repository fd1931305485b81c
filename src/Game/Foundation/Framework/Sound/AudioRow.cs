namespace Game;

/// <summary>A sound of the game.</summary>
/// <param name="ResName">What the sound player takes: the path of the sound.</param>
public sealed record AudioRow(string Key, [SoundPath] string ResName) : TableRow<AudioRow>;
