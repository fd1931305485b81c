namespace Game;

/// <summary>What a piece is doing. Only a normal one takes hits.</summary>
public enum ItemState
{
    Normal, Swap, Explode
}
