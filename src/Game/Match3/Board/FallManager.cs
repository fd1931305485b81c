namespace Game;

/// <summary>Lets pieces fall and new ones follow.</summary>
public sealed class FallManager : LevelComponent<FallManager>
{
    public void InitManager() => throw new NotImplementedException();
    public void OnUpdata() => throw new NotImplementedException();

    /// <summary>True for the moving copy that a piece leaves when it goes through a portal.</summary>
    public bool CheckFakeItem(ItemObj item) => throw new NotImplementedException();
}
