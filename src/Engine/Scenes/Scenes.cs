namespace Engine;

/// <summary>The scenes that are open side by side, and the one that outlives them all.</summary>
public static class Scenes
{
    private static readonly List<Scene> Opened = [];
    private static readonly List<SceneLoading> Loadings = [];
    private static readonly List<Scene> Unloading = [];
    private static Scene? active;
    private static Scene persistent = new("Persistent");

    static Scenes() => Statics.OnReset(static () =>
    {
        foreach (var scene in All) scene.Root.DestroyNow();
        Opened.Clear();
        Loadings.Clear();
        Unloading.Clear();
        active = null;
        persistent = new Scene("Persistent");
    });

    /// <summary>Objects that survive every change of scene.</summary>
    public static Scene Persistent => persistent;

    /// <summary>Where objects without a parent are put.</summary>
    public static Scene Active { get => active ?? persistent; set => active = value; }

    public static IEnumerable<Scene> All => [persistent, .. Opened];

    public static Scene? Find(string name)
    {
        foreach (var scene in Opened)
            if (scene.Name == name) return scene;
        return null;
    }

    /// <summary>Loads a scene beside the open ones, or in their place.</summary>
    /// <param name="becomesActive">Whether new objects without a parent go there from the moment it opens.</param>
    public static SceneLoading Load(string name, bool single = false, bool becomesActive = false)
    {
        var loading = new SceneLoading(name, single, becomesActive);
        Loadings.Add(loading);
        return loading;
    }

    /// <summary>Opens a scene at once.</summary>
    public static Scene Open(string name, bool single = false, bool becomesActive = false)
    {
        if (single)
            foreach (var old in Opened.ToArray()) Close(old);
        var scene = new Scene(name);
        Opened.Add(scene);
        if (single || becomesActive || active is null) active = scene;
        Templates.Fill(scene.Root, PathOf(name));
        return scene;
    }

    /// <summary>An empty scene, for tools and tests.</summary>
    public static Scene OpenEmpty(string name)
    {
        var scene = new Scene(name);
        Opened.Add(scene);
        active ??= scene;
        return scene;
    }

    /// <summary>Removes a scene with all its objects at the next step.</summary>
    public static void Unload(Scene scene) => Unloading.Add(scene);

    internal static string PathOf(string name) => $"Scenes/{name}/{name}";

    internal static void Step()
    {
        foreach (var scene in Unloading) Close(scene);
        Unloading.Clear();
        for (var i = 0; i < Loadings.Count; i++)
        {
            Loadings[i].Step();
            if (Loadings[i].IsDone) Loadings.RemoveAt(i--);
        }
    }

    private static void Close(Scene scene)
    {
        scene.Root.DestroyNow();
        Opened.Remove(scene);
        if (active == scene) active = Opened.LastOrDefault();
    }
}
