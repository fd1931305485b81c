namespace Game;

/// <summary>A mouse in the air.</summary>
public sealed class MouseFlyView : Component
{
    public void InitData(ItemObj target) => throw new NotImplementedException();
    public void InitData(GridObj target) => throw new NotImplementedException();
}
