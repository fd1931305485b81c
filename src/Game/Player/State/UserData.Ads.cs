namespace Game;

/// <summary>What is counted of advertisements.</summary>
public sealed partial class UserData
{
    private const string AdClass = "UserAdType", EveryAdClass = "ALL";

    private static readonly PlayerRecord AdShows = new("AdData"), AdConfig = new("AdConfig");

    /// <summary>The group by which the server gives the player other values than others.</summary>
    public string GetUserAdType() => Preferences.Get(AdClass) is { Length: > 0 } type ? type : EveryAdClass;

    public void SetUserAdType(string? type)
    {
        if (!string.IsNullOrEmpty(type)) Preferences.Set(AdClass, type);
    }

    /// <summary>The rules for each place, as JSON.</summary>
    public string? GetAdPosConfig() => AdConfig.Find("AdPosConfig");
    public void SetAdPosConfig(string config) => AdConfig.Save("AdPosConfig", config);

    /// <summary>Levels that came to an end.</summary>
    public int GetAdPosGamePlayTimes() => AdConfig.Int("AdPosGamePlayTimes");
    public void AddAdPosGamePlayTimes() => AdConfig.Count("AdPosGamePlayTimes");

    public int GetAdTotalPlayTimes() => AdConfig.Int("AdTotalPlayTimes");
    public void AddAdTotalPlayTimes() => AdConfig.Count("AdTotalPlayTimes");

    public void AddAdPosTodayShowTimes(AdPosType position, bool clean) => AdConfig.Count($"AdPosTodayShowTimes_{position}", clean);

    public int GetAdPosTotalShowTimes(AdPosType position) => AdShows.Int($"AdPosTotalShowTimes_{position}");
    public void AddAdPosTotalShowTimes(AdPosType position) => AdShows.Count($"AdPosTotalShowTimes_{position}");

    /// <summary>When it was last shown, in seconds since 1970.</summary>
    public int GetAdPosTimeStamp(AdPosType position) => AdConfig.Int($"AdPosTimeStamp_{position}");
    public void SetAdPosTimeStamp(AdPosType position) => AdConfig.Save($"AdPosTimeStamp_{position}", TimeServices.Instance.GetTimeStampSeconds());

    /// <summary>How many levels had come to an end when it was last shown.</summary>
    public int GetAdPosLastTimes(AdPosType position) => AdShows.Int($"AdPosLastTimes_{position}");
    public void SaveAdPosLastTimes(AdPosType position) => AdShows.Save($"AdPosLastTimes_{position}", GetAdPosGamePlayTimes());
}
