using System.Text.Json.Nodes;

namespace Game;

/// <summary>Tells the platform what statistics want to know. A desktop counts nothing.</summary>
public sealed class EventService : Singleton<EventService>
{
    /// <summary>Whoever wins this level has become a player.</summary>
    private static readonly Saved<int> TrackRegisterLv = new("UserData", "TrackRegisterLv", 5) { Setting = "trackRegisterLv" };

    private const int NewPlayer = 6;

    public void SpendVirtualCurrency(string eventName, int value) => Channel.Current.Count("SpendVirtualCurrency", eventName, value);

    public void EarnVirtualCurrency(string eventName, int value) => Channel.Current.Count("EarnVirtualCurrency", eventName, value);

    public void PurchaseEvent(PurchaseEventState state, string purchaseType, decimal amount) => Channel.Current.Count($"Purchase_{state}", purchaseType, amount);

    /// <summary>The player is back from another program.</summary>
    public void OpenGame() => Channel.Current.Count("OpenGame", "", 1);

    /// <summary>A message outside of the game has led the player here.</summary>
    public void NotificationEnterGame() => Channel.Current.Count("NotificationEnterGame", "", 1);

    /// <summary>The player has joined the game to an account of the platform, or parted them.</summary>
    public void LoginPlatform() => Channel.Current.Count("LoginPlatform", "", 1);
    public void LogoutPlatform() => Channel.Current.Count("LogoutPlatform", "", 1);

    public void UpLevelEvent(int level, EventLevelState state, int move)
    {
        if (Progress.CheckIsMapEventGame()) RoleGameEvent(RoleEventType.Game, $"{Progress.MapEventGameID}_{state}");
    }

    public void RoleGameEvent(RoleEventType type, string state)
    {
        EngineLog.Info($"RoleGame_{type}_{state}");
        Channel.Current.Count($"RoleGame_{type}", state, 1);
    }

    public static void Won(LevelWin win)
    {
        var level = Progress.SelectLevel.Value;
        if (level != TrackRegisterLv.Value) return;
        var report = new JsonObject
        {
            ["type"] = NewPlayer,
            ["gameZoneId"] = "1",
            ["gameRoleId"] = LoginService.UserID.Value,
            ["gameRoleName"] = Profile.UserName.Value,
            ["gameRoleLevel"] = level
        }.ToJsonString();
        EngineLog.Info($"SDK===>> Report:{report}");
        Channel.Current.Report(report);
    }
}
