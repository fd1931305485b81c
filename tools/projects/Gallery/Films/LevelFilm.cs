using Soak;

namespace Gallery;

/// <summary>A level played by the simple player, from the first move to the last window. What the window draws is compared with what memory does.</summary>
internal sealed class LevelFilm(string file) : IDisposable
{
    /// <summary>Steps between two looks; every other picture is kept, 6 a second.</summary>
    private const int LookEvery = 5;

    private const int MostTries = 20;

    /// <summary>The driver takes its time to start, and one window can show all films.</summary>
    private static DesktopWindow? window;

    private readonly FilmStrip strip = new(file + "-window");
    private readonly FlashCheck flashes = new();
    private readonly DifferenceCheck differences = new();
    private int steps;

    /// <summary>Plays it to the end, and says what was wrong.</summary>
    public static IEnumerable<string> Shoot(int level, string file, Action<Stage> follow)
    {
        // A film should end with the win.
        var seed = Enumerable.Range(1, MostTries).FirstOrDefault(seed => Playthrough.Play(new Job(level, seed)).IsWon, 1);
        using var film = new LevelFilm(file);
        // What fades away over the next picture does so only while all pictures are drawn alike, so those of the window are taken in a second game.
        var isFollowed = false;
        Playthrough.Play(new Job(level, seed), stage =>
        {
            if (!isFollowed) follow(stage);
            isFollowed = true;
        });
        var result = Playthrough.Play(new Job(level, seed), film.Look);
        return new[] { result.Trouble, film.flashes.Trouble, film.differences.Trouble }.Where(static trouble => !string.IsNullOrEmpty(trouble))!;
    }

    public void Dispose() => strip.Dispose();

    private void Look(Stage stage)
    {
        if (steps++ % LookEvery != 0) return;
        var time = steps / 60f;
        window ??= new DesktopWindow(ApplicationManager.Name, DrawnWith.OpenGl);
        using var fromWindow = window.Picture(stage);
        using var fromMemory = new Robot(stage, fromWindow.Width, fromWindow.Height).Picture();
        flashes.Look(fromMemory, time);
        differences.Look(fromWindow, fromMemory, time);
        if (steps % (LookEvery * 2) == 1) strip.Add(fromWindow);
    }
}
