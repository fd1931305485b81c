using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>
/// Keeps the player's record on the server the same as here. Nothing is sent before the server's record has been seen: it may be all
/// that is left of the player's progress.
/// </summary>
public sealed partial class UserService : SingletonComponent<UserService>
{
    private const string Update = "users/updateUserInfo";

    private JsonObject? waiting;
    private Action? whenWaitingSent;
    private bool isSending;

    /// <summary>The own record as the server last told it; null until then.</summary>
    public UserInfo? userInfo { get; private set; }

    public bool IsLoadUser() => userInfo is not null;

    /// <summary>What the server gave and the home screen has not shown yet.</summary>
    public List<RewardCellData> Gifts { get; } = [];

    /// <summary>Fetches the player's record and joins it with what is here. Whatever comes of it, the start goes on then.</summary>
    public void ReqUserInfo(Action<FunctionCode>? callBack)
    {
        // Who has no progress here has nothing to tell, and must not overwrite anything.
        var message = LoginService.Instance!.isFirstLogin ? [] : GetLocalUserInfo();
        ServicesManager.Instance!.ReqServerData("users/getUserInfo", message, (code, data) =>
        {
            if (code == FunctionCode.Complete && !TryTake(data)) code = FunctionCode.Failure;
            EngineLog.Info($"ReqUserInfo {code}");
            LoginService.Instance!.isLogin = true;
            callBack?.Invoke(code);
        });
    }

    /// <summary>Fetches the record of another player. When that fails nothing is called.</summary>
    public void ReqGuestUserInfo(string uid, Action<UserInfo> callBack) =>
        ServicesManager.Instance!.ReqServerData("users/getUserInfo", new() { ["UID"] = uid }, (code, data) =>
        {
            EngineLog.Info($"ReqUserInfo {code}");
            if (code == FunctionCode.Complete) callBack(UserInfo.Read(data));
        });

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

    private bool TryTake(JsonNode? data)
    {
        UserInfo record;
        try
        {
            record = UserInfo.Read(data);
        }
        catch (JsonException error)
        {
            EngineLog.Error($"The player's record can't be read: {error.Message}");
            return false;
        }
        var user = UserData.Instance;
        user.SetTeamInfo(data!["TeamInfo"]?.ToJsonString());
        user.SetUserAdType(record.UserAdType);
        userInfo = record;
        var hasNews = waiting is not null;
        waiting = null;
        if (LoginService.Instance!.isFirstLogin) TakeAll(record, data["Records"] as JsonObject);
        user.RefreshUserData(record);
        if (user.GetSelectLevel() > 1) user.EnterGame();
        Compensate(record.CompensateStr);
        // What waited until now may be older than what came of both records.
        if (hasNews) UpUserInfo(null, null, isInit: false);
        TeamMessageService.Instance?.GetMyMessageLife();
        return true;
    }

    /// <summary>Brings back the progress of a player who lost all that was here.</summary>
    private static void TakeAll(UserInfo record, JsonObject? records)
    {
        var user = UserData.Instance;
        if (records is not null && record.Level >= user.GetSelectLevel())
        {
            RecordManager.Import(records);
            user.TakeRecord(record);
            GameLanguage.Init();
            AudioPlayManager.Init();
            // A slow answer finds the player in a game that began without all this.
            if (ApplicationManager.SceneName != ApplicationManager.StartScene) GameEntry.Restart();
        }
        LoginService.Instance!.EndFirstLogin();
    }

    /// <summary>Gives what the server owes the player. It goes on offering that until it hears that the player has it, so one text counts once.</summary>
    private void Compensate(string rewards)
    {
        var user = UserData.Instance;
        var isNew = rewards != user.GetCompensation();
        user.SaveCompensation(rewards);
        if (rewards == "") return;
        try
        {
            if (isNew)
            {
                var given = new RewardObjs(rewards).rewardList;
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
