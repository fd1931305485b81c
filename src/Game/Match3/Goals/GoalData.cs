/*
 * Carries one piece to GameGoalManager.RefreshGoal; without an infoObj the piece is its own first
 * and centre, at index 0.
 */
namespace Game;

/// <summary>Tells the goals that a piece was destroyed or collected.</summary>
public sealed class GoalData(ItemObj itemObj, GoalInfoObj? infoObj = null)
{
    public ExplodeType ExplodeType;
    public GoalType GoalType = itemObj.GoalType;
    public int GoalIndex = infoObj?.GoalIndex ?? 0;

    public ItemObj ItemObj { get; } = itemObj;
    public ItemObj FirstItemObj { get; } = infoObj?.FirstItemObj ?? itemObj;
    public ItemObj CenterItemObj { get; } = infoObj?.CenterItemObj ?? itemObj;
    /// <summary>
    /// When false, RefreshGoal drops the piece once its goal's count is 0, unless the level has a
    /// coin goal.
    /// </summary>
    public bool IsFlyTo { get; } = infoObj?.IsFlyTo ?? false;
    public GoalDirection GoalDirection { get; } = infoObj?.GoalDirection ?? GoalDirection.Horizontal;
}
