using System.Text.Json;

namespace LocalServer;

/// <summary>A part of the world (Regions.json), and who lives there.</summary>
internal sealed class Region
{
    private Region(JsonElement row)
    {
        Codes = [.. row.GetProperty("codes").EnumerateArray().Select(static code => code.GetString()!)];
        HoursAhead = row.GetProperty("hours").GetInt32();
        Language = Codes[0] == "CN" ? "zh" : "en";
        Names = SplitNames(row.GetProperty("names"));
        BestKnownTeam = row.GetProperty("team");
    }

    public static Region[] All { get; } = [.. Read("Regions.json").EnumerateArray().Select(static row => new Region(row))];

    private static readonly JsonElement Nicknames = Read("Nicknames.json");

    /// <summary>Of its countries; the first one stands for the region.</summary>
    public string[] Codes { get; }

    public string Code => Codes[0];

    /// <summary>Hours by which its clocks are ahead of the server's.</summary>
    public int HoursAhead { get; }

    /// <summary>What people write in their teams, "en" or "zh".</summary>
    public string Language { get; }

    /// <summary>What people are called by others, in two lists of the same length.</summary>
    public string[][] Names { get; }

    /// <summary>What people call themselves, in two such lists.</summary>
    public string[][] Nicks => field ??= SplitNames(Nicknames.GetProperty(Language));

    /// <summary>Name and description of the team that is known everywhere.</summary>
    public JsonElement BestKnownTeam { get; }

    /// <summary>Countries that nobody listed get the company of the first region.</summary>
    public static Region Of(string country) => All.FirstOrDefault(region => region.Codes.Contains(country)) ?? All[0];

    internal static JsonElement Read(string file)
    {
        using var data = DataFile.Open(file);
        return JsonDocument.Parse(data).RootElement;
    }

    private static string[][] SplitNames(JsonElement lists) => [.. lists.EnumerateArray().Select(static names => names.GetString()!.Split(", "))];
}
