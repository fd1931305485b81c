/*
 * Reads a chapter's text file into weighted kinds, motifs and fights, by the first word of each
 * line, and draws kinds from it for a level. An unknown first word or a malformed kind throws, so
 * that a typing error is noticed.
 */
namespace Levels;

/// <summary>What twenty levels have in common: see content/levels/README.md.</summary>
internal sealed class Chapter
{
    /// <summary>
    /// Draw uses a kind only on levels above After, and sorts by -log(1 - u) / Weight, least first.
    /// With u = 0.5 that is 0.69 for weight 1 and 0.23 for weight 3, so heavier kinds tend to come
    /// first.
    /// </summary>
    private readonly List<(string Key, int Weight, int After)> kinds = [];

    public Chapter(string file)
    {
        foreach (var line in File.ReadAllLines(file).Select(static line => line.Split("//")[0].Trim()).Where(static line => line != ""))
        {
            var values = line[(line.IndexOf(' ') + 1)..].Split(',', StringSplitOptions.TrimEntries);
            switch (line.Split(' ')[0])
            {
                case "kinds":
                    // "Box 3 after 106" becomes (Box, 3, 106), used from level 107. Further lines
                    // of kinds add to the list, whereas motifs and fights replace theirs.
                    kinds.AddRange(values.Select(value => value.Split(' ') switch
                    {
                        [var key] => (key, 1, 0),
                        [var key, var weight] => (key, int.Parse(weight), 0),
                        [var key, var weight, "after", var level] => (key, int.Parse(weight), int.Parse(level)),
                        _ => throw new FormatException($"{file}: \"{value}\" is not like: Box, Box 3 or Box 3 after 106")
                    }));
                    break;
                case "motifs":
                    Motifs = values;
                    break;
                case "fights":
                    Fights = [.. values.Select(int.Parse)];
                    break;
                default:
                    throw new FormatException($"{file}: {line}");
            }
        }
    }

    /// <summary>Names of shapes that are seen here more than elsewhere.</summary>
    public string[] Motifs { get; } = [];

    public int[] Fights { get; } = [];

    public static Chapter Of(Place place) => new(Path.Combine(Place.Folder, "chapters", $"{place.FirstOfChapter}.txt"));

    /// <summary>All kinds that the place may use, those with more weight earlier in most draws, each once.</summary>
    public Filling[] Draw(Place place, Random dice) =>
        [.. kinds.Where(kind => place.Level > kind.After).OrderBy(kind => -Math.Log(1 - dice.NextDouble()) / kind.Weight).Select(static kind => Filling.Of(kind.Key))];
}
