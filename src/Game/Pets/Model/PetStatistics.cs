/*
 * Holds the saved counters of raids, defences and revenges, fought and won, each bound to a
 * storage key and to a wire name. Nothing here counts; the class only declares them.
 */
namespace Game;

/// <summary>What the pets have fought so far.</summary>
public static class PetStatistics
{
    /// <summary>
    /// The wire name can't be derived from the key: PetRevengeTimes travels as
    /// PetData.PetRevengeTotalTimes, and PetSearchWinTimes goes without the PetData prefix that
    /// PetSearchTotalTimes has.
    /// </summary>
    public static readonly Saved<int>
        PetSearchTotalTimes = new("PetData", "PetSearchTotalTimes") { Wire = "PetData.PetSearchTotalTimes", Merge = Merge.Latest },
        PetSearchWinTimes = new("PetData", "PetSearchWinTimes") { Wire = "PetSearchWinTimes", Merge = Merge.Latest },
        PetDefenseTotalTimes = new("PetData", "PetDefenseTotalTimes") { Wire = "PetData.PetDefenseTotalTimes", Merge = Merge.Latest },
        PetDefenseWinTimes = new("PetData", "PetDefenseWinTimes") { Wire = "PetDefenseWinTimes", Merge = Merge.Latest },
        PetRevengeTimes = new("PetData", "PetRevengeTimes") { Wire = "PetData.PetRevengeTotalTimes", Merge = Merge.Latest },
        PetRevengeWinTimes = new("PetData", "PetRevengeWinTimes") { Wire = "PetData.PetRevengeWinTimes", Merge = Merge.Latest };

    /// <summary>The server has these two a second time, among the rest of the pets.</summary>
    private static readonly Saved<int>
        SearchWinsOfPets = new("PetData", "PetSearchWinTimes") { Wire = "PetData.PetSearchWinTimes", Merge = Merge.Latest },
        DefenseWinsOfPets = new("PetData", "PetDefenseWinTimes") { Wire = "PetData.PetDefenseWinTimes", Merge = Merge.Latest };
}
