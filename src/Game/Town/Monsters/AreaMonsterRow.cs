namespace Game;

/// <summary>A creature that lives in an area until that is unlocked.</summary>
/// <param name="ID">Its figure is Map/Monster/Monster_{ID}.</param>
/// <param name="Speed">In pixels a second.</param>
/// <param name="Rewards">What it leaves to the player.</param>
/// <param name="UnlockTalks">What it says to whoever taps it.</param>
/// <param name="DeathTalks">What it says when it has to go.</param>
public sealed record AreaMonsterRow(int ID, int Area, int Speed, RewardObjs Rewards, [TextKey] string[]? UnlockTalks = null, [TextKey] string[]? DeathTalks = null) : TableRow<AreaMonsterRow>
{
    [TemplatePath] public string Figure => $"Map/Monster/Monster_{ID}";
}
