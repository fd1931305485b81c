/*
 * Init reads the game's list into one filter, which the instance check uses; the static methods
 * ignore that list and build a new filter from the given words at each call.
 */
namespace Game;

/// <summary>Keeps blocked words out of what players write to each other.</summary>
public sealed class BadWordManagerZH : Singleton<BadWordManagerZH>
{
    private const string ListPath = "Config/CSV/FilterWords";

    /// <summary>
    /// Blocks nothing until Init has read the list, and stays that way if the list isn't found.
    /// </summary>
    private WordFilter filter = new([]);

    public override void Init()
    {
        if (Resources.Text(ListPath) is { } list) filter = WordFilter.Read(list);
        else EngineLog.Error("找不到屏蔽词库: " + ListPath);
    }

    public bool ContainsFilterWord(string? text) => filter.Finds(text);

    /// <summary>
    /// Parses all entries again at each call, which adds up in a loop.
    /// </summary>
    public static bool ContainsFilterWord(string text, IEnumerable<string> filterWords) => new WordFilter(filterWords).Finds(text);

    /// <inheritdoc cref="WordFilter.FindWords"/>
    public static List<string> GetMatchedWords(string text, IEnumerable<string> filterWords) => new WordFilter(filterWords).FindWords(text);

    /// <inheritdoc cref="WordFilter.Mask"/>
    public static string ReplaceFilterWords(string text, IEnumerable<string> filterWords, char mask) => new WordFilter(filterWords).Mask(text, mask);
}
