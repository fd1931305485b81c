namespace Game;

/// <summary>Grass on the floor, in one layer or two.</summary>
public sealed class GrassItem : Component
{
    /// <summary>1 for two layers, 0 for one.</summary>
    public int grassLevel;

    public int GetLevel() => grassLevel;
    public void TryExplode() => throw new NotImplementedException();
}
