namespace Game;

/// <summary>The path of a template.</summary>
public sealed class TemplatePathAttribute() : NamesAttribute("template")
{
    public override bool IsThere(string name) => Templates.Preload(name);
}
