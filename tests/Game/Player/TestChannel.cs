namespace Game.Tests;

/// <summary>A platform that has all that a desktop lacks, and does nothing before a test tells it to.</summary>
internal sealed class TestChannel : Channel
{
    /// <summary>Where there are advertisements.</summary>
    public List<AdPosType> Ads { get; init; } = [];

    /// <summary>The place of each that was asked for.</summary>
    public List<AdPosType> Shown { get; } = [];

    /// <summary>Ends the one that runs.</summary>
    public Action<bool> EndAd { get; private set; } = null!;

    public int Opened { get; private set; }

    /// <summary>What the player felt.</summary>
    public List<string> Felt { get; } = [];

    public List<string> Counted { get; } = [];
    public List<string> Reports { get; } = [];
    public string Friends { get; init; } = "{}";

    public override void Open() => Opened++;
    public override void Vibrate(VibrationType type) => Felt.Add($"{type}");
    public override void Vibrate(float intensity, float sharpness, float duration) => Felt.Add(FormattableString.Invariant($"{duration}"));
    public override bool HasAd(AdPosType place) => Ads.Contains(place);

    public override void ShowAd(AdPosType place, bool isInterstitial, Action<bool> ended)
    {
        Shown.Add(place);
        EndAd = ended;
    }

    public override void Count(string what, string which, decimal amount) => Counted.Add($"{what} {which} {amount:0}");
    public override void Report(string message) => Reports.Add(message);
    public override void FindFriends(Action<string> found) => found(Friends);
}
