using System.Text.Json;

namespace Soak;

/// <summary>How a game went.</summary>
/// <param name="MovesLeft">Of a game that was won.</param>
/// <param name="Moves">What the level gives.</param>
/// <param name="LongestSettling">Seconds of game time.</param>
/// <param name="Seconds">Real time that the game took.</param>
/// <param name="Trouble">What should not have happened, or an empty text.</param>
internal sealed record Result(int Level, int Seed, Way Way, bool IsWon, int MovesLeft, int Moves, float LongestSettling, double Seconds, string Trouble)
{
    public static Result Parse(string line) => JsonSerializer.Deserialize<Result>(line)!;

    public override string ToString() => JsonSerializer.Serialize(this);
}
