/*
 * Describes each pet by its quality, a skill that may be left empty, and an unlocking level.
 */
using static Game.CellForm;

namespace Game;

/// <summary>The pets.</summary>
public sealed class DataPetsList : ConfigTable<DataPetsList, PetsListKey, PetsListType>;

/// <summary>
/// Pet_1001 is 0 and Pet_1005 is 4.
/// </summary>
public enum PetsListKey { Pet_1001, Pet_1002, Pet_1003, Pet_1004, Pet_1005 }

public enum PetsListType
{
    ID, Name,
    [Cell(typeof(PetQuality))] Quality,
    [Cell(Whole, Optional = true)] Skill,
    /// <summary>Player level that unlocks it.</summary>
    [Cell(Whole)] Level
}
