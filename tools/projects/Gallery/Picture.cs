namespace Gallery;

/// <summary>One entry of the gallery: a screen or template, drawn at one or more moments.</summary>
internal sealed record Picture(string Name, Func<string, Stage> Open, params Moment[] Moments)
{
    /// <summary>Width and height in pixels.</summary>
    public (int Width, int Height) Size { get; init; } = (1080, 1920);

    /// <summary>Draws all moments and returns the written files. What the game logs as an error is a mistake here too.</summary>
    public IEnumerable<string> Draw(string dataFolder, string file)
    {
        var robot = new Robot(Open(dataFolder), Size.Width, Size.Height);
        var mistakes = new List<string>();
        EngineLog.Written += (kind, text, stack) =>
        {
            if (kind >= LogKind.Error) mistakes.Add($"{text}\n{stack}");
        };
        foreach (var moment in Moments)
        {
            moment.Play(robot);
            var path = file + moment.Suffix + ".png";
            robot.SavePicture(path);
            yield return path;
        }
        if (mistakes.Count > 0) throw new InvalidOperationException(string.Join('\n', mistakes));
    }
}

/// <summary>A state worth seeing, and how a player gets there from the one before.</summary>
internal sealed record Moment(string Suffix, Action<Robot> Play)
{
    public static Moment After(float seconds, string suffix = "") => new(suffix, robot => robot.Run(seconds));

    public static Moment Tap(string name, float seconds, string suffix) => new(suffix, robot =>
    {
        robot.Tap(name);
        robot.Run(seconds);
    });
}
