namespace Game;

/// <summary>Would make a phone tremble. A desktop doesn't.</summary>
public sealed class VibrationService : Singleton<VibrationService>
{
    public void PlayVibration(VibrationType type) { }
}
