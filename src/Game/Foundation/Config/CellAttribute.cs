namespace Game;

/// <summary>Says what a column holds, so that building the content refuses anything else. A column without it holds any text.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CellAttribute(CellForm form) : Attribute
{
    public CellAttribute(Type names) : this(CellForm.Name) => Names = names;

    public CellForm Form => form;
    public Type? Names { get; }

    /// <summary>One more name that the column knows.</summary>
    public string? Or { get; init; }

    public bool Optional { get; init; }
}
