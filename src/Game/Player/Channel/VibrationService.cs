namespace Game;

/// <summary>Lets the player feel what happens, where the <see cref="Channel"/> has a device that can tremble.</summary>
public sealed class VibrationService : Singleton<VibrationService>
{
    private const float Booster4Delay = 1.8f, Booster4Time = 0.02f, Booster4Pause = 0.05f;
    private const int Booster4Times = 4;

    public void PlayVibration(VibrationType type) => Channel.Current.Vibrate(type);

    /// <summary>Trembles again and again.</summary>
    /// <param name="intensity">How strong, up to 1.</param>
    /// <param name="sharpness">How hard, up to 1.</param>
    /// <param name="duration">Of each time.</param>
    /// <param name="waitTime">Rest after each.</param>
    /// <param name="loop">How many times.</param>
    /// <param name="delay">Before the first.</param>
    public Steps SetHapticLoop(float intensity, float sharpness, float duration, float waitTime, int loop, float delay)
    {
        yield return delay;
        for (var i = 0; i < loop; i++)
        {
            Channel.Current.Vibrate(intensity, sharpness, duration);
            yield return duration + waitTime;
        }
    }

    /// <summary>The broom sweeps the board: four short strokes, as soon as it has come down.</summary>
    public Steps SetBooster4Loop()
    {
        yield return Booster4Delay;
        yield return Wait.For(SetHapticLoop(1, 1, Booster4Time, Booster4Pause, Booster4Times, 0));
    }
}
