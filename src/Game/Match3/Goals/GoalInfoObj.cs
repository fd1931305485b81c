namespace Game;

/// <summary>How the pieces of one hit or match set off to their goal.</summary>
/// <param name="IsFlyTo">The goal of the first piece was still open.</param>
/// <param name="GoalIndex">Place of the piece in its match, from 0.</param>
/// <param name="CenterItemObj">From where they fly; null for the piece itself.</param>
public sealed record GoalInfoObj(bool IsFlyTo, ItemObj? FirstItemObj, int GoalIndex, ItemObj? CenterItemObj, GoalDirection GoalDirection);
