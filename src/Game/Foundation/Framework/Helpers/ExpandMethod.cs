namespace Game;

/// <summary>Short ways to say what is often said to scene objects.</summary>
public static class ExpandMethod
{
    /// <summary>Shows or hides an object that may be missing or destroyed.</summary>
    public static void SetActiveOptimize(this SceneObject? obj, bool isActive)
    {
        if (obj.Exists()) obj.SetActive(isActive);
    }

    /// <summary>Writes "1:02:05", and leaves no garbage when that stands there already.</summary>
    public static void SetTime(this Text text, int seconds) => text.Set($"{seconds / 3600}:{seconds / 60 % 60:D2}:{seconds % 60:D2}");

    /// <summary>Writes "05:09". Minutes go on beyond an hour.</summary>
    public static void SetMinutes(this Text text, int seconds) => text.Set($"{seconds / 60:D2}:{seconds % 60:D2}");
}
