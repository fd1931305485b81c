/*
 * Runs from Monday to Friday in UTC on the shared TreasureLadder logic, with its own table, window
 * and saved names.
 */
namespace Game;

/// <summary>The town treasure: on working days, large chests with much in them.</summary>
public sealed class ActivitiesTownTreasure() : TreasureLadder("TownTreasure", days: (1, 5), rank: 94)
{
    static ActivitiesTownTreasure() => Statics.OnReset(static () => Instance = new());

    public static ActivitiesTownTreasure Instance { get; private set; } = new();

    public override int Level => 45;
    protected override IReadOnlyList<ITreasureStep> Steps => TownTreasureRow.Rows;
    protected override int LoopBag => 9;
    protected override TreasureWindow? Window => UIManager.GetUI<TownTreasureWindow>();

    /// <summary>
    /// False when no window came; ShowNew passes that answer on to whoever works through the
    /// pop-ups.
    /// </summary>
    public override bool Open() => UIManager.OpenUIWindow<TownTreasureWindow>() is not null;
}
