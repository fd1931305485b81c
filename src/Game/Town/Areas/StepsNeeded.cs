/*
 * Parses the condition once, in the constructor, so that AreMet only compares numbers.
 */
namespace Game;

/// <summary>The steps that open another one: any of "3|4", or all of "3&amp;4".</summary>
public sealed class StepsNeeded
{
    private readonly bool needsAll;

    public StepsNeeded(string text)
    {
        // One '&' makes it the only separator: "3|4&5" splits into "3|4" and "5", and the first
        // fails to parse.
        needsAll = text.Contains('&');
        try
        {
            Steps = Array.ConvertAll(text.Split(needsAll ? '&' : '|'), int.Parse);
        }
        catch (FormatException)
        {
            throw new FormatException("must be numbers of steps, as 3 or 3|4 or 3&4");
        }
    }

    public int[] Steps { get; }

    public bool AreMet(IEnumerable<int> finished) => needsAll ? Steps.All(finished.Contains) : Steps.Any(finished.Contains);
}
