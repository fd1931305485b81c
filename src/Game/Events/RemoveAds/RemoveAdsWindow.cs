namespace Game;

/// <summary>Sells the pack that ends the advertisements. It opens once by itself.</summary>
public sealed class RemoveAdsWindow : UIWindowBase
{
    public Text TxtTime = null!;

    private int shown;

    public override void OnOpen() => ActivitiesRemoveAds.IsShowRemoveAd.Value = true;

    protected override void Frame()
    {
        var left = ActivitiesRemoveAds.Instance.GetSecondsLeft();
        if (left == shown) return;
        shown = left;
        TxtTime.Value = ActivitiesRemoveAds.Instance.GetRemoveAdsDateTime();
    }
}
