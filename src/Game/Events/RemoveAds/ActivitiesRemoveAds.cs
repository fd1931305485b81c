namespace Game;

/// <summary>
/// Offers a pack that ends the advertisements, to players who have seen one and not paid as much yet: every other day, to the end of that day in UTC.
/// </summary>
public sealed class ActivitiesRemoveAds : Singleton<ActivitiesRemoveAds>, ITimedEvent
{
    public const string Product = "RemoveAD_499";
    private const int Day = 24 * 60 * 60;

    /// <summary>When it was first on offer, in seconds since 1970.</summary>
    private static readonly Saved<string> RemoveAdID = new(ITimedEvent.Record, "RemoveAdID");

    /// <summary>It has been opened once.</summary>
    public static readonly Saved<bool> IsShowRemoveAd = new(ITimedEvent.Record, "IsShowRemoveAd");

    private int endTime;
    private bool isOffered;

    public string Button => "Scenes/Home/Events/RemoveAds";
    public IEnumerable<(int Rank, Func<bool> Show)> PopUps => [(97, ShowOnce)];

    public bool GetRemoveAdsOpen()
    {
        // A new day has begun while the game was running.
        if (endTime > 0 && GetSecondsLeft() < 0) Begin();
        return isOffered;
    }

    public int GetSecondsLeft() => TimeServices.Instance.GetSecondsUntil(endTime);

    /// <summary>Decides for the whole day.</summary>
    public void Begin()
    {
        var now = TimeServices.Instance.GetTimeStampSeconds();
        endTime = TimeServices.Instance.GetUtcDayEndTimeStamp();
        isOffered = false;
        if (PurchaseManager.TotalPayCount.Value >= (float)ProductRow.Get(Product).Price) return;
        if (RemoveAdID.Value == "" && AdsService.IsShowInterstitialAd.Value) RemoveAdID.Value = $"{now}";
        isOffered = int.TryParse(RemoveAdID.Value, out var first) && (now - first) / Day % 2 == 0;
    }

    public void Clear() => (endTime, isOffered) = (0, false);

    /// <summary>Whatever was paid counts.</summary>
    public void Bought(ProductRow product) => Begin();

    public bool CheckIsCanSkip() => IsShowRemoveAd.Value || !GetRemoveAdsOpen();

    private bool ShowOnce() => !CheckIsCanSkip() && UIManager.OpenUIWindow<RemoveAdsWindow>() is not null;
}
