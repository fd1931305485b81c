namespace Gallery;

internal static class Program
{
    private static int Main(string[] arguments)
    {
        if (arguments is ["--film", var films, .. var texts] && texts.SelectMany(Soak.Program.Levels).ToArray() is [_, ..] levels) return Film.Shoot(films, levels);
        if (arguments is not [[not '-', ..] and var folder, .. var names])
        {
            Console.Error.WriteLine(
                """
                tools/gallery OUT [NAME...]
                Draws every screen and every template, or those whose name contains one of the given words, to PNG files in OUT.

                tools/film OUT LEVEL...
                Plays levels, such as 7 or 23-26, and lays out 6 pictures a second, as OpenGL and as memory draws them. It fails when
                the whole picture flashes again and again, when both differ, or when a pooled object comes back changed.
                """);
            return 2;
        }

        var pictures = Pictures.All().Where(picture => names.Length == 0 || names.Any(name => picture.Name.Contains(name, StringComparison.OrdinalIgnoreCase))).ToList();
        if (pictures.Count == 0)
        {
            Console.Error.WriteLine($"Nothing here is called {string.Join(" or ", names)}");
            return 2;
        }

        var mistakes = 0;
        foreach (var picture in pictures) mistakes += Draw(picture, folder) ? 0 : 1;
        if (pictures.Any(static picture => picture.Name.StartsWith(StatePictures.Folder, StringComparison.Ordinal)))
            foreach (var sheet in StateSheet.DrawAll(folder)) Console.WriteLine(sheet);
        return mistakes > 0 ? 1 : 0;
    }

    private static bool Draw(Picture picture, string folder)
    {
        var data = Directory.CreateTempSubdirectory("gallery");
        try
        {
            foreach (var file in picture.Draw(data.FullName, Path.Combine(folder, picture.Name)))
                Console.WriteLine(file);
            return true;
        }
        catch (Exception mistake)
        {
            Console.Error.WriteLine($"{picture.Name}: {mistake.Message}");
            return false;
        }
        finally
        {
            // Whoever still writes lets go first.
            Statics.Reset();
            (Outside.Current as IDisposable)?.Dispose();
            data.Delete(recursive: true);
        }
    }
}
