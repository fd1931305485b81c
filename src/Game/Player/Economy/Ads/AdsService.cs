using System.Text.Json;

namespace Game;

/// <summary>Knows the rules for advertisements, and counts those that the <see cref="Channel"/> shows. A desktop has none, so none is offered.</summary>
public sealed class AdsService : Singleton<AdsService>
{
    private const string Platform = "gp", Rewarded = "rv", EveryGroup = "ALL";

    /// <summary>The rules for each place, as JSON.</summary>
    public static readonly Saved<string> AdPosConfig = new("AdConfig", "AdPosConfig") { Setting = "ad_pos" };

    /// <summary>Levels that came to an end.</summary>
    public static readonly Saved<int> GamePlayTimes = new("AdConfig", "AdPosGamePlayTimes");

    /// <summary>The player has seen an advertisement between levels.</summary>
    public static readonly Saved<bool> IsShowInterstitialAd = new("ActivitieData", "IsShowInsterAd");

    private static readonly Saved<int> TotalPlayTimes = new("AdConfig", "AdTotalPlayTimes");
    private static readonly SavedEach<AdPosType, int> TodayShowTimes = new("AdConfig", "AdPosTodayShowTimes_");

    private static readonly SavedEach<AdPosType, int> TotalShowTimes = new("AdData", "AdPosTotalShowTimes_")
    {
        Wire = "AdPosData.", Merge = Merge.Ours, IsAlwaysSent = true, Travelling = Enum.GetValues<AdPosType>()
    };

    /// <summary>Only the server asks for it; nothing here counts it yet.</summary>
    private static readonly Saved<int> RewardShowTimes = new("ConfigData", "RewardADShowTimes") { Wire = "AdsRewardTimes", Merge = Merge.Ours, IsAlwaysSent = true };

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
            adPosAllConfig = new AdPosAllConfig(null, null, null);
        }
    }

    /// <summary>Counts the shows of a new day from the first.</summary>
    public static void CleanTodayTimes()
    {
        foreach (var position in Enum.GetValues<AdPosType>()) TodayShowTimes[position].Value = 0;
    }

    /// <summary>The player can be offered one here now.</summary>
    public bool GetAdPosIsShowByType(AdPosType position) => Channel.Current.HasAd(position);

    /// <summary>The rules know the place, and the player hasn't paid enough to be spared.</summary>
    public bool GetAdPosIsHaveByType(AdPosType position)
    {
        if (GetAdPosConfigByType(position) is not { } rules) return false;
        var threshold = StaticFuns.StrToFloat(GetAdPosValueByStr(rules.RemovedByPaying));
        return threshold <= 0 || PurchaseManager.TotalPayCount.Value < threshold;
    }

    /// <summary>How often it was shown today.</summary>
    public static int GetAdPosTodayShowTimes(AdPosType position) => TodayShowTimes[position].Value;

    /// <summary>How often a day.</summary>
    public int GetMaxTimesPerDay(AdPosType position) => StaticFuns.StrToInt(GetAdPosValueByStr(GetAdPosConfigByType(position)?.MaxNum));

    /// <summary>By how much levels have more moves.</summary>
    public float GetAdPosGameMoveValue() => Factor(adPosAllConfig?.MoveConfig);

    /// <summary>By how much won levels pay more.</summary>
    public float GetAdPosWinRewardValue() => Factor(adPosAllConfig?.WinRewardConfig);

    public void LoadAdVideo()
    {
        EngineLog.Info("LoadAdVideo ");
        Channel.Current.LoadAds();
    }

    /// <param name="callBack">Hears once whether the advertisement was seen, or never.</param>
    public void ShowAdPosVideo(AdPosType position, Action<bool>? callBack)
    {
        TodayShowTimes[position].Value++;
        TotalShowTimes[position].Value++;
        TimeStamps[position].Value = TimeServices.Instance.GetTimeStampSeconds();
        TotalPlayTimes.Value++;
        LastTimes[position].Value = GamePlayTimes.Value;
        var isInterstitial = GetAdPosConfigByType(position) is { } rules && rules.AdType != Rewarded;
        if (isInterstitial) IsShowInterstitialAd.Value = true;
        Channel.Current.ShowAd(position, isInterstitial, isSeen =>
        {
            callBack?.Invoke(isSeen);
            callBack = null;
        });
    }

    private static float Factor(string? list) => StaticFuns.StrToFloat(GetAdPosValueByStr(list)) is var value and not 0 ? value : 1;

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
