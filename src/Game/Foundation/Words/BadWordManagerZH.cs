namespace Game;

/// <summary>Keeps blocked words out of what players write to each other.</summary>
public sealed class BadWordManagerZH : Singleton<BadWordManagerZH>
{
    private const string ListPath = "Config/CSV/FilterWords";

    private WordFilter filter = new("");

    public override void Init()
    {
        if (Resources.Text(ListPath) is { } list) filter = new WordFilter(list);
        else EngineLog.Error("找不到屏蔽词库: " + ListPath);
    }

    public bool ContainsFilterWord(string? text) => filter.Finds(text);
}
