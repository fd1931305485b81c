using Economy;

namespace Soak;

/// <summary>What the player got in the step in which an answer came.</summary>
/// <param name="Things">Without what runs out by the clock.</param>
/// <param name="IsBlurred">A tap, a win, a purchase, another payment or another record fell into the same step, so nobody can tell what came of the answer.</param>
internal readonly record struct Gain(Purse Things, int Lives, bool IsBlurred);
