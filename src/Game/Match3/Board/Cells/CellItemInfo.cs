namespace Game;

/// <summary>One of the pieces that may enter the board at a place, and the draws from 0 to 100 that choose it.</summary>
public readonly record struct CellItemInfo(string Key, int Chance, int MinChance, int MaxChance)
{
    public override string ToString() => $"minChance:{MinChance} maxChance:{MaxChance}";
}
