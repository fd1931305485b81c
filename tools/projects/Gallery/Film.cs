using Soak;

namespace Gallery;

/// <summary>A level played by the simple player, from the first move to the last window, as the window draws it and as memory does.</summary>
internal sealed class Film(string file, DesktopWindow window)
{
    /// <summary>Steps between two looks; every other picture is kept, 6 a second.</summary>
    private const int LookEvery = 5;

    private const int MostTries = 20;

    private readonly FilmStrip shown = new(file + "-window"), drawn = new(file + "-memory");
    private readonly FlashCheck flashes = new();
    private readonly DifferenceCheck differences = new();
    private int steps;

    public static int Shoot(string folder, int[] levels)
    {
        Directory.CreateDirectory(folder);
        using var window = new DesktopWindow(ApplicationManager.Name, DrawnWith.OpenGl);
        if (!window.HasCard) Console.Error.WriteLine("OpenGL doesn't work here: the window draws in memory too.");
        var isGood = true;
        foreach (var level in levels) isGood &= new Film(Path.Combine(folder, $"level-{level}"), window).Shoot(level);
        return isGood ? 0 : 1;
    }

    private bool Shoot(int level)
    {
        // A film should end with the win.
        var seed = Enumerable.Range(1, MostTries).FirstOrDefault(seed => Playthrough.Play(new Job(level, seed)).IsWon, 1);
        var result = Playthrough.Play(new Job(level, seed), Look);
        shown.Dispose();
        drawn.Dispose();

        Console.WriteLine($"{file}: {steps / 60} s, {(result.IsWon ? "won" : "not won")}");
        string?[] troubles = [result.Trouble, flashes.Trouble, differences.Trouble];
        foreach (var trouble in troubles)
            if (!string.IsNullOrEmpty(trouble)) Console.WriteLine("  " + trouble);
        return troubles.All(string.IsNullOrEmpty);
    }

    private void Look(Stage stage)
    {
        if (steps++ % LookEvery != 0) return;
        var time = steps / 60f;
        using var fromWindow = window.Picture(stage);
        using var fromMemory = new Robot(stage, fromWindow.Width, fromWindow.Height).Picture();
        flashes.Look(fromMemory, time);
        differences.Look(fromWindow, fromMemory, time);
        if (steps % (LookEvery * 2) != 1) return;
        shown.Add(fromWindow);
        drawn.Add(fromMemory);
    }
}
