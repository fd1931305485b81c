namespace Game;

/// <summary>Shows hints, and mixes the pieces when no move is left.</summary>
public sealed class ShuffleManager : LevelComponent<ShuffleManager>
{
    public bool isShuffling;

    public void InitManager() => throw new NotImplementedException();
    public void OnUpdata() => throw new NotImplementedException();
    public void ResetShuffle() => throw new NotImplementedException();
}
