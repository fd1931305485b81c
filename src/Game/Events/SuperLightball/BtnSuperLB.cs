namespace Game;

/// <summary>The way to super light balls on the home page: a bar that each win fills, and a lost level may empty.</summary>
public sealed class BtnSuperLB : PointsButton
{
    private const float GrowTime = 0.5f, ShrinkTime = 1.5f;

    private int? shown;
    private int landed;
    private Tween? fill;

    public override void CheckData()
    {
        IsOpen = ActivitiesSuperLB.GetSuperLBOpen();
        if (!IsOpen) return;
        if (GetWinCount() == 0) landed = 0;
        var wins = Math.Max(0, ActivitiesSuperLB.Wins - GetWinCount() + landed);
        if (wins != shown) Show(wins);
    }

    public override int GetWinCount() => WinCounts.Get(nameof(ActivitiesSuperLB));

    public void OnClickBtn() => UIManager.OpenUIWindow<LightballSuperWindow>();

    protected override void TakePoint()
    {
        base.TakePoint();
        landed = Math.Min(landed + 1, GetWinCount());
    }

    private void Show(int wins)
    {
        const float Full = ActivitiesSuperLB.SuperLightballWinCount;
        var before = shown ?? ActivitiesSuperLB.Instance.SeenWins ?? wins;
        shown = ActivitiesSuperLB.Instance.SeenWins = wins;
        TxtTime.Set($"{wins}/{ActivitiesSuperLB.SuperLightballWinCount}");
        fill?.Kill();
        Bar.Amount = before / Full;
        fill = this.CountTo(before / Full, wins / Full, wins < before ? ShrinkTime : GrowTime, amount => Bar.Amount = amount).Ease(Ease.OutQuart);
    }
}
