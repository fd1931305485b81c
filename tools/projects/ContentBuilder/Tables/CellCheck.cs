/*
 * Judges one table cell by the attribute of its column, and returns the end of a sentence about
 * the mistake, or null if there is none. Mistake settles commas and exempt cells first, and then
 * chooses a test by the form of the column. Lists are cut at "|", their entries at "#", and the
 * parts end up in the same small tests for names and numbers.
 */
using System.Globalization;
using Game;

namespace ContentBuilder;

/// <summary>Compares a cell with what its column may hold.</summary>
internal static class CellCheck
{
    /// <summary>What is wrong with the cell, or null.</summary>
    public static string? Mistake(string cell, CellAttribute? column)
    {
        if (cell.Contains(',')) return "a cell can't hold a comma";
        // An empty cell passes only in an optional column, or if Or is empty too; otherwise it
        // goes on to the test of its form, where a whole number, for one, fails.
        if (column is null || (cell == "" && column.Optional) || cell == column.Or) return null;
        return column.Form switch
        {
            CellForm.Name => IsName(cell, column.Names!) ? null : $"is no {column.Names!.Name}",
            CellForm.Whole => IsWhole(cell) ? null : "is no whole number",
            CellForm.WholeList => cell.Split('|').All(IsWhole) ? null : "is no list of whole numbers such as 1|5|9",
            CellForm.Number => float.TryParse(cell, NumberStyles.Float, CultureInfo.InvariantCulture, out _) ? null : "is no number",
            CellForm.Flag => cell is "Y" or "N" ? null : "must be Y or N",
            CellForm.GoodList => cell.Split('|').All(IsGood) ? null : "is no list of goods such as Good_1000#3|Good_1001#2",
            CellForm.Rewards => cell.Split('|').All(IsReward) ? null : "is no list of rewards such as Coin#100|Life#15#1",
            _ => throw new ArgumentOutOfRangeException(nameof(column), column.Form, null)
        };
    }

    private static bool IsGood(string entry) => entry.Split('#') is [var good, var count] && IsName(good, typeof(GoodListsKey)) && IsCount(count);

    /// <summary>
    /// Box comes first because the number after it is a kind and not a count: Box#0 passes, Coin#0
    /// doesn't. Three parts are for timed rewards, as in Life#15#1 with 15 minutes.
    /// </summary>
    private static bool IsReward(string entry) => entry.Split('#') switch
    {
        [nameof(RewardType.Box), var kind] => IsWhole(kind),
        [var kind, var count] => IsName(kind, typeof(RewardType)) && IsCount(count),
        [var kind, var minutes, "1"] => IsTimed(kind) && IsCount(minutes),
        _ => false
    };

    private static bool IsTimed(string kind) =>
        kind is nameof(RewardType.Life) or nameof(RewardType.RocketH) or nameof(RewardType.Tnt) or nameof(RewardType.Lightball);

    /// <summary>
    /// Compares with the declared names, case included; the number behind an enum value doesn't
    /// pass, as it would with Enum.Parse.
    /// </summary>
    private static bool IsName(string cell, Type names) => Enum.GetNames(names).Contains(cell);
    /// <summary>
    /// IsWhole has to run first, as it rejects the empty cell that cell[0] would fail on. "00"
    /// trims to nothing and is refused, "10" leaves "1" and passes.
    /// </summary>
    private static bool IsCount(string cell) => IsWhole(cell) && cell[0] != '-' && cell.Trim('0') != "";
    private static bool IsWhole(string cell) => int.TryParse(cell, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _);
}
