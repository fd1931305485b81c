namespace Game;

/// <summary>Opens a scene behind the one that covers the screen.</summary>
internal static class SceneArrival
{
    /// <summary>Ends when the scene stands and can be shown.</summary>
    public static Steps Of(string scene)
    {
        var loading = Scenes.Load(scene, becomesActive: true);
        loading.AllowActivation = false;
        yield return Wait.Until(() => loading.Progress >= 0.9f);
        for (var progress = loading.Progress; progress < 1; progress += 0.01f) yield return Wait.EndOfFrame;
        loading.AllowActivation = true;
        yield return Wait.Until(() => loading.IsDone);
    }
}
