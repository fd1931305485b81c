namespace Game;

/// <summary>What a paper plane aims at. Of several in one cell, the later one in this list is hit.</summary>
public enum TargetType
{
    None, Item, Grid, Top
}
