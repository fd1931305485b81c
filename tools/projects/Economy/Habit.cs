namespace Economy;

/// <summary>How somebody plays.</summary>
/// <param name="Wins">In a visit.</param>
/// <param name="Visits">A day.</param>
/// <param name="Pays">Buys the town pass each month, and now and then a pack.</param>
internal sealed record Habit(string Name, int Wins, int Visits, bool Pays = false)
{
    private const int Day = 24 * 60, Night = 9 * 60;

    public static readonly Habit
        Brief = new("ten minutes a day", Wins: 3, Visits: 1),
        Keen = new("an hour a day", Wins: 4, Visits: 4),
        Buyer = new("buys now and then", Wins: 4, Visits: 2, Pays: true);

    public static readonly Habit[] All = [Brief, Keen, Buyer];

    /// <summary>Minutes for which a good is waited: what goes into it has to be made first, visit by visit.</summary>
    public double Patience => Day * Math.Max(2, 6 / Visits);

    /// <summary>Minutes until the next visit, after so many wins.</summary>
    public double BreakAfter(int wins) =>
        wins % Wins != 0 ? 0 : wins / Wins % Visits == 0 ? Day - (Visits - 1) * BetweenVisits : BetweenVisits;

    private int BetweenVisits => Visits == 1 ? 0 : (Day - Night) / Visits;
}
