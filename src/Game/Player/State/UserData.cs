namespace Game;

/// <summary>
/// All that the game keeps of the player, a file a topic. Each value is read from and written to the records at once;
/// only the fields last no longer than the game runs.
/// </summary>
public sealed partial class UserData : Singleton<UserData>
{
    /// <summary>The ladder never grows longer than this. While fewer levels are written, it ends with the last of them.</summary>
    private const int MostLevels = 850;

    private static readonly PlayerRecord Player = new("UserData");

    /// <summary>The last level with a number of its own; stages follow.</summary>
    public readonly int maxlevel = int.TryParse(Resources.Text("Config/Level/last"), out var last) ? Math.Min(last, MostLevels) : MostLevels;

    /// <summary>The level being played was picked by a developer and counts for nothing.</summary>
    public bool isTestLevel;

    /// <summary>Above 0 while a level of an event on the map is played.</summary>
    public int mapEventGameID;

    public bool isMapEventGameSucc;

    /// <summary>Lives without end are running.</summary>
    public bool isLifeUnlimite;

    /// <summary>What the running collection task counts.</summary>
    public CollectType collectType;

    /// <summary>Special pieces that the player takes into the next level.</summary>
    public readonly List<ItemType> takeItemList = [];

    /// <summary>The next level begins with moves on top.</summary>
    public bool isAddGameMove;

    public bool CheckIsMapEventGame() => mapEventGameID > 0;
}
