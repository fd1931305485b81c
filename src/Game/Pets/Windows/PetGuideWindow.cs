namespace Game;

/// <summary>Explains the pets, in pictures.</summary>
public sealed class PetGuideWindow : UIWindowBase
{
    /// <summary>The player reads it.</summary>
    public static Moment Read { get; } = new();

    public override void OnOpen() => Read.Happen();
}
