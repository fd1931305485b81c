/*
 * Shows how many pieces a drill still lacks and passes each change on to the drill's own
 * animation; CleanPool is what starts the drill's flight.
 */
namespace Game;

/// <summary>The number on a drill: so many pieces of its colour are still missing.</summary>
public sealed class DrillCounter : GoalCounter
{
    public PoppingNumber TxtCount = null!;
    public DrillItem Drill { get; private set; } = null!;

    public void InitData(DrillItem drill, int count)
    {
        (Drill, Group, Count) = (drill, drill.GroupID, count);
        // The colour is looked up by name, so one without a GoalType of the same name throws here.
        GoalType = Enum.Parse<GoalType>($"{drill.MatchType}");
        TxtCount.Number = count;
    }

    public override void RefreshCount(int count, bool isInit, bool isFlyLeft)
    {
        if (count == Count) return;
        Count = count;
        TxtCount.Number = count;
        Drill.PlayCollectAni(count);
    }

    public override void CleanPool() => GameManager.Instance.Run(Drill.Shoot());
}
