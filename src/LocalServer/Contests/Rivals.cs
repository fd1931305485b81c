namespace LocalServer;

/// <summary>Finds people for a contest, and tells how far each of them is.</summary>
internal static class Rivals
{
    /// <summary>
    /// Looks for people who will do about as well as is wanted, among those who play anyway. So a field is as strong as it should be,
    /// although nobody in it does anything but go on with their days.
    /// </summary>
    /// <param name="targets">What each should reach, as <paramref name="measure"/> tells it.</param>
    public static string[] Find(Region home, Lot lot, DateTimeOffset start, IEnumerable<double> targets, Func<Person, double> measure)
    {
        // Only every second one has heard of it, so that there are others the next time.
        var people = Company.TeamsAround(home).SelectMany(team => team.MembersAt(start)).Where((_, index) => lot.Share(Question.Field, index) < 0.5)
            .Select(person => (person.Id, person.Name, Measure: measure(person))).ToList();
        return [.. targets.Select(Take)];

        string Take(double target)
        {
            var found = people.MinBy(person => Math.Abs(person.Measure - target));
            // Different teams have people of the same name.
            people.RemoveAll(person => person.Name == found.Name);
            return found.Id;
        }
    }

    /// <summary>Everybody of a contest, best first. Of those who have the same, the one who had it first is ahead.</summary>
    /// <param name="total">All that a person has ever won of what counts.</param>
    /// <param name="most">Nobody gets more.</param>
    public static Standing[] Rank(Entry entry, DateTimeOffset time, Func<Person, DateTimeOffset, long> total, long most = long.MaxValue)
    {
        return [.. entry.Rivals.Select(Count).Append(new Standing(entry.Player, entry.Cups, entry.Counted)).OrderByDescending(static standing => standing.Cups).ThenBy(static standing => standing.Since)];

        Standing Count(string name)
        {
            var person = Company.Find(name)!;
            var before = total(person, entry.Start);
            var cups = Math.Min(total(person, time) - before, most);
            return new Standing(name, cups, WhenReached(before + cups, moment => total(person, moment), entry.Start, time)!.Value);
        }
    }

    /// <summary>When a number that never falls gets so high; null when that isn't before the end.</summary>
    public static DateTimeOffset? WhenReached(long wanted, Func<DateTimeOffset, long> total, DateTimeOffset start, DateTimeOffset end)
    {
        if (total(end) < wanted) return null;
        if (total(start) >= wanted) return start;
        while (end - start > TimeSpan.FromSeconds(1))
        {
            var middle = start + (end - start) / 2;
            if (total(middle) >= wanted) end = middle;
            else start = middle;
        }
        return end;
    }
}
