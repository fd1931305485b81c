using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>
/// Keeps the player's record on the server the same as here. Nothing is sent before the server's record has been seen: it may be all
/// that is left of the player's progress.
/// </summary>
public sealed partial class UserService : SingletonComponent<UserService>
{
    /// <summary>A reward that the server gave and still offers, as it doesn't know yet that the player has it.</summary>
    private static readonly Saved<string> Compensation = new("UserData", "Compensation");

    /// <summary>Whoever gives more of one thing has made a mistake.</summary>
    private const int LargestGift = 100_000;

    private const string Update = "users/updateUserInfo";

    private JsonObject? waiting;
    private Action? whenWaitingSent;
    private bool isSending, isLoadUser;

    /// <summary>The server's record has been seen.</summary>
    public bool IsLoadUser() => isLoadUser;

    /// <summary>What the server gave and the home screen has not shown yet.</summary>
    public List<RewardCellData> Gifts { get; } = [];

    /// <summary>Fetches the player's record and joins it with what is here. Whatever comes of it, the start goes on then.</summary>
    public void ReqUserInfo(Action<FunctionCode>? callBack)
    {
        // Who has no progress here has nothing to tell, and must not overwrite anything.
        var message = LoginService.Instance!.IsFirstLogin ? [] : GetLocalUserInfo();
        ServicesManager.Instance!.ReqServerData("users/getUserInfo", message, (code, data) =>
        {
            if (code == FunctionCode.Complete && !TryTake(data)) code = FunctionCode.Failure;
            EngineLog.Info($"ReqUserInfo {code}");
            LoginService.Instance!.IsLogin = true;
            callBack?.Invoke(code);
        });
    }

    /// <summary>Asks for another player.</summary>
    /// <param name="callBack">Gets null when there is no answer, or none that can be read.</param>
    public void ReqGuestUserInfo(string uid, Action<UserInfo?> callBack) =>
        ServicesManager.Instance!.ReqServerData("users/getUserInfo", new() { ["UID"] = uid }, (code, data) => callBack(code == FunctionCode.Complete ? ReadGuest(data) : null));

    /// <summary>Sends how others see the player.</summary>
    public void UpdateUserProfile() =>
        UpUserInfo(new() { ["Name"] = Profile.UserName.Value, ["DisplayHead"] = Profile.UserHead.Value }, null, isInit: false);

    /// <summary>Sends a part of the record, or all of it. While another part is on its way this one waits.</summary>
    /// <param name="isInit">The player has got what the server wanted to give.</param>
    public void UpUserInfo(JsonObject? userInfo, Action? callBack, bool isInit)
    {
        userInfo ??= GetLocalUserInfo();
        if (isInit) userInfo["CompensateStr"] = null;
        if (isSending || !IsLoadUser())
        {
            waiting ??= [];
            foreach (var (name, value) in userInfo) waiting[name] = value?.DeepClone();
            whenWaitingSent += callBack;
            return;
        }
        isSending = true;
        ServicesManager.Instance!.ReqServerData(Update, userInfo, (code, _) =>
        {
            isSending = false;
            EngineLog.Info($"UpUserData {code}");
            SendWaiting();
            if (code == FunctionCode.Complete) callBack?.Invoke();
        });
    }

    private void SendWaiting()
    {
        if (waiting is not { } message) return;
        var callBack = whenWaitingSent;
        (waiting, whenWaitingSent) = (null, null);
        UpUserInfo(message, callBack, isInit: false);
    }

    /// <summary>All that the server keeps of the player.</summary>
    public JsonObject GetLocalUserInfo()
    {
        Progress.SelectLevel.Value = Math.Min(Progress.SelectLevel.Value, Progress.MaxLevel + 1);
        var record = SavedValues.WriteRecord();
        record["Region"] = Outside.Current.Region;
        record["Platform"] = "Desktop";
        record["Version"] = ApplicationManager.Version;
        record["Channel"] = "main";
        record["IsRefreshUser"] = false;
        // All the rest, from settings to the guides that were seen, for a player who loses everything here.
        record["Records"] = RecordManager.Export();
        return record;
    }

