/*
 * Flies to its place above the chest, then swings there until CleanFloatMove or recycling stops
 * it.
 */
namespace Game;

/// <summary>Something that came out of a chest and floats above it.</summary>
public sealed class RewardChestCell : PoolObject
{
    private const float Swing = 20;

    public TaskRewardIcon Icon = null!;

    private Tween? floating;

    public RewardCellData RewardData => Icon.RewardData!;

    /// <param name="end">Where it floats.</param>
    public void InitData(RewardCellData reward, Vector2 end)
    {
        Icon.InitRewardData(reward);
        Tween.Kill(Object);
        Object.PopFrom(0.1f, 0.3f);
        // RewardChest tilts the cell before InitData; this straightens it on its way.
        Object.TurnTo(0, 0.6f).Ease(Ease.OutBack);
        Object.MoveTo(end, 0.5f).Ease(Ease.OutBack).OnComplete(SetFloatMove);
    }

    public void CleanFloatMove() => floating?.Kill();

    private void SetFloatMove()
    {
        // Between 0.9 and 1.3 seconds, so that neighbouring cells don't swing in step.
        var time = 1.1f + Dice.Range(-0.2f, 0.2f);
        // Moves the icon within the cell, so the cell's own position stays free for its flights.
        floating = Icon.Object.MoveLocalYTo(-Swing, time).Ease(Ease.InOutSine).BackAndForth();
    }

    protected internal override void OnRecycle()
    {
        CleanFloatMove();
        // The swing may stop anywhere, and a reused cell would otherwise start with its icon off
        // centre.
        Icon.Object.LocalPosition = Vector2.Zero;
        Object.Turn = 0;
    }
}
