using System.Text.RegularExpressions;

namespace Game;

/// <summary>Keeps blocked words out of what players write to each other.</summary>
public sealed partial class BadWordManagerZH : Singleton<BadWordManagerZH>
{
    private const string ListPath = "Config/CSV/FilterWords";

    private readonly HashSet<string> uniqueWords = new(StringComparer.Ordinal);

    /// <summary>Reads the word list. Headings in it are no words.</summary>
    public override void Init()
    {
        if (Resources.Text(ListPath) is not { } text)
        {
            EngineLog.Error("找不到屏蔽词库: " + ListPath);
            return;
        }
        foreach (var line in text.Split(['\r', '\n'], StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (NumberedHeading().IsMatch(line) || line.EndsWith('：') || line.Contains("词库")) continue;
            uniqueWords.UnionWith(line.Split(['、', '，', ','], StringSplitOptions.RemoveEmptyEntries));
        }
    }

    /// <summary>Looks letter by letter, also inside of longer words.</summary>
    public bool ContainsFilterWord(string? text) =>
        !string.IsNullOrEmpty(text) && uniqueWords.Any(word => text.Contains(word, StringComparison.Ordinal));

    [GeneratedRegex("^(\\d+、|（[一二三四五六七八九十]+）)")] private static partial Regex NumberedHeading();
}
