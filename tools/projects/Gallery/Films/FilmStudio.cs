/*
 * Hands each film by name to a worker process and gathers the outcomes. The list version of Shoot
 * serializes an Order per film; in the worker, Answer turns that line back into a film, shoots it
 * and returns an Outcome as JSON. Only the name travels, because a Film holds a delegate. A
 * SnapCheck follows each stage that the film opens, and what the checks found ends up in the
 * Outcome.
 */
using System.Text.Json;
using Soak;

namespace Gallery;

/// <summary>Has films shot by a process on each core, and tells what was seen in them.</summary>
internal static class FilmStudio
{
    private sealed record Order(string Film, string Folder);

    private sealed record Outcome(float Seconds, Snap[] Snaps, string[] Troubles);

    /// <summary>False when something was wrong in one of them.</summary>
    public static bool Shoot(List<Film> films, string folder)
    {
        Console.WriteLine($"Shooting {films.Count} films");
        // Some are ten minutes long.
        Worker.MostTime = TimeSpan.FromMinutes(15);
        // When a worker fails, its trouble becomes an outcome of zero seconds, so the film counts
        // as bad and the others still get reported.
        var outcomes = films.ConvertAll(film => Workers.Ask(JsonSerializer.Serialize(new Order(film.Name, folder)), static line => JsonSerializer.Deserialize<Outcome>(line)!, static trouble => new Outcome(0, [], [trouble])));
        List<(string Film, Snap Snap)> snaps = [];
        var isGood = true;
        // Result blocks, so the lines come in the order of the films, whichever ends first.
        foreach (var (film, outcome) in films.Zip(outcomes.Select(static outcome => outcome.Result)))
        {
            Console.WriteLine($"{film.Name}: {outcome.Seconds:0} s{(outcome.Snaps.Length > 0 ? $", {outcome.Snaps.Length} snaps" : "")}");
            foreach (var trouble in outcome.Troubles) Console.WriteLine("  " + trouble);
            snaps.AddRange(outcome.Snaps.Select(snap => (film.Name, snap)));
            isGood &= outcome.Troubles.Length == 0;
        }
        Tell(snaps);
        return isGood && snaps.Count == 0;
    }

    /// <summary>What came of the film that a line asks for; null when it asks for something else.</summary>
    public static string? Answer(string line) =>
        JsonSerializer.Deserialize<Order>(line) is { Film: { } name } order ? JsonSerializer.Serialize(Shoot(Films.Find(name), Path.Combine(order.Folder, name))) : null;

    private static Outcome Shoot(Film film, string file)
    {
        var data = Directory.CreateTempSubdirectory("film");
        List<SnapCheck> checks = [];
        List<string> troubles = [];
        try
        {
            // A film may yield its troubles lazily; they are enumerated here, inside the try, so
            // that a late exception is caught too.
            troubles.AddRange(film.Play(data.FullName, file, Follow));
        }
        catch (Exception mistake)
        {
            troubles.Add(mistake.ToString());
        }
        finally
        {
            // Whoever still writes lets go first.
            Statics.Reset();
            (Outside.Current as IDisposable)?.Dispose();
            checks.ForEach(static check => check.Dispose());
            data.Delete(recursive: true);
        }
        // Disposing wrote the last sheets, but Seconds and Found can still be read.
        return new Outcome(checks.Sum(static check => check.Seconds), [.. checks.SelectMany(static check => check.Found)], [.. troubles]);

        void Follow(Stage stage)
        {
            // The first stage gets the plain name, the second "level-22-2", the third
            // "level-22-3", so their pictures don't overwrite each other.
            checks.Add(new SnapCheck(stage, file + (checks.Count == 0 ? "" : $"-{checks.Count + 1}"), film.Size.Width, film.Size.Height));
            checks[^1].Follow();
        }
    }

    /// <summary>The largest first, each once however many films show it.</summary>
    private static void Tell(List<(string Film, Snap Snap)> snaps)
    {
        if (snaps.Count > 0) Console.WriteLine("\nfrom one picture to the next:");
        // SnapCheck saves a picture only for the first snap of a kind and leaves Picture empty for
        // repeats, so one that has a file is looked for.
        foreach (var alike in snaps.Select(static snap => snap.Snap).GroupBy(static snap => (snap.What, snap.Name)).OrderByDescending(static alike => alike.Max(static snap => snap.Size)))
            Console.WriteLine($"{alike.Max(static snap => snap.Size) * 100,5:0.0} %  {alike.Key.What,-8}  {alike.Key.Name}  {alike.Count()} times, see {alike.First(static snap => snap.Picture != "").Picture}");
    }
}
