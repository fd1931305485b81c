namespace Game;

/// <summary>The lines of a hint around one cell.</summary>
public sealed class MatchItemSwapClewLine : Component
{
    public const string TopName = "Top", BottomName = "Bottom", LeftName = "Left", RightName = "Right";

    public SceneObject Top = null!;
    public SceneObject Bottom = null!;
    public SceneObject Left = null!;
    public SceneObject Right = null!;

    /// <summary>Shows those lines whose names are in the list.</summary>
    public void InitLineData(List<string> names)
    {
        foreach (var line in (ReadOnlySpan<SceneObject>)[Top, Bottom, Left, Right]) line.SetActive(CheckIsHaveName(line.Name, names));
    }

    public static bool CheckIsHaveName(string name, List<string> names) => names.Contains(name);
}