    private static UserInfo? ReadGuest(JsonNode? data)
    {
        try
        {
            return data.Deserialize(WireJson.Default.UserInfo);
        }
        catch (JsonException error)
        {
            EngineLog.Error($"Another player's record can't be read: {error.Message}");
            return null;
        }
    }

    private bool TryTake(JsonNode? data)
    {
        Action take;
        var record = data as JsonObject;
        try
        {
            take = SavedValues.ReadRecord(record ?? throw new FormatException("This is no record of a player."));
        }
        catch (FormatException error)
        {
            EngineLog.Error($"The player's record can't be read: {error.Message}");
            return false;
        }
        if (record["UserAdType"]?.ToString() is { Length: > 0 } type) AdsService.UserAdType = type;
        isLoadUser = true;
        var hasNews = waiting is not null;
        waiting = null;
        if (LoginService.Instance!.IsFirstLogin) TakeAll(record, take);
        RefreshUserData(record, take);
        TeamService.Instance.TakeOver(record["TeamInfo"]);
        Compensate(record["CompensateStr"]?.ToString() ?? "");
        // What waited until now may be older than what came of both records.
        if (hasNews) UpUserInfo(null, null, isInit: false);
        Moments.RecordJoined.Happen();
        Moments.ProgressKnown.Happen();
        return true;
    }

    /// <summary>Brings back the progress of a player who lost all that was here.</summary>
    private static void TakeAll(JsonObject record, Action take)
    {
        if (record["Records"] is JsonObject records && LevelOf(record) >= Progress.SelectLevel.Value)
        {
            // What a new player has makes room first, so that nobody clears away what comes back.
            TakeRecord(take);
            RecordManager.Import(records);
            take();
            // The server has no boards: a level that was being played is gone, but nobody lost it.
            LevelResult.State.Value = GameState.Over;
            GameLanguage.Init();
            AudioPlayManager.Init();
            // A slow answer finds the player in a game that began without all this.
            if (ApplicationManager.SceneName != ApplicationManager.StartScene) GameEntry.Restart();
        }
        LoginService.Instance!.EndFirstLogin();
    }

    /// <summary>The side that has come further wins. At the same level this one does, unless the server wants its record to be taken.</summary>
    private void RefreshUserData(JsonObject record, Action take)
    {
        if (record["UID"]?.ToString() != LoginService.UserID.Value) return;
        var ahead = LevelOf(record) - Progress.SelectLevel.Value;
        if (ahead > 0 || ahead == 0 && record["IsRefreshUser"]?.ToString() == "true")
        {
            TakeRecord(take);
            UpUserInfo(new() { ["IsRefreshUser"] = false }, null, isInit: false);
            if (ApplicationManager.SceneName != ApplicationManager.StartScene) GameEntry.Restart();
            return;
        }
        SavedValues.ReadRecord(record, onlyUnsaved: true)();
        if (ahead < 0) UpUserInfo(null, null, isInit: false);
    }

    private static void TakeRecord(Action take)
    {
        take();
        CountDownTimerManager.Instance.ClearAllCountDown();
        Moments.RecordReplaced.Happen();
    }

    private static int LevelOf(JsonObject record) => (int?)record["Level"] ?? 0;

    /// <summary>Gives what the server owes the player. It goes on offering that until it hears that the player has it, so one text counts once.</summary>
    private void Compensate(string rewards)
    {
        var isNew = rewards != Compensation.Value;
        Compensation.Value = rewards;
        if (rewards == "") return;
        try
        {
            if (isNew)
            {
                var given = new RewardObjs(rewards).RewardList;
                if (given.Exists(static reward => reward.Count is < 1 or > LargestGift)) throw new FormatException(rewards);
                RewardDataManager.Instance.SaveRewardDataByList(given, isRefresh: true);
                Gifts.AddRange(given);
            }
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            EngineLog.Error($"The server gives what is no reward: {error.Message}");
        }
        UpUserInfo(null, null, isInit: true);
    }
}
