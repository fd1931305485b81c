namespace Game;

/// <summary>The town pass on the home page. Its bar goes on from what the window showed last, and stays full until that has shown the rest.</summary>
public sealed class BtnTownPass : TrackButton
{
    private int seen;

    private static ActivitiesTownPass Pass => ActivitiesTownPass.Instance;

    public override long SecondsLeft => Pass.GetSecondsLeft();

    public override void CheckData()
    {
        IsOpen = ActivitiesTownPass.GetTownPassOpen();
        if (!IsOpen) return;
        var month = Pass.GetTownPass();
        if (seen != month.ShowCount.Value) ForgetPoints();
        seen = month.ShowCount.Value;
        ShowPoints(month.TotalCount.Value);
        ShowTimeLeft();
    }

    public override int GetWinCount() => WinCounts.Get(nameof(ActivitiesTownPass));

    public void OnClickBtn() => UIManager.OpenUIWindow<TownPassWindow>();

    protected override bool CheckCanClaim() => Bar.Amount >= 1 && Pass.GetTownPass().HasNews || Pass.CheckCanClaim();

    protected override (int Count, int Total) GetStep(int points)
    {
        var level = TownPassRow.GetLevelByCount(seen);
        return (Math.Clamp((int)level.GetCount(seen) + points - seen, 0, level.Count), level.Count);
    }
}
