namespace Game;

/// <summary>Puts the game on the engine's stage.</summary>
public static class GameStart
{
    public const string Name = "Velbrook";

    /// <summary>A stage on which the game begins with its first scene, or with the one a tool asks for.</summary>
    public static Stage Open(string dataFolder, Outside? outside = null, string scene = ApplicationManager.StartScene)
    {
        var stage = OpenEmpty(dataFolder, outside);
        GameEntry.Init();
        ApplicationManager.SceneName = scene;
        Scenes.Open(scene);
        return stage;
    }

    /// <summary>A stage that knows the game's content and classes but shows nothing yet.</summary>
    public static Stage OpenEmpty(string dataFolder, Outside? outside = null)
    {
        Templates.AddClasses(typeof(GameStart).Assembly);
        ElementKind.All["button"] = new ElementKind(true, static () => new Image { CatchesPointer = true }, static () => new ButtonAnimation());
        return new Stage(Resources.FindFolder(), dataFolder, outside);
    }
}
