namespace Game;

/// <summary>Puts the game on the engine's stage.</summary>
public static class GameStart
{
    public const string Name = "Velbrook";

    /// <summary>A stage on which the game begins with its first scene.</summary>
    public static Stage Open(string dataFolder, Outside? outside = null)
    {
        var stage = OpenEmpty(dataFolder, outside);
        Scenes.Open("Start");
        return stage;
    }

    /// <summary>A stage that knows the game's content and classes but shows nothing yet.</summary>
    public static Stage OpenEmpty(string dataFolder, Outside? outside = null)
    {
        Templates.AddClasses(typeof(GameStart).Assembly);
        return new Stage(Resources.FindFolder(), dataFolder, outside);
    }
}
