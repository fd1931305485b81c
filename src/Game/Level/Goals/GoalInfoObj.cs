namespace Game;

/// <summary>How the pieces of one hit or match set off to their goal.</summary>
/// <param name="isFlyTo">The goal of the first piece was still open.</param>
/// <param name="goalIndex">Place of the piece in its match, from 0.</param>
/// <param name="centerItemObj">From where they fly; null for the piece itself.</param>
public sealed record GoalInfoObj(bool isFlyTo, ItemObj? firstItemObj, int goalIndex, ItemObj? centerItemObj, GoalDirection goalDirection);
