namespace Game;

/// <summary>The button of an event with a track of rewards. Its bar fills with the points for the next mark, as they land on it.</summary>
public abstract class TrackButton : PointsButton
{
    private const float FillTime = 0.5f, DrainTime = 1.5f;

    private int? shown;
    private int lookedAt = -1;
    private int landed;
    private Tween? fill;

    /// <summary>A reward can be taken. Asked once a second.</summary>
    protected abstract bool CheckCanClaim();

    /// <summary>How many points the player has for the next mark, and how many it takes.</summary>
    protected abstract (int Count, int Total) GetStep(int points);

    /// <param name="points">All that the player has; those that still fly are not seen yet.</param>
    protected void ShowPoints(int points)
    {
        if (lookedAt != (int)Clock.Now) SuccIcon.SetActive(CheckCanClaim());
        lookedAt = (int)Clock.Now;
        if (GetWinCount() == 0) landed = 0;
        points += landed - GetWinCount();
        if (points == shown) return;
        var time = shown < points ? FillTime : DrainTime;
        var (isFirst, before) = (shown is null, Bar.Amount);
        StartFrom(points);
        if (!isFirst) fill = this.CountTo(before, Bar.Amount, time, amount => Bar.Amount = amount).Ease(Ease.OutQuart);
    }

    /// <summary>Shows so many points at once. What is shown next goes on from there.</summary>
    protected void StartFrom(int points)
    {
        var (count, total) = GetStep(points);
        fill?.Kill();
        Bar.Amount = (float)count / total;
        shown = points;
        ShowStep(count, total);
    }

    /// <summary>The same points make another step now.</summary>
    protected void ForgetPoints() => shown = null;

    protected virtual void ShowStep(int count, int total) { }

    protected override void TakePoint()
    {
        base.TakePoint();
        landed = Math.Min(landed + 1, GetWinCount());
    }
}
