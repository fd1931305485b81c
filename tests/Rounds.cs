/// <summary>How often a trial is repeated whose outcome hangs on chance: once by default, or as <c>./test --rounds 25</c> says.</summary>
internal static class Rounds
{
    public static readonly int Count = int.TryParse(Environment.GetEnvironmentVariable("ROUNDS"), out var count) ? count : 1;

    /// <summary>Each repeats its trial exactly, and is told with it.</summary>
    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, Count)];
}
