namespace Game;

/// <summary>
/// The table of a contest. Everybody stands where the player saw them last, and then rows overtake each other until they are where they belong. While
/// the player's own row is out of sight, a copy of it stays at the lower edge.
/// </summary>
public sealed class StandingsTable : Component
{
    private const float ComeTime = 0.35f, Between = 0.03f, Pause = 0.6f, ShortestMove = 0.8f, LongestMove = 2.4f;

    /// <summary>Seconds for each place that the player has won or lost.</summary>
    private const float PlaceTime = 0.16f;

    /// <summary>How much larger the own row is while it overtakes others.</summary>
    private const float Lift = 0.05f;

    public ScrollView Scroll = null!;

    /// <summary>A row in the scroll view; there are as many as standings.</summary>
    public StandingCell ListCell = null!;

    /// <summary>Stays in sight.</summary>
    public StandingCell MineCell = null!;

    private readonly List<Row> rows = [];
    private Row? mine;
    private bool isFollowing;

    /// <summary>Room from one row to the next.</summary>
    public float Pitch { get; set; } = 136;

    /// <param name="standings">Best first.</param>
    /// <param name="lastCups">What the player saw everybody have the last time; empty for a first look.</param>
    public void InitData(IReadOnlyList<IStanding> standings, IReadOnlyDictionary<string, int> lastCups)
    {
        rows.Clear();
        Scroll.Content!.SetSize(Scroll.Content.Size with { Y = standings.Count * Pitch });
        ListCell.Fill(standings, (cell, standing) =>
        {
            cell.InitData(standing);
            rows.Add(new Row(cell, standing, rows.Count) { CupsBefore = lastCups.GetValueOrDefault(standing.ID, lastCups.Count == 0 ? standing.Cups : 0) });
        });
        var before = 0;
        foreach (var row in rows.OrderByDescending(static row => row.CupsBefore)) row.PlaceBefore = before++;
        mine = rows.Find(static row => row.Standing.IsMine);
        if (mine is not null) MineCell.InitData(mine.Standing);
        mine?.Cell.Object.SetAsLast();
        isFollowing = true;
        ShowAt(0);
        Run(Tell());
    }

    protected override void Created()
    {
        MineCell.Object.SetActive(false);
        Scroll.DragBegun += () => isFollowing = false;
    }

    protected override void LateFrame()
    {
        if (mine is not null) MineCell.Object.SetActive(!Scroll.Object.Rect!.Contains(mine.Cell.Object.Position));
    }

    private Steps Tell()
    {
        SlideIn();
        yield return Pause;
        if (!rows.Exists(static row => row.PlaceBefore != row.Place || row.CupsBefore != row.Standing.Cups)) yield break;
        var places = mine is null ? 0 : Math.Abs(mine.PlaceBefore - mine.Place);
        yield return Wait.For(this.CountTo(0, 1, Math.Clamp(places * PlaceTime, ShortestMove, LongestMove), ShowAt).Ease(Ease.InOutSine));
        if (mine is not null && mine.Place < mine.PlaceBefore) AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_get);
    }

    /// <summary>Rows in view come in from the right, one after another.</summary>
    private void SlideIn()
    {
        var (view, delay) = (Scroll.Object.Rect!, 0f);
        foreach (var row in rows.OrderBy(static row => row.PlaceBefore))
        {
            var rect = row.Cell.Object.Rect!;
            Tween.Kill(rect);
            rect.AnchoredPosition = rect.AnchoredPosition with { X = 0 };
            if (!view.Contains(row.Cell.Object.Position)) continue;
            rect.AnchoredPosition = rect.AnchoredPosition with { X = view.Size.X };
            rect.MoveXTo(0, ComeTime).Delay(delay).Ease(Ease.OutBack);
            delay += Between;
        }
    }

    /// <param name="part">0 is how it was, 1 how it is.</param>
    private void ShowAt(float part)
    {
        foreach (var row in rows)
        {
            var place = float.Lerp(row.PlaceBefore, row.Place, part);
            var rect = row.Cell.Object.Rect!;
            rect.AnchoredPosition = rect.AnchoredPosition with { Y = -(place + 0.5f) * Pitch };
            row.Cell.ShowPlace((int)MathF.Round(place), (int)float.Lerp(row.CupsBefore, row.Standing.Cups, part));
        }
        if (mine is null) return;
        var now = float.Lerp(mine.PlaceBefore, mine.Place, part);
        mine.Cell.Object.LocalScale = new Vector2(1 + (mine.Place == mine.PlaceBefore ? 0 : Lift * MathF.Sin(part * MathF.PI)));
        MineCell.ShowPlace((int)MathF.Round(now), (int)float.Lerp(mine.CupsBefore, mine.Standing.Cups, part));
        if (isFollowing) Follow(now);
    }

    /// <summary>Keeps the own row in the middle of the view, as far as the ends of the table allow.</summary>
    private void Follow(float place)
    {
        var view = Scroll.Object.Rect!.Size.Y;
        var beyond = rows.Count * Pitch - view;
        if (beyond > 0) Scroll.Place = new Vector2(0, 1 - Math.Clamp(((place + 0.5f) * Pitch - view / 2) / beyond, 0, 1));
    }

    private sealed record Row(StandingCell Cell, IStanding Standing, int Place)
    {
        public int PlaceBefore { get; set; }
        public int CupsBefore { get; init; }
    }
}
