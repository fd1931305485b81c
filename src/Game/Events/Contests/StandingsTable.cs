namespace Game;

/// <summary>
/// The table of a contest. Everybody stands where the player saw them last; then cups come in, and rows overtake each other. While the place of the
/// player's own row lies below what is seen, the row waits at the lower edge.
/// </summary>
public sealed class StandingsTable : Component
{
    private const float Delay = 0.7f, GrowTime = 1.8f, ComeTime = 0.35f, Between = 0.03f, JumpTime = 0.4f;

    /// <summary>Part of its way that a row goes in a frame.</summary>
    private const float Haste = 0.14f;

    /// <summary>How much larger the own row is while it overtakes others.</summary>
    private const float Lift = 0.018f;

    private readonly List<StandingCell> rows = [];
    private Vector2 size;
    private Tween? jump;
    private float time;
    private bool isFollowing, isClimbing;

    public ScrollView Scroll = null!;

    /// <summary>The row that all others are copies of.</summary>
    public StandingCell ListCell = null!;

    /// <summary>Cups came in, and maybe somebody has got to another place.</summary>
    public event Action? Changed;

    /// <summary>Room from one row to the next.</summary>
    public float Pitch { get; set; } = 136;

    /// <summary>So many of the first have their places elsewhere.</summary>
    public int Skipped { get; set; }

    /// <summary>What is shown is how it is.</summary>
    public bool IsAtRest { get; private set; } = true;

    /// <summary>The player's row, if they take part.</summary>
    public StandingCell? Mine { get; private set; }

    /// <summary>How far the table can be moved.</summary>
    private float Beyond => Math.Max(0, Scroll.Content!.Size.Y - Scroll.Object.Rect!.Size.Y);

    /// <param name="standings">Best first.</param>
    /// <param name="lastCups">What the player saw everybody have the last time; from now on, these.</param>
    public void InitData(IReadOnlyList<IStanding> standings, LastCups lastCups)
    {
        var seen = lastCups.Read();
        // This row may be somebody else's now.
        Mine?.Object.Swell = 1;
        rows.Clear();
        ListCell.Fill(standings, (row, standing) =>
        {
            rows.Add(row);
            var cups = seen.GetValueOrDefault(standing.ID, seen.Count == 0 ? standing.Cups : 0);
            row.InitData(standing, rows.Count, Math.Min(cups, standing.Cups));
        });
        lastCups.Save(standings);
        Mine = rows.Find(static row => row.Standing.IsMine);
        Mine?.Object.SetAsLast();
        Scroll.Content!.SetSize(Scroll.Content.Size with { Y = Math.Max(0, standings.Count - Skipped) * Pitch });
        (time, IsAtRest, isFollowing) = (0, false, true);
        Rank();
        isClimbing = Mine?.Place > Mine?.LastPlace;
        foreach (var row in rows) row.Y = PlaceOf(row);
        Follow();
        Put();
        SlideIn();
    }

    /// <summary>Who has a place now, 1 being the first; null when there are not so many.</summary>
    public StandingCell? At(int place) => place <= rows.Count ? rows[place - 1] : null;

    /// <summary>Leads from the row that waits at the edge to its place.</summary>
    /// <returns>False when the row stands there already.</returns>
    public bool GoTo(StandingCell row)
    {
        if (!row.IsWaiting) return false;
        jump?.Kill();
        jump = this.CountTo(Scroll.Place.Y, MiddleOf(row), JumpTime, place => Scroll.Place = new Vector2(0, place)).Ease(Ease.OutQuart);
        return true;
    }

    protected override void Created()
    {
        Scroll.Changed += Put;
        Scroll.DragBegun += () =>
        {
            jump?.Kill();
            isFollowing = false;
        };
    }

    protected override void Frame()
    {
        if (Scroll.Object.Rect!.Size != size) Put();
        if (IsAtRest) return;
        time += Clock.Delta;
        var part = Math.Clamp((time - Delay) / GrowTime, 0, 1);
        var place = Mine?.Place;
        foreach (var row in rows) row.ShowPart(Easing.At(Ease.InOutSine, part));
        Rank();
        IsAtRest = part >= 1;
        foreach (var row in rows)
        {
            var way = PlaceOf(row) - row.Y;
            row.Y = Math.Abs(way) < 0.5f ? PlaceOf(row) : row.Y + way * Haste;
            IsAtRest &= row.Y == PlaceOf(row);
        }
        if (Mine?.Place < place) AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_show);
        if (Mine is not null) Mine.Object.Swell = 1 + (isClimbing ? Lift * MathF.Sin(part * MathF.PI) : 0);
        if (isFollowing) Follow();
        Put();
        Changed?.Invoke();
    }

    // Of those who have the same, the server knows who is ahead.
    private void Rank()
    {
        rows.Sort(static (a, b) => a.Cups != b.Cups ? b.Cups.CompareTo(a.Cups) : a.LastPlace.CompareTo(b.LastPlace));
        for (var i = 0; i < rows.Count; i++) rows[i].Place = i + 1;
    }

    /// <summary>Distance from the start of the table. Who has a place elsewhere goes out of the picture above it.</summary>
    private float PlaceOf(StandingCell row) => row.Place > Skipped ? (row.Place - 1 - Skipped) * Pitch : -Pitch;

    /// <summary>Where the view has a row in its middle, as far as the ends of the table allow.</summary>
    private float MiddleOf(StandingCell row) =>
        Beyond <= 0 ? 1 : 1 - Math.Clamp((row.Y + (Pitch - Scroll.Object.Rect!.Size.Y) / 2) / Beyond, 0, 1);

    private void Follow()
    {
        if (Mine is not null) Scroll.Place = new Vector2(0, MiddleOf(Mine));
    }

    private void Put()
    {
        var (content, view) = (Scroll.Content!, Scroll.Object.Rect!);
        size = view.Size;
        var lowest = content.Object.LocalPosition.Y + content.Max.Y - view.Min.Y - Pitch;
        foreach (var row in rows)
        {
            row.IsWaiting = row == Mine && row.Place > Skipped && row.Y > lowest + 1;
            row.Object.SetActive(row.Y > -Pitch);
            var rect = row.Object.Rect!;
            rect.AnchoredPosition = rect.AnchoredPosition with { Y = -(row.IsWaiting ? lowest : row.Y) - Pitch / 2 };
        }
    }

    /// <summary>Rows in view come in from the right, one after another.</summary>
    private void SlideIn()
    {
        var (view, delay) = (Scroll.Object.Rect!, 0f);
        foreach (var row in rows)
        {
            var rect = row.Object.Rect!;
            Tween.Kill(rect);
            rect.AnchoredPosition = rect.AnchoredPosition with { X = 0 };
            if (!view.Contains(row.Object.Position)) continue;
            rect.AnchoredPosition = rect.AnchoredPosition with { X = view.Size.X };
            rect.MoveXTo(0, ComeTime).Delay(delay).Ease(Ease.OutBack);
            delay += Between;
        }
    }
}
