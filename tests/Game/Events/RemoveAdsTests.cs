namespace Game.Tests;

/// <summary>The pack that ends advertisements is on offer every other day, to those who have seen one.</summary>
public sealed class RemoveAdsTests : GameTest
{
    private static ActivitiesRemoveAds Offer => ActivitiesRemoveAds.Instance;

    [Fact]
    public void ItIsOnOfferEveryOtherDayUntilItIsPaid()
    {
        Assert.False(IsOpenAt("2027-03-01 10:00"));
        AdsService.IsShowInterstitialAd.Value = true;
        Assert.True(IsOpenAt("2027-03-01 10:00"));
        Assert.True(IsOpenAt("2027-03-02 09:00"));
        // What was decided holds for the day; the next one decides anew, also while the game runs.
        TravelTo("2027-03-02 23:59");
        Assert.Equal((true, 59), (Offer.GetRemoveAdsOpen(), Offer.GetSecondsLeft()));
        Assert.False(IsOpenAt("2027-03-02 11:00"));
        TravelTo("2027-03-03 11:00");
        Assert.True(Offer.GetRemoveAdsOpen());
        PurchaseManager.TotalPayCount.Value = (float)ProductRow.Get(ActivitiesRemoveAds.Product).Price;
        Offer.Bought(ProductRow.Get(ActivitiesRemoveAds.Product));
        Assert.False(Offer.GetRemoveAdsOpen());
    }

    private static bool IsOpenAt(string time)
    {
        TravelTo(time);
        Offer.Begin();
        return Offer.GetRemoveAdsOpen();
    }
}
