namespace Levels;

/// <summary>A level that is tried out before it has a place. It lies in a folder of its own, from which the players read it.</summary>
/// <param name="Number">Beyond all levels of the game.</param>
internal sealed record Draft(Sketch Sketch, int Number, string Folder)
{
    /// <summary>Null when nobody could play it.</summary>
    public static Draft? Build(Sketch sketch, int number, string folder)
    {
        var text = Path.Combine(folder, $"{number}.txt");
        File.WriteAllText(text, sketch.ToString());
        try
        {
            Compile(text, number, folder);
            return new Draft(sketch, number, folder);
        }
        catch (ContentException)
        {
            return null;
        }
    }

    /// <summary>Puts any level where players find it by a number.</summary>
    public static void Compile(string file, int number, string folder)
    {
        var level = new LevelCompiler(new LevelSource(file)).Compile();
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "Level")).FullName, $"lv{number}.txt"), level);
    }

    public static Task<Result[]> Play(int number, string folder, Way way, int first, int games) =>
        Task.WhenAll(Enumerable.Range(first, games).Select(seed => Workers.Play(new Job(number, seed, way, folder))));

    public Task<Result[]> Play(Way way, int first, int games) => Play(Number, Folder, way, first, games);
}
