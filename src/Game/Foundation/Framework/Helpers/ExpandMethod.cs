namespace Game;

/// <summary>Short ways to say what is often said to scene objects and lists.</summary>
public static class ExpandMethod
{
    /// <summary>Shows or hides an object that may be missing or destroyed.</summary>
    public static void SetActiveOptimize(this SceneObject? obj, bool isActive)
    {
        if (obj.Exists()) obj.SetActive(isActive);
    }

    /// <summary>Scales an object and, with <paramref name="recursion"/>, gives everything below it the same scale.</summary>
    public static void SetScale(this SceneObject obj, Vector2 scale, bool recursion = false)
    {
        obj.LocalScale = scale;
        if (!recursion) return;
        foreach (var child in obj.Children) child.SetScale(scale, true);
    }

    /// <summary>The texts as one; <see cref="ParseTool.String2StringArray"/> parts them again.</summary>
    public static string ToSaveString(this IEnumerable<string> texts) => string.Join('|', texts);
}
