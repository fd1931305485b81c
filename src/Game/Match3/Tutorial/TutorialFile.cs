using System.Globalization;
using System.Text.Json;

namespace Game;

/// <summary>The lesson of a level as its file describes it.</summary>
public sealed class TutorialFile
{
    /// <summary>That of a level that teaches nothing.</summary>
    public static readonly TutorialFile None = new();

    private TutorialFile() { }

    private TutorialFile(JsonElement file, int height)
    {
        var count = Number(file.GetProperty("iTutorialCount"));
        Steps = [.. Enumerable.Range(1, Math.Max(count, 0)).Select(step => new GameTutorialData(file.GetProperty("TutorialList").GetProperty($"Step{step}"), height))];
        if (file.TryGetProperty("OpenBoosterType", out var open)) OpenBoosterType = Named<BoosterType>(open);
        for (var type = BoosterType.Booster1; type <= BoosterType.Booster4 && FreeBooster == BoosterType.None; type++)
            if (file.TryGetProperty($"FreeCount{type}", out var uses)) (FreeBooster, FreeCount) = (type, Math.Max(Number(uses), 0));
    }

    public IReadOnlyList<GameTutorialData> Steps { get; } = [];

    /// <summary>The tool that the lesson teaches.</summary>
    public BoosterType OpenBoosterType { get; }

    /// <summary>The tool of which uses are given away. Of several that the file names, only the first counts.</summary>
    public BoosterType FreeBooster { get; }

    public int FreeCount { get; }

    /// <param name="height">The rows of the board.</param>
    /// <exception cref="LevelFileException">The text is damaged.</exception>
    public static TutorialFile Read(string text, int height) => LevelFile.Parse(text, file => new TutorialFile(file, height));

    /// <summary>Numbers may stand in quotes.</summary>
    internal static int Number(JsonElement number) =>
        int.TryParse(number.ToString(), CultureInfo.InvariantCulture, out var value) ? value : throw new LevelFileException($"\"{number}\" is no number");

    internal static T Named<T>(JsonElement name) where T : struct, Enum =>
        Enum.TryParse<T>(name.GetString(), out var value) && Enum.IsDefined(value) ? value : throw new LevelFileException($"there is no {typeof(T).Name} {name}");
}
