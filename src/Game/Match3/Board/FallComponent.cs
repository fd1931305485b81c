namespace Game;

/// <summary>The fall of one piece.</summary>
public sealed class FallComponent : Component
{
    public FallState fallState;

    /// <summary>Whither the piece falls; null while it rests.</summary>
    public GridObj? nextGrid;

    public void InitFallComponent(ItemObj item) => throw new NotImplementedException();
    public void OnUpdate() => throw new NotImplementedException();
    public bool OnFakeItemUpdate() => throw new NotImplementedException();
    public void SetNewItemFall(GridObj grid) => throw new NotImplementedException();
    public void SerFirstItemFall(GridObj grid) => throw new NotImplementedException();
}
