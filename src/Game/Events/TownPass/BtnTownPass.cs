namespace Game;

/// <summary>The town pass on the home page. Its bar fills with the points of the running level.</summary>
public sealed class BtnTownPass : PointsButton
{
    private const float FillTime = 0.5f;

    private (TownPassMonth Month, int Points, int Seconds)? shown;
    private int landed;
    private Tween? fill;

    private static ActivitiesTownPass Pass => ActivitiesTownPass.Instance;

    public override long SecondsLeft => Pass.GetSecondsLeft();

    public override void CheckData()
    {
        IsOpen = ActivitiesTownPass.GetTownPassOpen();
        if (!IsOpen) return;
        if (GetWinCount() == 0) landed = 0;
        var (month, left) = (Pass.GetTownPass(), Pass.GetSecondsLeft());
        var now = (month, month.TotalCount.Value - GetWinCount() + landed, left);
        SuccIcon.SetActive(Pass.CheckCanClaim());
        if (now == shown) return;
        ShowPoints(now.Item2, isAni: shown is { } before && before.Points < now.Item2);
        TxtTime.Value = Pass.GetTownPassDateTime();
        shown = now;
    }

    public override int GetWinCount() => WinCounts.Get(nameof(ActivitiesTownPass));

    public void OnClickBtn() => UIManager.OpenUIWindow<TownPassWindow>();

    protected override void TakePoint()
    {
        base.TakePoint();
        landed = Math.Min(landed + 1, GetWinCount());
    }

    private void ShowPoints(int points, bool isAni)
    {
        var level = TownPassRow.GetLevelByCount(points);
        var part = level.GetCount(points) / level.Count;
        fill?.Kill();
        if (isAni) fill = this.CountTo(Bar.Amount, part, FillTime, amount => Bar.Amount = amount).Ease(Ease.OutQuart);
        else Bar.Amount = part;
    }
}
