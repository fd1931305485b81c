namespace Game;

/// <summary>What is known of each tool.</summary>
public static class BoosterInfo
{
    /// <summary>The level before which the special pieces to take along are explained.</summary>
    public const int BoostersTutorialLevel = 7;

    /// <summary>The word in the names of a tool's texts and pictures.</summary>
    public static string GetBoosterName(BoosterType type) => type switch
    {
        BoosterType.Booster1 => "shovel",
        BoosterType.Booster2 => "mower",
        BoosterType.Booster3 => "shears",
        _ => "broom"
    };

    /// <summary>The level that unlocks a booster.</summary>
    public static int GetBoosterOpenLevel(BoosterType type) => type switch
    {
        BoosterType.Booster1 => 9,
        BoosterType.Booster2 => 14,
        BoosterType.Booster3 => 17,
        BoosterType.Booster4 => 19,
        _ => Progress.maxlevel
    };

    public static bool GetBoosterIsOpen(BoosterType type) => Progress.SelectLevel.Value >= GetBoosterOpenLevel(type);
}
