namespace LocalServer;

/// <summary>
/// What fate has in store for somebody, told by their name. The same question always gets the same answer, in every run and on every
/// computer, so nothing of it needs to be kept.
/// </summary>
internal readonly struct Lot(string name)
{
    private readonly ulong seed = name.Aggregate(14695981039346656037, static (sum, sign) => unchecked((sum ^ sign) * 1099511628211));

    /// <summary>From 0 up to 1.</summary>
    /// <param name="question">Each has an answer of its own.</param>
    /// <param name="day">For answers that change with time.</param>
    public double Share(Question question, long day = 0)
    {
        var mix = unchecked(seed + (ulong)question * 0x9E3779B97F4A7C15 + (ulong)day * 0xD1B54A32D192ED03);
        mix = unchecked((mix ^ (mix >> 30)) * 0xBF58476D1CE4E5B9);
        mix = unchecked((mix ^ (mix >> 27)) * 0x94D049BB133111EB);
        return ((mix ^ (mix >> 31)) >> 11) * (1.0 / (1UL << 53));
    }

    public double Between(double from, double to, Question question, long day = 0) => from + Share(question, day) * (to - from);

    public int Below(int count, Question question, long day = 0) => (int)(Share(question, day) * count);
}
