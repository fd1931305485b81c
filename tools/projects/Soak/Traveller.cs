namespace Soak;

/// <summary>A world in which time goes on while the game is closed.</summary>
internal sealed class Traveller(int seed) : Outside
{
    private TimeSpan past;

    public override int Seed => seed;

    public override DateTimeOffset Now => base.Now + past;

    /// <summary>The next start of the game comes later by so many seconds.</summary>
    public void StayAway(int seconds) => past += TimeSpan.FromSeconds(Clock.RealNow + seconds);

    /// <summary>Sets the clock while the game runs, also back.</summary>
    public void SetClock(int seconds) => past += TimeSpan.FromSeconds(seconds);
}
