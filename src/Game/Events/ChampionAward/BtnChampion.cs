namespace Game;

/// <summary>The champion's dive on the home page. Its bar fills with the wins for the next chest.</summary>
public sealed class BtnChampion : TrackButton
{
    public override int GetWinCount() => WinCounts.Get(nameof(ActivitiesChampionAward));

    public override void CheckData()
    {
        IsOpen = ActivitiesChampionAward.CheckIsShow();
        if (IsOpen) ShowPoints(ActivitiesChampionAward.ChampionCount.Value);
    }

    public void OnClickBtn() => UIManager.OpenUIWindow<ChampionAwardWindow>();

    protected override bool CheckCanClaim() => ActivitiesChampionAward.Instance.CheckCanClaim();

    protected override (int Count, int Total) GetStep(int points)
    {
        var next = ChampionAwardRow.GetNext(points);
        return (points - next.LastCount, next.Count - next.LastCount);
    }

    protected override void ShowStep(int count, int total) => TxtTime.Value = $"{count}/{total}";
}
