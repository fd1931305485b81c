namespace LocalServer;

/// <summary>What a player may be called on the wire.</summary>
internal static class PlayerId
{
    private const int Longest = 64;

    /// <summary>Other signs stand between the ids of a list, or mark those of teams and of the <see cref="Company"/>.</summary>
    public static bool IsProper(string id) => id.Length is > 0 and <= Longest && id.All(char.IsAsciiLetterOrDigit);
}
