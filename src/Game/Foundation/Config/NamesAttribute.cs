namespace Game;

/// <summary>
/// Marks what names something else: a column, or a property that is made of columns. The build of the content looks each name up, and tells
/// those that lead nowhere with their file and line. Empty texts and 0 name nothing.
/// </summary>
/// <param name="what">The kind of thing, as a mistake calls it.</param>
[AttributeUsage(AttributeTargets.Parameter | AttributeTargets.Property | AttributeTargets.Field, AllowMultiple = true)]
public abstract class NamesAttribute(string what) : Attribute
{
    public string What => what;

    public abstract bool IsThere(string name);
}
