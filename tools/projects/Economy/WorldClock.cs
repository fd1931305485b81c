namespace Economy;

/// <summary>A clock that only goes when told to.</summary>
internal sealed class WorldClock(int seed) : Outside
{
    private static readonly DateTimeOffset Start = new(2027, 1, 4, 9, 0, 0, TimeSpan.Zero);

    /// <summary>Minutes since the start.</summary>
    public double Minute { get; private set; }

    public override int Seed => seed;

    public override DateTimeOffset Now => Start.AddMinutes(Minute);

    public void Pass(double minutes) => Minute += minutes;
}
