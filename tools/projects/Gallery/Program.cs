namespace Gallery;

internal static class Program
{
    private static int Main(string[] arguments)
    {
        if (arguments is not [var folder, .. var names])
        {
            Console.Error.WriteLine(
                """
                tools/gallery OUT [NAME...]
                Draws every screen and every template, or those whose name contains one of the given words, to PNG files in OUT.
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
            data.Delete(recursive: true);
        }
    }
}
