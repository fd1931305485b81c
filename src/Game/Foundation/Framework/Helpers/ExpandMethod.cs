namespace Game;

/// <summary>Short ways to say what is often said to scene objects.</summary>
public static class ExpandMethod
{
    /// <summary>Shows or hides an object that may be missing or destroyed.</summary>
    public static void SetActiveOptimize(this SceneObject? obj, bool isActive)
    {
        if (obj.Exists()) obj.SetActive(isActive);
    }
}
