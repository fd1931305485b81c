namespace Game;

/// <summary>The key of a text.</summary>
public sealed class TextKeyAttribute() : NamesAttribute("text")
{
    public override bool IsThere(string name) => Texts.Has(name);
}
