namespace Game;

/// <summary>A level on the track of the town pass, with a reward on each side. The way leads on from it to the next.</summary>
public sealed class TownListCell : Component
{
    public TownPassReward Free = null!, Pass = null!;
    public Text TxtLevel = null!;

    /// <summary>The sign with the number, before and after the level is complete.</summary>
    public SceneObject LvBgNormal = null!, LvBgGot = null!;

    /// <summary>The part of the way that the player has gone: half of it leads to the sign, and half on to the next.</summary>
    public Image BarIn = null!, BarOut = null!;

    /// <summary>Goes across the track before the level that the player is on.</summary>
    public SceneObject CurrLine = null!;

    private TownPassWindow window = null!;
    private TownPassRow level = null!;
    private float shown;

    public void InitData(TownPassRow row, TownPassWindow track)
    {
        (level, window) = (row, track);
        TxtLevel.Set(level.Level);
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
        var isReached = points >= level.TotalCount;
        BarIn.Amount = isReached ? 1 : GetPart(level) * 2 - 1;
        BarOut.Amount = isReached ? GetPart(TownPassRow.Rows[level.Level + 1]) * 2 : 0;
        LvBgGot.SetActive(isReached);
        LvBgNormal.SetActive(!isReached);
        CurrLine.SetActive(TownPassRow.GetLevelByCount(points) == level);
        Free.Show(isReached);
        Pass.Show(isReached);

        float GetPart(TownPassRow row) => row.IsPiggy ? 1 : (points - (row.TotalCount - row.Count)) / row.Count;
    }
}
