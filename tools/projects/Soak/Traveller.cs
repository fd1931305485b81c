namespace Soak;

/// <summary>A world in which time goes on while the game is closed.</summary>
internal sealed class Traveller(int seed) : Outside
{
    public override int Seed => seed;

    /// <summary>The next start of the game comes later by so many seconds.</summary>
    public void StayAway(int seconds) => Travelled += TimeSpan.FromSeconds(Clock.RealNow + seconds);

    /// <summary>Sets the clock while the game runs, also back.</summary>
    public void SetClock(int seconds) => Travelled += TimeSpan.FromSeconds(seconds);
}
