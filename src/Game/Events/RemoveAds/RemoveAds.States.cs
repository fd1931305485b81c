using Gallery;

namespace Game;

/// <summary>What tools/gallery shows of the offer to end the advertisements.</summary>
internal static class RemoveAdsStates
{
    public static void Offer()
    {
        AdsService.IsShowInterstitialAd.Value = true;
        ActivitiesRemoveAds.Instance.Begin();
        UIManager.OpenUIWindow<RemoveAdsWindow>();
    }
}
