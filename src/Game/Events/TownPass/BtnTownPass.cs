namespace Game;

/// <summary>The town pass on the home page.</summary>
public sealed class BtnTownPass : TrackButton
{
    private static ActivitiesTownPass Pass => ActivitiesTownPass.Instance;

    public override long SecondsLeft => Pass.GetSecondsLeft();

    public override void CheckData()
    {
        IsOpen = ActivitiesTownPass.GetTownPassOpen();
        if (!IsOpen) return;
        ShowPoints(Pass.GetTownPass().TotalCount.Value);
        ShowTimeLeft();
    }

    public override int GetWinCount() => WinCounts.Get(nameof(ActivitiesTownPass));

    public void OnClickBtn() => UIManager.OpenUIWindow<TownPassWindow>();

    protected override bool CheckCanClaim() => Pass.CheckCanClaim();

    protected override (int Count, int Total) GetStep(int points)
    {
        var level = TownPassRow.GetLevelByCount(points);
        return ((int)level.GetCount(points), level.Count);
    }
}
