/*
 * Runs from Friday to Sunday in UTC and supplies the table and window to TreasureLadder, which
 * does the counting, giving and saving.
 */
namespace Game;

/// <summary>The endless treasure: on weekends, a path of chests along a beach.</summary>
public sealed class ActivitiesEndlessTreasure() : TreasureLadder("EndlessTreasure", days: (5, 7), rank: 98)
{
    static ActivitiesEndlessTreasure() => Statics.OnReset(static () => Instance = new());

    public static ActivitiesEndlessTreasure Instance { get; private set; } = new();

    public override int Level => 35;
    protected override IReadOnlyList<ITreasureStep> Steps => EndlessTreasureRow.Rows;
    /// <summary>
    /// GetStep takes a remainder by the number of steps with this BagID, so the table needs at
    /// least one.
    /// </summary>
    protected override int LoopBag => 5;
    protected override TreasureWindow? Window => UIManager.GetUI<EndlessTreasureWindow>();

    public override bool Open() => UIManager.OpenUIWindow<EndlessTreasureWindow>() is not null;
}
