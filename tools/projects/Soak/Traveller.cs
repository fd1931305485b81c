namespace Soak;

/// <summary>A world in which time goes on while the game is closed.</summary>
internal class Traveller(int seed) : Outside
{
    public override int Seed => seed;

    /// <summary>The next start of the game comes later by so many seconds.</summary>
    public void StayAway(int seconds) => Travelled += TimeSpan.FromSeconds(Clock.RealNow + seconds);
}
