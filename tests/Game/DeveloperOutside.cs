namespace Game.Tests;

/// <summary>A developer's machine, with files of its own in place of the game's, and dice that fall the same each time.</summary>
internal sealed class DeveloperOutside(string folder, int seed = 1) : Outside
{
    public override string DeveloperFolder => folder;
    public override int Seed => seed;
}
