/*
 * Spreads pictures over worker processes and gathers what they report. Draw sends each picture as
 * an Order in JSON; a worker, running Serve, finds the picture by name, draws it with a temporary
 * data folder and answers with an Outcome. Only the name travels, so both sides must build the
 * same pictures from Pictures.All. State sheets come last, since they are made of the finished
 * files.
 */
using System.Text.Json;
using Soak;

namespace Gallery;

/// <summary>Has pictures drawn by a process on each core, and tells how far that is.</summary>
internal static class Studio
{
    /// <summary>What a file takes on the disk, by and large.</summary>
    private const double BytesPerPixel = 0.5;

    private sealed record Order(string Name, string Folder);

    /// <summary>
    /// Files may be filled beside a Mistake: those written before it. An empty Mistake means
    /// success.
    /// </summary>
    private sealed record Outcome(string[] Files, string Mistake = "");

    /// <summary>False when a picture showed a mistake.</summary>
    public static bool Draw(List<Picture> pictures, string folder)
    {
        var files = pictures.Sum(static picture => picture.Moments.Length);
        var bytes = pictures.Sum(static picture => BytesPerPixel * picture.Size.Width * picture.Size.Height * picture.Moments.Length);
        Console.WriteLine($"Drawing {files} pictures, about {Math.Ceiling(bytes / 1e6)} MB, on {Math.Min(pictures.Count, Environment.ProcessorCount)} cores");

        // ConvertAll asks for all pictures before the first result is awaited. Trouble with a
        // worker becomes an Outcome too, so the others still count.
        var outcomes = pictures.ConvertAll(picture => Workers.Ask(JsonSerializer.Serialize(new Order(picture.Name, folder)), Read<Outcome>, static trouble => new Outcome([], trouble)));
        var (drawn, mistakes) = (0, new List<string>());
        // Results are taken in the order of the pictures, so a slow one holds back the lines of
        // those behind it.
        foreach (var (picture, outcome) in pictures.Zip(outcomes.Select(static outcome => outcome.Result)))
        {
            foreach (var file in outcome.Files) Console.WriteLine($"{++drawn}/{files} {file}");
            if (outcome.Mistake != "") mistakes.Add($"{picture.Name}: {outcome.Mistake}");
        }
        foreach (var sheet in StateSheet.DrawAll(folder, pictures)) Console.WriteLine(sheet);
        // At the end, where they aren't scrolled away.
        mistakes.ForEach(Console.Error.WriteLine);
        return mistakes.Count == 0;
    }

    /// <summary>What each of those processes does.</summary>
    public static int Serve()
    {
        // Throws if two pictures share a name.
        var pictures = Pictures.All().ToDictionary(static picture => picture.Name);
        return Workers.Serve(line =>
        {
            if (FilmStudio.Answer(line) is { } film) return film;
            var order = Read<Order>(line);
            return JsonSerializer.Serialize(Draw(pictures[order.Name], order.Folder));
        });
    }

    private static Outcome Draw(Picture picture, string folder)
    {
        var data = Directory.CreateTempSubdirectory("gallery");
        List<string> files = [];
        try
        {
            // Added one by one, so that files finished before an exception are still reported.
            foreach (var file in picture.Draw(data.FullName, Path.Combine(folder, picture.Name))) files.Add(file);
            return new Outcome([.. files]);
        }
        catch (Exception mistake)
        {
            return new Outcome([.. files], mistake.Message);
        }
        finally
        {
            // Whoever still writes lets go first.
            Statics.Reset();
            (Outside.Current as IDisposable)?.Dispose();
            data.Delete(recursive: true);
        }
    }

    private static T Read<T>(string line) => JsonSerializer.Deserialize<T>(line)!;
}
