namespace Game;

/// <summary>The lines of a hint around one cell.</summary>
public sealed class MatchItemSwapClewLine : Component
{
    public const string TopName = "Top", BottomName = "Bottom", LeftName = "Left", RightName = "Right";

    private const float FadeTime = 0.2f;

    public SceneObject Top = null!;
    public SceneObject Bottom = null!;
    public SceneObject Left = null!;
    public SceneObject Right = null!;

    /// <summary>Shows those lines whose names are in the list.</summary>
    public void InitLineData(List<string> names)
    {
        foreach (var line in (ReadOnlySpan<SceneObject>)[Top, Bottom, Left, Right]) line.SetActive(CheckIsHaveName(line.Name, names));
        var lines = Get<FadeGroup>()!;
        lines.Alpha = 0;
        lines.FadeTo(1, FadeTime);
    }

    /// <summary>The hint is over.</summary>
    public void Leave()
    {
        var lines = Get<FadeGroup>()!;
        Tween.Kill(lines);
        lines.FadeTo(0, FadeTime);
        SceneObjectPool.DestroyPoolObject(Get<PoolObject>()!, FadeTime);
    }

    public static bool CheckIsHaveName(string name, List<string> names) => names.Contains(name);
}
