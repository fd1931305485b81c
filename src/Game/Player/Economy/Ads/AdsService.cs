using System.Text.Json;

namespace Game;

/// <summary>Knows the rules for advertisements and counts them. There is nobody who shows any, so none is ever offered.</summary>
public sealed class AdsService : Singleton<AdsService>
{
    private const string Platform = "gp", Rewarded = "rv", EveryGroup = "ALL";

    /// <summary>The rules for each place, as JSON.</summary>
    public static readonly Saved<string> AdPosConfig = new("AdConfig", "AdPosConfig") { Setting = "ad_pos" };

    /// <summary>Levels that came to an end.</summary>
    public static readonly Saved<int> GamePlayTimes = new("AdConfig", "AdPosGamePlayTimes");

    private static readonly Saved<int> TotalPlayTimes = new("AdConfig", "AdTotalPlayTimes");
    private static readonly Saved<bool> IsShowInterstitialAd = new("ActivitieData", "IsShowInsterAd");
    private static readonly SavedEach<AdPosType, int> TodayShowTimes = new("AdConfig", "AdPosTodayShowTimes_");

    private static readonly SavedEach<AdPosType, int> TotalShowTimes = new("AdData", "AdPosTotalShowTimes_")
    {
        Wire = "AdPosData.", Merge = Merge.Ours, Travelling = Enum.GetValues<AdPosType>()
    };

    /// <summary>When it was last shown, in seconds since 1970.</summary>
    private static readonly SavedEach<AdPosType, int> TimeStamps = new("AdConfig", "AdPosTimeStamp_");

    /// <summary>How many levels had come to an end when it was last shown.</summary>
    private static readonly SavedEach<AdPosType, int> LastTimes = new("AdData", "AdPosLastTimes_");

    private AdPosAllConfig? adPosAllConfig;

    /// <summary>The group by which the server gives the player other values than others.</summary>
    public static string UserAdType
    {
        get => Preferences.Get("UserAdType") is { Length: > 0 } type ? type : EveryGroup;
        set => Preferences.Set("UserAdType", value);
    }

    /// <summary>Reads the rules that were last saved. What comes later holds from the next start on.</summary>
    public void InitAdPosConfig()
    {
        if (adPosAllConfig is not null || AdPosConfig.Value == "") return;
        try
        {
            adPosAllConfig = JsonSerializer.Deserialize<AdPosAllConfig>(AdPosConfig.Value);
        }
        catch (JsonException error)
        {
            EngineLog.Warning($"The rules for advertisements can't be read: {error.Message}");
            adPosAllConfig = new AdPosAllConfig(null, null);
        }
    }

    /// <summary>Counts the shows of a new day from the first.</summary>
    public static void CleanTodayTimes()
    {
        foreach (var position in Enum.GetValues<AdPosType>()) TodayShowTimes[position].Value = 0;
    }

    public bool GetAdPosIsShowByType(AdPosType position) => false;

    /// <summary>How often a day.</summary>
    public int GetMaxTimesPerDay(AdPosType position) => StaticFuns.StrToInt(GetAdPosValueByStr(GetAdPosConfigByType(position)?.MaxNum));

    /// <summary>By how much levels have more moves.</summary>
    public float GetAdPosGameMoveValue() =>
        StaticFuns.StrToFloat(GetAdPosValueByStr(adPosAllConfig?.MoveConfig)) is var value and not 0 ? value : 1;

    /// <param name="callBack">Hears only in a developer's game that the advertisement was seen.</param>
    public void ShowAdPosVideo(AdPosType position, Action<bool>? callBack)
    {
        TodayShowTimes[position].Value++;
        TotalShowTimes[position].Value++;
        TimeStamps[position].Value = TimeServices.Instance.GetTimeStampSeconds();
        TotalPlayTimes.Value++;
        LastTimes[position].Value = GamePlayTimes.Value;
        if (GetAdPosConfigByType(position) is { } rules && rules.AdType != Rewarded) IsShowInterstitialAd.Value = true;
        if (GameEntry.IsOpenDebug) callBack?.Invoke(true);
    }

    private AdPosCellConfig? GetAdPosConfigByType(AdPosType position)
    {
        InitAdPosConfig();
        return adPosAllConfig?.PosList?.FirstOrDefault(rules => rules.AdPosId == position && rules.Platform == Platform);
    }

    // "ALL,1;B,1.5" holds a value for each group of players.
    private static string? GetAdPosValueByStr(string? list)
    {
        var group = UserAdType;
        return list?.Split(';').Select(static item => item.Split(',')).FirstOrDefault(item => item.Length > 1 && item[0] == group)?[1];
    }
}
