namespace LocalServer.Tests;

/// <summary>How somebody plays whose chances in a contest are to be known: some sittings a day, each of so many levels, of which some are won.</summary>
internal sealed record Habit(string Name, (double Hour, double Chance, int Levels)[] Sittings, double Wins)
{
    private const double MinutesToPlay = 2.7;

    public static readonly Habit Casual = new("now and then", [(19, 0.7, 6)], Wins: 0.7);
    public static readonly Habit Ordinary = new("ordinary", [(12.5, 0.6, 7), (20, 0.95, 13)], Wins: 0.78);
    public static readonly Habit Keen = new("keen", [(7.5, 0.8, 9), (13, 0.8, 12), (18, 0.9, 14), (21, 0.95, 16)], Wins: 0.84);

    /// <summary>When levels end from a day on, and whether they are won.</summary>
    public IEnumerable<(DateTimeOffset Time, bool IsWon)> Play(DateTimeOffset day, Random dice)
    {
        for (; ; day = day.AddDays(1))
            foreach (var (hour, chance, levels) in Sittings)
            {
                if (dice.NextDouble() > chance) continue;
                var time = day.AddHours(hour + dice.NextDouble() * 2 - 1);
                for (var left = levels * (0.5 + dice.NextDouble()); left > 0; left--)
                {
                    time = time.AddMinutes(MinutesToPlay * (0.6 + dice.NextDouble() * 0.8));
                    yield return (time, dice.NextDouble() < Wins);
                }
            }
    }
}
