namespace Game;

/// <summary>Makes items of a kind that only the factory knows.</summary>
public abstract class BaseItemFactory
{
    public abstract object Create();
}
