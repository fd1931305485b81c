namespace LocalServer;

/// <summary>What won levels are worth where hard ones count more: three for those that end in 5, five for those that end in 9, as in the game.</summary>
internal static class Points
{
    private const int OfTenLevels = 16;

    /// <summary>All levels up to this one together.</summary>
    public static long Of(long level)
    {
        var last = level % 10;
        return level / 10 * OfTenLevels + last + (last >= 5 ? 2 : 0) + (last == 9 ? 4 : 0);
    }
}
