namespace Game;

/// <summary>What the player takes into the next level.</summary>
public sealed partial class UserData
{
    /// <summary>Special pieces for the start.</summary>
    public readonly List<ItemType> takeItemList = [];

    /// <summary>Two moves more.</summary>
    public bool isAddGameMove;

    /// <summary>The level whose board the present stage has.</summary>
    public int GetStageDataLevel() => RecordManager.GetIntRecord(User, "StageDataLevel", 0);

    /// <summary>How many light balls, TNTs or rockets the player has to take along; 0 for all other pieces.</summary>
    public int GetSpecialItemByType(ItemType type) => SpecialKey(type) is { } key ? RecordManager.GetIntRecord("SpecialItemData", key, 3) : 0;

    public void ChangeSpecialItemByType(ItemType type, int delta)
    {
        if (SpecialKey(type) is { } key) RecordManager.SaveRecord("SpecialItemData", key, Math.Max(0, GetSpecialItemByType(type) + delta));
    }

    private static string? SpecialKey(ItemType type) => type switch
    {
        ItemType.Lightball => "LightballCount",
        ItemType.Tnt => "TntCount",
        ItemType.RocketH => "RocketCount",
        _ => null
    };
}
