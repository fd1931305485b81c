namespace LocalServer;

/// <summary>Weeks begin on Monday, at midnight UTC.</summary>
internal static class Week
{
    public static DateTimeOffset Begin(DateTimeOffset time) => new DateTimeOffset(time.UtcDateTime.Date, default).AddDays(-(((int)time.UtcDateTime.DayOfWeek + 6) % 7));
}
