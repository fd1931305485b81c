namespace Soak;

/// <summary>What a stray has met and how often, all that happened, and what went wrong.</summary>
internal sealed class Diary
{
    private readonly Dictionary<(Topic Topic, string What), int> counts = [];

    public List<string> Lines { get; } = [];
    public List<string> Troubles { get; } = [];

    /// <summary>What has happened since the last tap after which a mishap is most likely to do harm.</summary>
    public List<string> Delicate { get; } = [];

    public int Tap { get; set; }

    public int this[Topic topic, string what] => counts.GetValueOrDefault((topic, what));

    public void Count(Topic topic, string what) => counts[(topic, what)] = this[topic, what] + 1;

    public void Write(string line) => Lines.Add($"{Tap,6}  {Outside.Current.Now:ddd dd MMM yy HH:mm:ss}  {line}".TrimEnd());

    public void Note(Topic topic, string what, string more = "")
    {
        Count(topic, what);
        Write($"{what} {more}");
    }

    /// <summary>Something has changed hands.</summary>
    public void Book(string what, string more = "")
    {
        Note(Topic.Booked, what, more);
        Delicate.Add(what);
    }

    public string Sum(Topic topic) => string.Join(", ",
        counts.Where(count => count.Key.Topic == topic).OrderBy(static count => count.Key.What, StringComparer.Ordinal).Select(static count => $"{count.Key.What} {count.Value}"));
}
