namespace Game.Tests;

/// <summary>A clock that stands until a test sets it.</summary>
internal sealed class FarmClock : Outside
{
    private DateTimeOffset now = new(2027, 5, 4, 12, 0, 0, TimeSpan.Zero);

    public override DateTimeOffset Now => now;

    public void Pass(double minutes) => now = now.AddMinutes(minutes);
}
