namespace Game;

/// <summary>A level on the track of the town pass, with a reward on each side. The way leads on from it to the next.</summary>
public sealed class TownListCell : Component
{
    public TownPassReward Free = null!, Pass = null!;
    public TrackSign Sign = null!;

    /// <summary>Goes across the track before the level that the player is on.</summary>
    public SceneObject CurrLine = null!;

    private TownPassWindow window = null!;
    private TownPassRow level = null!;
    private float shown;

    public void InitData(TownPassRow row, TownPassWindow track)
    {
        (level, window) = (row, track);
        Sign.TxtLevel.Set(level.Level);
        Free.InitData(level, PassClaimType.Free);
        Pass.InitData(level, PassClaimType.Pass);
        Show(window.ShownPoints);
    }

    protected override void Frame()
    {
        if (shown != window.ShownPoints) Show(window.ShownPoints);
    }

    private void Show(float points)
    {
        shown = points;
        var next = TownPassRow.Rows[level.Level + 1];
        // The way to the piggy bank is no way to go.
        Sign.Show(points, level.TotalCount - level.Count, level.TotalCount, next.IsPiggy ? level.TotalCount : next.TotalCount);
        CurrLine.SetActive(TownPassRow.GetLevelByCount(points) == level);
        Free.Show(points >= level.TotalCount);
        Pass.Show(points >= level.TotalCount);
    }
}
