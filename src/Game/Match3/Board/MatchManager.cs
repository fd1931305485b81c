namespace Game;

/// <summary>Finds what matches.</summary>
public sealed class MatchManager : LevelComponent<MatchManager>
{
    /// <summary>How far the cascade has risen.</summary>
    public int explodeIndex;

    public void InitManager() => throw new NotImplementedException();
    public void OnUpdata() => throw new NotImplementedException();
}
