namespace Engine;

/// <summary>The game's random numbers. A set seed makes a run repeatable.</summary>
public static class Dice
{
    private static Random random = new(1);

    static Dice() => Statics.OnReset(static () => Seed(1));

    public static void Seed(int seed) => random = new Random(seed);

    /// <summary>A whole number from <paramref name="from"/> up to, but not including, <paramref name="to"/>.</summary>
    public static int Range(int from, int to) => from >= to ? from : random.Next(from, to);

    /// <summary>Any number between the two, both included.</summary>
    public static float Range(float from, float to) => from + (to - from) * random.NextSingle();

    public static T Pick<T>(IReadOnlyList<T> list) => list[Range(0, list.Count)];

    /// <summary>One that weighs twice as much comes twice as often. Nothing when none weighs anything.</summary>
    public static T? Pick<T>(IReadOnlyList<T> list, Func<T, int> weightOf)
    {
        var place = Range(0, list.Sum(weightOf));
        return list.FirstOrDefault(one => (place -= weightOf(one)) < 0);
    }
}
