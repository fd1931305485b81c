namespace Game;

/// <summary>What a collection task counts.</summary>
public enum CollectType
{
    None, Pot, Plane
}
