/*
 * Shows the button only while the day is open and a chest is left. CheckData asks
 * GetFishingDayOpen first, since that call begins a new day when the old one has run out, and the
 * fish are read after it.
 */
namespace Game;

/// <summary>The fishing day on the home page. Its bar fills with the fish for the next chest.</summary>
public sealed class BtnFishingDay : TrackButton
{
    private static ActivitiesFishingDay Fishing => ActivitiesFishingDay.Instance;

    public override long SecondsLeft => Fishing.GetSecondsLeft();

    public override void CheckData()
    {
        IsOpen = Fishing.GetFishingDayOpen() && !Fishing.GetIsComplete();
        if (!IsOpen) return;
        ShowPoints(Fishing.GetFishCount());
        ShowTimeLeft();
    }

    public override int GetWinCount() => WinCounts.Get(nameof(ActivitiesFishingDay));

    public void OnClickBtn() => UIManager.OpenUIWindow<FishingDayWindow>();

    protected override bool CheckCanClaim() => !ActivitiesFishingDay.IsGivenLife || Fishing.CheckCanClaim();

    protected override (int Count, int Total) GetStep(int points)
    {
        // With 7 fish the next chest takes 10 and the last took 5, giving 2 of 5. At 15 no chest
        // matches, and the fallback gives 5 of 5.
        var next = Fishing.Levels.FirstOrDefault(level => points < level.Count) ?? Fishing.Levels[^1];
        var last = next.Level > 1 ? Fishing.Levels[next.Level - 2].Count : 0;
        return (points - last, next.Count - last);
    }
}
