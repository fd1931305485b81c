namespace Game;

/// <summary>Water on the floor.</summary>
public sealed class GridWaterItem : Component
{
    public void RefreshSprites() => throw new NotImplementedException();
}
