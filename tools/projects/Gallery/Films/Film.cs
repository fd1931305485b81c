namespace Gallery;

/// <summary>Something that is played from its beginning to its end while every picture is looked at.</summary>
/// <param name="Play">
/// Gets a folder for the player's data, a file name for pictures, and whom each stage is to be handed to that it opens. Says what was wrong besides.
/// </param>
internal sealed record Film(string Name, Func<string, string, Action<Stage>, IEnumerable<string>> Play)
{
    /// <summary>Width and height in pixels.</summary>
    public (int Width, int Height) Size { get; init; } = (1080, 1920);

    public static Film OfLevel(int level) => new($"level-{level}", (_, file, follow) => LevelFilm.Shoot(level, file, follow));

    /// <summary>How the gallery gets to a picture.</summary>
    public static Film Of(Picture picture) => new(picture.Name, (data, _, follow) =>
    {
        var stage = picture.Open(data);
        follow(stage);
        var robot = new Robot(stage, picture.Size.Width, picture.Size.Height);
        foreach (var moment in picture.Moments) moment.Play(robot);
        return [];
    })
    {
        Size = picture.Size
    };

    /// <summary>A tour with a finger.</summary>
    public static Film Of(string name, Func<string, Stage> open, Action<Robot> play) => new(name, (data, _, follow) =>
    {
        var stage = open(data);
        follow(stage);
        play(new Robot(stage));
        return [];
    });
}
