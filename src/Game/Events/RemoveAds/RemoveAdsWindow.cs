namespace Game;

/// <summary>Sells the pack that ends the advertisements. It opens once by itself.</summary>
public sealed class RemoveAdsWindow : UIWindowBase
{
    public TimeLeft Time = null!;

    public override void OnOpen()
    {
        ActivitiesRemoveAds.IsShowRemoveAd.Value = true;
        Time.Seconds = ActivitiesRemoveAds.Instance.GetSecondsLeft;
    }
}
