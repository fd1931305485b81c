namespace Game;

/// <summary>The way to super light balls on the home page: a bar that each win fills, and a lost level may empty.</summary>
public sealed class BtnSuperLB : TrackButton
{
    public override void CheckData()
    {
        IsOpen = ActivitiesSuperLB.GetSuperLBOpen();
        if (!IsOpen) return;
        if (ActivitiesSuperLB.Instance.IsEmptied) StartFrom(ActivitiesSuperLB.SuperLightballWinCount);
        ActivitiesSuperLB.Instance.IsEmptied = false;
        ShowPoints(ActivitiesSuperLB.Wins);
    }

    public override int GetWinCount() => WinCounts.Get(nameof(ActivitiesSuperLB));

    public void OnClickBtn() => UIManager.OpenUIWindow<LightballSuperWindow>();

    /// <summary>The balls come by themselves.</summary>
    protected override bool CheckCanClaim() => false;

    protected override (int Count, int Total) GetStep(int points) => (points, ActivitiesSuperLB.SuperLightballWinCount);

    protected override void ShowStep(int count, int total) => TxtTime.Value = $"{count}/{total}";
}
