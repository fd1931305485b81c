namespace Game;

/// <summary>The offer to end the advertisements on the home page, and how long it lasts.</summary>
public sealed class BtnRemoveAds : EventButton
{
    public override long SecondsLeft => ActivitiesRemoveAds.Instance.GetSecondsLeft();

    public override void CheckData()
    {
        IsOpen = ActivitiesRemoveAds.Instance.GetRemoveAdsOpen();
        if (IsOpen) ShowTimeLeft();
    }

    public void OnClickBtn() => UIManager.OpenUIWindow<RemoveAdsWindow>();
}
