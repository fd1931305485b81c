namespace Game;

/// <summary>A chest of the fishing day.</summary>
/// <param name="Level">1, 2 and 3.</param>
/// <param name="Count">Fish that it takes.</param>
public sealed record FishingDayLevel(int Level, int Count, RewardObjs Award);
