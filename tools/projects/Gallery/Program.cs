/*
 * Reads the command line and passes the work on: to Studio for pictures, to FilmStudio for films,
 * or to Studio.Serve when started as a worker. Choose turns the given words into a list of
 * pictures. The exit code is 0 when the drawing succeeds, 1 when it fails and 2 when the arguments
 * lead to nothing.
 */
using Soak;

namespace Gallery;

internal static class Program
{
    private const string Usage =
        """
        tools/gallery OUT
        Draws the screens, the windows in their states and the templates to PNG files in OUT, on all cores.

        tools/gallery OUT NAME...
        Draws what has one of these words in its name. Only so come the long series: levels/ (all of them), Chapters, lessons/ and
        tutorial/ (step by step), and the frames of pieces/, specials/, covers, streak/, poppy/ and flow/.

        tools/film OUT
        Films tours of the game: the pages, windows and events at home, the farm, the first starts and some levels. It names what appears, vanishes,
        jumps or changes its size from one picture to the next, with the part of the screen that changes, and draws the pictures before, at and after
        it. What is meant to do so stands in tools/projects/Gallery/Films/Meant.txt. Each film is laid out too, 6 pictures a second.

        tools/film OUT NAME...
        Films levels, such as 7 or 23-26, and the tours and pictures of the gallery that have one of these words in their name: tour/, states/Pets. A level
        fails as well when the whole picture flashes again and again, when OpenGL draws something else than memory, or when a pooled object comes back changed.
        """;

    private static int Main(string[] arguments)
    {
        switch (arguments)
        {
            // Stands first, so that the argument of a worker is not taken for a folder.
            case [Worker.Argument]:
                return Studio.Serve();
            // The folder must not be empty or begin with a dash. If no film matches, this case
            // does not apply, and as "--film" begins with a dash it is no folder either, so the
            // usage is shown.
            case ["--film", [not '-', ..] and var folder, .. var names] when Films.Choose(names).ToList() is [_, ..] films:
                return FilmStudio.Shoot(films, folder) ? 0 : 1;
            case [[not '-', ..] and var folder, .. var names]:
                if (Choose(names) is [_, ..] pictures) return Studio.Draw(pictures, folder) ? 0 : 1;
                Console.Error.WriteLine($"Nothing here is called {string.Join(" or ", names)}");
                return 2;
            default:
                Console.Error.WriteLine(Usage);
                return 2;
        }
    }

    /// <summary>
    /// One matching word is enough, anywhere in the name and in either case: "PETS" finds
    /// "pets-levels".
    /// </summary>
    private static List<Picture> Choose(string[] names) =>
        [.. names is [] ? Pictures.Usual() : Pictures.All().Where(picture => names.Any(name => picture.Name.Contains(name, StringComparison.OrdinalIgnoreCase)))];
}
