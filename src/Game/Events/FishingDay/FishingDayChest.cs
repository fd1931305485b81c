namespace Game;

/// <summary>A chest beside the bar of the fishing day. It is gone when it was taken.</summary>
public sealed class FishingDayChest : Component
{
    public Text TxtCount = null!;

    /// <summary>It can be taken.</summary>
    public SceneObject FxClaim = null!;

    /// <summary>1, 2 and 3.</summary>
    public int Level { get; set; } = 1;

    public FishingDayLevel Data => ActivitiesFishingDay.Instance.Levels[Level - 1];

    /// <param name="barWidth">The chest stands where the bar ends when there are enough fish for it.</param>
    public void Refresh(float barWidth)
    {
        Object.LocalPosition = Object.LocalPosition with { X = barWidth * Data.Count / ActivitiesFishingDay.Instance.MaxFishCount - barWidth / 2 };
        Object.SetActive(!ActivitiesFishingDay.IsGot(Data));
        FxClaim.SetActive(ActivitiesFishingDay.Instance.IsWaiting(Data));
        TxtCount.Value = $"{Data.Count}";
    }
}
