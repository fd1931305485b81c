namespace Game;

/// <summary>One of the pieces that may enter the board at a place, and the draws from 0 to 100 that choose it.</summary>
public readonly record struct CellItemInfo(string key, int chance, int minChance, int maxChance)
{
    public override string ToString() => $"minChance:{minChance} maxChance:{maxChance}";
}
