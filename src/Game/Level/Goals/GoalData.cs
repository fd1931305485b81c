/*
 * Carries one piece to GameGoalManager.RefreshGoal, which finds the goal by goalType. Without
 * infoObj the piece is its own first and centre piece, with index 0.
 */
namespace Game;

/// <summary>Tells the goals that a piece was destroyed or collected.</summary>
public sealed class GoalData(ItemObj itemObj, GoalInfoObj? infoObj = null)
{
    public ExplodeType explodeType;
    public GoalType goalType = itemObj.goalType;
    public int goalIndex = infoObj?.goalIndex ?? 0;

    public ItemObj itemObj { get; } = itemObj;
    public ItemObj firstItemObj { get; } = infoObj?.firstItemObj ?? itemObj;
    public ItemObj centerItemObj { get; } = infoObj?.centerItemObj ?? itemObj;
    /// <summary>
    /// When false, RefreshGoal drops the piece if its goal stands at zero, except in coin levels.
    /// </summary>
    public bool isFlyTo { get; } = infoObj?.isFlyTo ?? false;
    public GoalDirection goalDirection { get; } = infoObj?.goalDirection ?? GoalDirection.Horizontal;
}
