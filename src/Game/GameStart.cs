namespace Game;

/// <summary>Puts the game on the engine's stage.</summary>
public static class GameStart
{
    /// <summary>What the title of the game shows.</summary>
    private static readonly string[] FirstPictures = ["Start", "TownBuildings", "TownNature", "Interface"];

    /// <summary>A stage on which the game begins with its first scene, or with the one a tool asks for.</summary>
    /// <param name="findServer">Tells where the game server is. Without it the game plays alone.</param>
    public static Stage Open(string dataFolder, Outside? outside = null, string scene = ApplicationManager.StartScene, Func<Task<ServerAccess>>? findServer = null)
    {
        var stage = OpenEmpty(dataFolder, outside);
        // Unpacked while everything else is put together.
        if (scene == ApplicationManager.StartScene) Sprites.Prepare(FirstPictures);
        ServicesManager.FindServer = findServer;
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
        ElementKind.All["input"] = new ElementKind(true, static () => new Image { CatchesPointer = true }, static () => new InputField { Clean = GameEntry.FilterEmoji });
        var stage = new Stage(Resources.FindFolder(), dataFolder, outside);
        Features.Register();
        return stage;
    }
}
