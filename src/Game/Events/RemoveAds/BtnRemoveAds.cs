namespace Game;

/// <summary>The offer to end the advertisements on the home page, and how long it lasts.</summary>
public sealed class BtnRemoveAds : EventButton
{
    private int shown;

    public override long SecondsLeft => ActivitiesRemoveAds.Instance.GetSecondsLeft();

    public override void CheckData()
    {
        IsOpen = ActivitiesRemoveAds.Instance.GetRemoveAdsOpen();
        if (!IsOpen || shown == SecondsLeft) return;
        shown = ActivitiesRemoveAds.Instance.GetSecondsLeft();
        TxtTime.Value = ActivitiesRemoveAds.Instance.GetRemoveAdsDateTime();
    }

    public void OnClickBtn() => UIManager.OpenUIWindow<RemoveAdsWindow>();
}
