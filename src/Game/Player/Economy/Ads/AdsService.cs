using System.Text.Json;

namespace Game;

/// <summary>Knows the rules for advertisements and counts them. There is nobody who shows any, so none is ever offered.</summary>
public sealed class AdsService : Singleton<AdsService>
{
    private const string Platform = "gp", Rewarded = "rv";

    private AdPosAllConfig? adPosAllConfig;

    /// <summary>Reads the rules that were last saved. What comes later holds from the next start on.</summary>
    public void InitAdPosConfig()
    {
        if (adPosAllConfig is not null || UserData.Instance.GetAdPosConfig() is not { } text) return;
        try
        {
            adPosAllConfig = JsonSerializer.Deserialize<AdPosAllConfig>(text);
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
        foreach (var position in Enum.GetValues<AdPosType>()) UserData.Instance.AddAdPosTodayShowTimes(position, clean: true);
    }

    public bool GetAdPosIsShowByType(AdPosType position) => false;

    /// <summary>How often a day.</summary>
    public int GetMaxTimesPerDay(AdPosType position) => StaticFuns.StrToInt(GetAdPosValueByStr(GetAdPosConfigByType(position)?.max_num));

    /// <summary>By how much levels have more moves.</summary>
    public float GetAdPosGameMoveValue() =>
        StaticFuns.StrToFloat(GetAdPosValueByStr(adPosAllConfig?.moveConfig)) is var value and not 0 ? value : 1;

    /// <param name="callBack">Hears only in a developer's game that the advertisement was seen.</param>
    public void ShowAdPosVideo(AdPosType position, Action<bool>? callBack)
    {
        var user = UserData.Instance;
        user.AddAdPosTodayShowTimes(position, clean: false);
        user.AddAdPosTotalShowTimes(position);
        user.SetAdPosTimeStamp(position);
        user.AddAdTotalPlayTimes();
        user.SaveAdPosLastTimes(position);
        if (GetAdPosConfigByType(position) is { } rules && rules.ad_type != Rewarded) user.SaveShowInsterAd();
        if (GameEntry.isOpenDebug) callBack?.Invoke(true);
    }

    private AdPosCellConfig? GetAdPosConfigByType(AdPosType position)
    {
        InitAdPosConfig();
        return adPosAllConfig?.posList?.FirstOrDefault(rules => rules.ad_pos_id == position && rules.platform == Platform);
    }

    // "ALL,1;B,1.5" holds a value for each group of players.
    private static string? GetAdPosValueByStr(string? list)
    {
        var group = UserData.Instance.GetUserAdType();
        return list?.Split(';').Select(static item => item.Split(',')).FirstOrDefault(item => item.Length > 1 && item[0] == group)?[1];
    }
}
