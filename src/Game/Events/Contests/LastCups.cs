using System.Globalization;

namespace Game;

/// <summary>The cups that the player has seen everybody have, so that the next look shows what has changed since.</summary>
public sealed class LastCups(string record, string key)
{
    // "id_cups" for each, parted by "|"; ids may hold both signs.
    private readonly Saved<string> saved = new(record, key);

    public Dictionary<string, int> Read()
    {
        Dictionary<string, int> cups = [];
        foreach (var entry in saved.Value.Split('|'))
            if (entry.LastIndexOf('_') is >= 0 and var end && int.TryParse(entry.AsSpan(end + 1), CultureInfo.InvariantCulture, out var count)) cups[entry[..end]] = count;
        return cups;
    }

    public void Save(IEnumerable<IStanding> standings) => saved.Value = string.Join('|', standings.Select(static one => $"{one.ID}_{one.Cups}"));

    public void Clear() => saved.Value = "";
}
