namespace Economy;

/// <summary>Looks at the town of a player who always follows the hammer: its steps should come one by one, and the hens first.</summary>
internal static class HammerCheck
{
    /// <summary>Long enough for the whole town.</summary>
    public const int LastLevel = 200;

    /// <summary>What the tutorial leaves of its stars may pay for one more.</summary>
    private const int MostStepsAtOnce = 2;

    /// <summary>A step every few levels at first, and never longer without one than nine tenths of the way so far.</summary>
    private static int MostLevelsForStep(int level) => Math.Max(4, level * 9 / 10);

    public static void Print(Diary diary) =>
        Console.WriteLine($"\nfollowing the hammer: {string.Join(' ', diary.Days.Where(static day => day.Bought.Count > 0).Select(static day => $"{day.Level}:{string.Join('+', day.Bought.Select(static offer => offer.Id))}"))}");

    public static IEnumerable<string> Find(Diary diary)
    {
        var days = diary.Days.FindAll(static day => StepsOf(day) > 0);
        foreach (var day in days.Where(static day => StepsOf(day) > MostStepsAtOnce)) yield return $"the hammer builds {StepsOf(day)} steps at once at level {day.Level}";
        foreach (var (last, next) in days.Zip(days.Skip(1)))
            if (next.Level - last.Level > MostLevelsForStep(last.Level)) yield return $"the hammer rests between the levels {last.Level} and {next.Level}";
        if (days.Sum(StepsOf) < AreaBuildingRow.Rows.Count(static row => row.Star > 0)) yield return $"the hammer hasn't finished the town by level {LastLevel}";
        foreach (var id in new[] { "Building_200", "Building_300" })
            if (!diary.Days.Exists(day => day.Level <= days[^1].Level && day.Bought.Exists(offer => offer.Id == id))) yield return $"who follows the hammer has no {id} before the town is finished";
    }

    private static int StepsOf(Day day) => day.Bought.Count(static offer => offer.IsStep);
}
