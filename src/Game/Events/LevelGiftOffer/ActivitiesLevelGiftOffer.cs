namespace Game;

/// <summary>Packs for players who have come far. Each can be bought once, and stays on offer until then.</summary>
public sealed class ActivitiesLevelGiftOffer : Singleton<ActivitiesLevelGiftOffer>, ITimedEvent
{
    /// <summary>In one run of the game the offer doesn't open by itself once it was opened so often.</summary>
    private const int MostShows = 4;

    /// <summary>Levels of the packs that the player has seen on offer.</summary>
    public static readonly Saved<string> LevelGiftShowed = new(ITimedEvent.Record, "LevelGiftShowed");

    /// <summary>Levels of those that are bought.</summary>
    private static readonly Saved<string> LevelGiftGot = new(ITimedEvent.Record, "LevelGiftGot");

    private int showTimes;

    // The home page asks several times a second: what is on offer is looked up only when something has changed.
    private (int Level, string Got, string Showed)? known;
    private IReadOnlyList<LevelGiftOfferRow> onOffer = [];
    private bool hasNew;

    public string Button => "Scenes/Home/Events/LevelGiftOffer";
    public IEnumerable<(int Rank, Func<bool> Show)> PopUps => [(93, ShowNew)];

    /// <summary>What the player can buy now.</summary>
    public IReadOnlyList<LevelGiftOfferRow> GetClaimList()
    {
        var now = (Progress.SelectLevel.Value, LevelGiftGot.Value, LevelGiftShowed.Value);
        if (now == known) return onOffer;
        known = now;
        onOffer = [.. LevelGiftOfferRow.Rows.Where(static gift => gift.Level <= Progress.SelectLevel.Value && !LevelGiftGot.HasId($"{gift.Level}"))];
        hasNew = onOffer.Any(CheckIsNew);
        return onOffer;
    }

    /// <summary>The player hasn't seen this one on offer.</summary>
    public static bool CheckIsNew(LevelGiftOfferRow gift) => !LevelGiftShowed.HasId($"{gift.Level}");

    /// <summary>What comes next, or nothing.</summary>
    public static LevelGiftOfferRow? GetNextReward() => LevelGiftOfferRow.Rows.FirstOrDefault(static gift => gift.Level > Progress.SelectLevel.Value);

    /// <summary>The offer opens by itself for each new pack. Whoever has never paid is reminded once when coming back on a new day.</summary>
    public bool CheckAutoShow()
    {
        if (showTimes >= MostShows || GetClaimList().Count == 0) return false;
        return hasNew || showTimes == 0 && PurchaseManager.TotalPayCount.Value == 0 && GameEntry.LastLoginST > 0 && GameEntry.CheckLoginIsNewDay();
    }

    /// <summary>The player sees what is on offer.</summary>
    public void NoteShown()
    {
        showTimes++;
        foreach (var gift in GetClaimList()) LevelGiftShowed.AddId($"{gift.Level}");
    }

    public void Bought(ProductRow product)
    {
        if (LevelGiftOfferRow.Rows.FirstOrDefault(gift => gift.BuyID == product.ID) is { } gift) LevelGiftGot.AddId($"{gift.Level}");
    }

    public bool CheckIsCanSkip() => !CheckAutoShow();

    private bool ShowNew() => CheckAutoShow() && UIManager.OpenUIWindow<LevelGiftOfferWindow>() is not null;
}
