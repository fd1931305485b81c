using System.Text.Json.Nodes;

namespace Game;

/// <summary>Makes one of the player's record here and the server's.</summary>
public sealed partial class UserService
{
    /// <summary>A reward that the server gave and still offers, as it doesn't know yet that the player has it.</summary>
    private static readonly Saved<string> Compensation = new("UserData", "Compensation");

    /// <summary>Whoever gives more of one thing has made a mistake.</summary>
    private const int LargestGift = 100_000;

    /// <summary>Fetches the player's record and joins it with what is here. Whatever comes of it, the start goes on then.</summary>
    public void ReqUserInfo(Action<FunctionCode>? callBack)
    {
        // Who has lost progress has nothing to tell, and must not overwrite anything.
        var message = LoginService.Instance!.IsFirstLogin || LostRecords.AreAny ? [] : GetLocalUserInfo();
        ServicesManager.Instance!.ReqServerData("users/getUserInfo", message, (code, data) =>
        {
            if (code != FunctionCode.Complete) End(code);
            else if (ReadOwn(data) is not { } record) End(FunctionCode.Failure);
            // A slow answer finds the player in a game that began without it. That ends first: a level would go on saving into what comes back.
            else if (ApplicationManager.SceneName != ApplicationManager.StartScene && ChangesProgress(record)) GameEntry.Restart(() => Take(record));
            else Take(record);
        });

        void Take(JsonObject record)
        {
            Join(record);
            End(FunctionCode.Complete);
        }

        void End(FunctionCode code)
        {
            EngineLog.Info($"ReqUserInfo {code}");
            LoginService.Instance!.IsLogin = true;
            callBack?.Invoke(code);
        }
    }

    /// <summary>Null when any of it is of a wrong kind.</summary>
    private static JsonObject? ReadOwn(JsonNode? data)
    {
        try
        {
            var record = data as JsonObject ?? throw new FormatException("This is no record of a player.");
            _ = SavedValues.ReadRecord(record);
            return record;
        }
        catch (FormatException error)
        {
            EngineLog.Error($"The player's record can't be read: {error.Message}");
            return null;
        }
    }

    private static bool ChangesProgress(JsonObject record) => IsAllLost(record) || IsOwn(record) && (IsNewer(record) || LostRecords.Pick(RecordsOf(record)).Count > 0);

    private void Join(JsonObject record)
    {
        if (record["UserAdType"]?.ToString() is { Length: > 0 } type) AdsService.UserAdType = type;
        isLoadUser = true;
        // What waited until now may be older than what comes of both records.
        var hasNews = waiting is not null || LostRecords.AreAny;
        waiting = null;
        if (IsAllLost(record)) TakeAll(record);
        else if (IsOwn(record)) RefreshUserData(record);
        LoginService.Instance!.EndFirstLogin();
        LostRecords.End();
        TeamService.Instance.TakeOver(record["TeamInfo"]);
        if (hasNews || IsOwn(record) && Lead(record) < 0) UpUserInfo(null, null, isInit: false);
        Compensate(record["CompensateStr"]?.ToString() ?? "");
        Moments.RecordJoined.Happen();
        Moments.ProgressKnown.Happen();
    }

    /// <summary>Brings back the progress of a player who lost all that was here.</summary>
    private void TakeAll(JsonObject record)
    {
        // What a new player has makes room first, so that nobody clears away what comes back.
        Replace(record);
        Restore(RecordsOf(record), SavedValues.ReadRecord(record));
        // The server has no boards: a level that was being played is gone, but nobody lost it.
        LevelResult.State.Value = GameState.Over;
    }

    /// <summary>The side that has come further wins. Either way the server makes up for what is missing here.</summary>
    private void RefreshUserData(JsonObject record)
    {
        var isNewer = IsNewer(record);
        Restore(LostRecords.Pick(RecordsOf(record)), SavedValues.ReadRecord(record, keeps: static name => !LostRecords.Has(name)));
        if (isNewer) Replace(record);
    }

    private void Replace(JsonObject record)
    {
        SavedValues.ReadRecord(record)();
        CountDownTimerManager.Instance.ClearAllCountDown();
        Moments.RecordReplaced.Happen();
        UpUserInfo(new() { ["IsRefreshUser"] = false }, null, isInit: false);
    }

    /// <param name="takeMembers">The members of the player's record go to the server more often than whole records do, so they have the last word.</param>
    private static void Restore(JsonObject records, Action takeMembers)
    {
        RecordManager.Import(records);
        takeMembers();
        if (records.Count == 0) return;
        CountDownTimerManager.Instance.ClearAllCountDown();
        GameLanguage.Init();
        AudioPlayManager.Init();
        foreach (var (name, _) in records) Moments.RecordRestored.Happen(name);
    }

    private static bool IsOwn(JsonObject record) => record["UID"]?.ToString() == LoginService.UserID.Value;

    private static bool IsAllLost(JsonObject record) => LoginService.Instance!.IsFirstLogin && record["Records"] is JsonObject && Lead(record) >= 0;

    /// <summary>At the same level the record here holds, unless the server wants its own to be taken.</summary>
    private static bool IsNewer(JsonObject record) => Lead(record) > 0 || Lead(record) == 0 && record["IsRefreshUser"]?.ToString() == "true";

    /// <summary>By so many levels the server's record is ahead.</summary>
    private static int Lead(JsonObject record) => ((int?)record["Level"] ?? 0) - Progress.SelectLevel.Value;

    private static JsonObject RecordsOf(JsonObject record) => record["Records"] as JsonObject ?? [];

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
