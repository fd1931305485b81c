namespace Game;

/// <summary>All that the game keeps of the player. Each value is read from and written to the records at once.</summary>
public sealed partial class UserData : Singleton<UserData>
{
    private const string User = "UserData";

    /// <summary>The last level with a number of its own; stages follow.</summary>
    public int maxlevel = 850;

    /// <summary>The level being played was picked by a developer and counts for nothing.</summary>
    public bool isTestLevel;

    /// <summary>Above 0 while a level of an event on the map is played.</summary>
    public int mapEventGameID;

    /// <summary>Lives without end are running.</summary>
    public bool isLifeUnlimite;

    /// <summary>False until the player has been led into the first level.</summary>
    public bool IsEnterGame() => RecordManager.GetBoolRecord("StartScene", "EnterGame", false);

    public void EnterGame() => RecordManager.SaveRecord("StartScene", "EnterGame", true);

    /// <summary>The board of a level that the player left in its middle, or an empty text.</summary>
    public string GetGameAllItemData() => RecordManager.GetStringRecord("Cache", "GameAllItemData", "")!;

    /// <param name="text">Null when there is nothing to go on with.</param>
    public void SaveGameAllItemData(string? text) => RecordManager.SaveRecord("Cache", "GameAllItemData", text ?? "");

    public string GetUserID() => RecordManager.GetStringRecord(User, "UserID", "")!;

    public void SetUserID(string id) => RecordManager.SaveRecord(User, "UserID", id);

    public int GetSelectLevel() => RecordManager.GetIntRecord(User, "SelectLevel", 1);

    public int GetSelectStageLevel() => RecordManager.GetIntRecord(User, "SelectStageLevel", 1);

    public int GetSelectTestLevel() => RecordManager.GetIntRecord(User, "SelectTestLevel", 1);

    public bool CheckIsMapEventGame() => mapEventGameID > 0;

    /// <summary>Seconds since 1970, or 0 before the second start.</summary>
    public int GetLastLoginTimeStamp() => RecordManager.GetIntRecord(User, "LastLoginTimeStamp", 0);

    public void SaveLastLoginTimeStamp() => RecordManager.SaveRecord(User, "LastLoginTimeStamp", TimeServices.Instance.GetTimeStampSeconds());

    /// <summary>The number of the player's portrait, drawn by lot the first time.</summary>
    public string GetUserHead()
    {
        var head = RecordManager.GetStringRecord(User, "UserHead", "")!;
        if (head != "") return head;
        head = $"{Dice.Range(1, 10)}";
        RecordManager.SaveRecord(User, "UserHead", head);
        return head;
    }

    public int GetLife() => RecordManager.GetIntRecord(User, "Life", DataManage.MAX_LIFE);

    /// <summary>Adds lives, but never beyond what the player can hold now.</summary>
    public void AddLife(int delta, bool notify)
    {
        RecordManager.SaveRecord(User, "Life", Math.Min(DataManage.MAX_LIFE, GetLife() + delta));
        if (notify) GlobalEvent.DispatchEvent(GameEventEnum.LifeChange);
    }

    public int GetCoin() => RecordManager.GetIntRecord(User, "Coin", 0);

    /// <summary>Takes coins from the player. Whoever has too few keeps them all, and the answer is false.</summary>
    public bool ReduceCoin(int amount)
    {
        var coins = GetCoin();
        if (coins < amount) return false;
        RecordManager.SaveRecord(User, "Coin", coins - amount);
        GlobalEvent.DispatchEvent(GameEventEnum.CoinChange);
        return true;
    }

    /// <summary>Until when the town pass lasts, in seconds since 1970.</summary>
    public int GetFarmPassEndtime() => RecordManager.GetIntRecord("ActivitieData", "TownPass", 0);
}
