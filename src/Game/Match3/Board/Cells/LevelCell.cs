using System.Globalization;

namespace Game;

/// <summary>Takes the texts of single cells apart: fields between "#", and "@" for a number that doesn't matter.</summary>
public static class LevelCell
{
    public static string GetCellKeyByID(string id) => Field(id, 0);
    public static string GetGridItemKeyByID(string id) => Field(id, 0);
    public static string GetItemKeyByID(string id) => Field(id, 0);
    public static string GetTopKeyByID(string id) => Field(id, 0);

    public static int GetGrassLevelByID(string id) => Number(id, 1);
    public static int GetTopLevelByID(string id) => Number(id, 1);

    public static int GetItemIndexByID(string id) => Number(id, 1);
    public static int GetItemLevelByID(string id) => Number(id, 2);
    public static int GetItemGroupByID(string id) => Number(id, 3);
    public static int GetTopCountByID(string id) => Number(id, 2);
    public static int GetTopGroupByID(string id) => Number(id, 3);

    /// <summary>New pieces come in here.</summary>
    public static bool GetGridStartPoint(string id) => Field(id, 1) == "S";

    public static bool GetGridTransferInPoint(string id) => Field(id, 1) == "I";
    public static bool GetGridTransferOutPoint(string id) => Field(id, 1) == "O";

    /// <summary>The same for both ends of a way through.</summary>
    public static int GetGridTransferIndex(string id) => Number(id, 2);

    private static string Field(string id, int index) => id.Split('#')[index];

    private static int Number(string id, int index) => Field(id, index) is var text and not ("" or "@") ? int.Parse(text, CultureInfo.InvariantCulture) : 0;
}
