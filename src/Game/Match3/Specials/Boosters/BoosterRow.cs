namespace Game;

/// <summary>A tool for the board.</summary>
/// <param name="Name">The word in the names of its texts and pictures.</param>
/// <param name="Level">The level that unlocks it.</param>
/// <param name="Gift">How many come with that level.</param>
public sealed record BoosterRow(BoosterType ID, string Name, int Level, int Gift) : TableRow<BoosterRow>
{
    [TextKey] public string Title { get; } = "txt_" + Name;
    [TextKey] public string Description { get; } = $"txt_{Name}_desc";
    [SpriteName] public string Icon { get; } = "Icon-" + Name;
}
