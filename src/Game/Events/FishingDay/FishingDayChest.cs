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

    public void Refresh()
    {
        Object.SetActive(!ActivitiesFishingDay.IsGot(Data));
        FxClaim.SetActive(ActivitiesFishingDay.Instance.IsWaiting(Data));
        TxtCount.Value = $"{Data.Count}";
    }
}
