namespace Game;

/// <summary>A ranking of the whole world, and one of the player's region. Both open where the player stands.</summary>
public abstract class LeaderboardRanking<T> : Component
{
    /// <summary>Rows that are seen above the player's own.</summary>
    private const int RowsAbove = 3;

    public TabBar Ranges = null!;
    public JumpArrows Jumps = null!;

    private List<T> shown = [];

    protected bool IsWorld => Ranges.Index == 0;

    protected abstract List<T> Find();
    protected abstract bool IsOwn(T item);
    protected abstract void ShowRow(SceneObject row, int rank, T item);

    public void OnRange()
    {
        Fill();
        ShowOwn();
    }

    protected override void Created() => GlobalEvent.AddEvent(GameEventEnum.LeaderboardChange, _ => Refresh());

    protected override void Shown()
    {
        if (Texts.Language == Language.Chinese) Ranges.Tabs[1].Title = "txt_LeaderBoard_Local";
        else Ranges.Tabs[1].Words = Outside.Current.Region;
        OnRange();
    }

    private void Refresh()
    {
        var wasEmpty = shown.Count == 0;
        Fill();
        // Whoever reads already stays there.
        if (wasEmpty) ShowOwn();
    }

    private void Fill()
    {
        shown = Find();
        Jumps.List.Show(shown.Count, (row, index) => ShowRow(row, index + 1, shown[index]));
    }

    private void ShowOwn() => Jumps.List.ScrollTo(Math.Max(0, shown.FindIndex(IsOwn) - RowsAbove));
}
