using SkiaSharp;

namespace Game;

/// <summary>Short ways to say what is often said to scene objects, and to values that are saved.</summary>
public static class ExpandMethod
{
    /// <summary>Shows or hides an object that may be missing or destroyed.</summary>
    public static void SetActiveOptimize(this SceneObject? obj, bool isActive)
    {
        if (obj.Exists()) obj.SetActive(isActive);
    }

    /// <param name="recursion">Everything below it gets the same scale of its own.</param>
    public static void SetScale(this SceneObject obj, Vector2 scale, bool recursion = false)
    {
        obj.LocalScale = scale;
        if (!recursion) return;
        foreach (var child in obj.Children) child.SetScale(scale, true);
    }

    public static void SetLayer(this SceneObject obj, string layer, bool includeChildren = false)
    {
        obj.Layer = layer;
        if (!includeChildren) return;
        foreach (var child in obj.Children) child.SetLayer(layer, true);
    }

    /// <summary>Writes "1:02:05", and leaves no garbage when that stands there already.</summary>
    public static void SetTime(this Text text, int seconds) => text.Set($"{seconds / 3600}:{seconds / 60 % 60:D2}:{seconds % 60:D2}");

    /// <summary>Writes "05:09". Minutes go on beyond an hour.</summary>
    public static void SetMinutes(this Text text, int seconds) => text.Set($"{seconds / 60:D2}:{seconds % 60:D2}");

    /// <summary>The parts joined by "|"; <see cref="ParseTool"/> reads them again.</summary>
    public static string ToSaveString(this IEnumerable<string> texts) => string.Join('|', texts);
    public static string ToSaveString(this Vector2 vector) => Join(vector.X, vector.Y);
    public static string ToSaveString(this Vector3 vector) => Join(vector.X, vector.Y, vector.Z);
    public static string ToSaveString(this SKColorF colour) => Join(colour.Red, colour.Green, colour.Blue, colour.Alpha);

    private static string Join(params float[] numbers) => numbers.Select(static number => new SingleField(number).Content).ToSaveString();
}
