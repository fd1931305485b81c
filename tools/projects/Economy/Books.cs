/*
 * Keeps a purse for each source by comparing Purse.Now before and after a deed, so gains and
 * losses are both booked.
 */
namespace Economy;

/// <summary>Tells what each source has brought, and what each use has taken.</summary>
internal sealed class Books
{
    private readonly Dictionary<Source, Purse> entries = [];

    public Purse this[Source source] => entries.GetValueOrDefault(source);

    /// <summary>
    /// A deed that throws books nothing. A Note within a deed would be counted under both sources.
    /// </summary>
    public T Note<T>(Source source, Func<T> deed)
    {
        var before = Purse.Now;
        var result = deed();
        entries[source] = this[source] + (Purse.Now - before);
        return result;
    }

    public void Note(Source source, Action deed) => Note(source, () =>
    {
        deed();
        return true;
    });

    public static Purse Sum(IEnumerable<Day> days, Source source) => days.Aggregate(default(Purse), (sum, day) => sum + day.Books[source]);
}
