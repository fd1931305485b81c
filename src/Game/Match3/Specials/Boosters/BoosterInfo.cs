namespace Game;

/// <summary>What is known of each tool.</summary>
public static class BoosterInfo
{
    /// <summary>The level before which the special pieces to take along are explained.</summary>
    public const int BoostersTutorialLevel = 7;

    /// <summary>The level that unlocks a booster.</summary>
    public static int GetBoosterOpenLevel(BoosterType type) => BoosterRow.Get($"{type}").Level;

    public static bool GetBoosterIsOpen(BoosterType type) => Progress.SelectLevel.Value >= GetBoosterOpenLevel(type);
}
