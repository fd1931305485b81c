namespace Game;

/// <summary>Tabs of which one is chosen, and the pages behind them if there are any.</summary>
public sealed class TabBar : Component
{
    private readonly List<Tab> tabs = [];

    /// <summary>Its children are the pages, in the order of the tabs.</summary>
    public SceneObject? Pages;

    /// <summary>The player has chosen another tab.</summary>
    public event Action? Chosen;

    /// <summary>The number of the chosen tab.</summary>
    public int Index { get; private set; }

    public IReadOnlyList<Tab> Tabs
    {
        get
        {
            if (tabs.Count == 0) Object.CollectInChildren(tabs, hiddenToo: true);
            return tabs;
        }
    }

    public void OnClickTab(Tab tab)
    {
        var index = tabs.IndexOf(tab);
        if (index == Index) return;
        AfterImage.Leave();
        Choose(index);
        Chosen?.Invoke();
    }

    public void Choose(int index)
    {
        Index = index;
        for (var i = 0; i < Tabs.Count; i++)
        {
            tabs[i].IsOn = i == index;
            Pages?.Children[i].SetActive(i == index);
        }
    }

    protected override void Created() => Choose(Index);
}
