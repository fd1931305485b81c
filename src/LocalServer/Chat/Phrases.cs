using System.Globalization;
using System.Text.Json;

namespace LocalServer;

/// <summary>What mates say (Chat.json), and what they understand.</summary>
internal static class Phrases
{
    private static readonly TimeSpan Memory = TimeSpan.FromDays(3.5);
    private static readonly JsonElement Lines = Region.Read("Chat.json");

    private static readonly (string Occasion, string[] Words)[] Understood =
    [
        ("anytime", ["thank", "thx", "谢"]),
        ("praise", ["passed", "finally", "did it", "made it", "beat", "yay", "won", "过了", "赢了", "终于"]),
        ("luck", ["stuck", "hard", "difficult", "can't", "难", "卡", "过不去"]),
        ("hello", ["hello", "hi", "hey", "morning", "evening", "你好", "大家好", "早", "晚上好", "嗨"]),
    ];

    /// <summary>What a text asks for as an answer, or null.</summary>
    public static string? Understand(string text)
    {
        var words = text.ToLower(CultureInfo.InvariantCulture).Split([' ', ',', '.', '!', '?'], StringSplitOptions.RemoveEmptyEntries);
        return Understood.FirstOrDefault(answer => answer.Words.Any(IsSaid)).Occasion;

        // Chinese has no gaps between its words. Longer English ones may go on: "thanks".
        bool IsSaid(string word) => word[0] > 'z' || word.Contains(' ')
            ? text.Contains(word, StringComparison.OrdinalIgnoreCase)
            : words.Any(said => said == word || (word.Length > 3 && said.Length <= word.Length + 2 && said.StartsWith(word, StringComparison.Ordinal)));
    }

    /// <summary>A line for an occasion that nobody in the team remembers; null when there is none left.</summary>
    public static string? Find(ChatLog log, string language, string occasion, string about, Lot lot, DateTimeOffset time)
    {
        foreach (var (old, said) in log.Said)
            if ((time - said).Duration() > Memory) log.Said.Remove(old);
        var lines = Lines.GetProperty(language).GetProperty(occasion).EnumerateArray().Select(static line => line.GetString()!)
            .Where(line => !log.Said.ContainsKey(line)).ToArray();
        if (lines.Length == 0) return null;
        var line = lines[lot.Below(lines.Length, Question.Target)];
        log.Said[line] = time;
        return string.Format(CultureInfo.InvariantCulture, line, about);
    }
}
