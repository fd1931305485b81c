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
    private bool isSending, isLoadUser;

    /// <summary>The server's record has been seen.</summary>
    public bool IsLoadUser() => isLoadUser;

    /// <summary>What the server gave and the home screen has not shown yet.</summary>
    public List<RewardCellData> Gifts { get; } = [];

    /// <summary>Asks for another player.</summary>
    /// <param name="callBack">Gets null when there is no answer, or none that can be read.</param>
    public void ReqGuestUserInfo(string uid, Action<UserInfo?> callBack) =>
        ServicesManager.Instance!.ReqServerData("users/getUserInfo", new() { ["UID"] = uid }, (code, data) =>
            callBack(code == FunctionCode.Complete && WireRows.Read(data, WireJson.Default.UserInfo) is { Level: > 0 } guest ? guest : null));

    /// <summary>Sends how others see the player.</summary>
    public void UpdateUserProfile() =>
        UpUserInfo(new() { ["Name"] = Profile.UserName.Value, ["DisplayHead"] = Profile.UserHead.Value }, null, isInit: false);

    /// <summary>The server looks for team mates and rivals who speak it.</summary>
    public void UpdateLanguage() => UpUserInfo(new() { ["Language"] = $"{Texts.Language}" }, TeamService.Instance.ForgetRandomTeams, isInit: false);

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
        record["Language"] = $"{Texts.Language}";
        record["Platform"] = "Desktop";
        record["Version"] = ApplicationManager.Version;
        record["Channel"] = "main";
        record["IsRefreshUser"] = false;
        // All the rest, from settings to the guides that were seen, for a player who loses everything here.
        var records = RecordManager.Export();
        record["Records"] = records;
        LostRecords.NoteSent(records);
        return record;
    }
}
