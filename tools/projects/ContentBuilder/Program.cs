/*
 * Picks a command by the shape of the arguments and turns its outcome into an exit code: 0 when it
 * worked, 1 after an exception, 2 for unknown arguments or when ArtSheet.Draw returns false.
 * Baking runs step by step, and an exception ends it there, with the output of earlier steps left
 * in place.
 */
namespace ContentBuilder;

internal static class Program
{
    private static int Main(string[] arguments)
    {
        try
        {
            switch (arguments)
            {
                case ["bake", var content, var nodeModules, var output]:
                    Console.WriteLine($"{ArtBaker.Bake(content, nodeModules, output)} atlases baked");
                    Console.WriteLine($"{SoundBaker.Bake(content, output)} sounds baked");
                    Console.WriteLine($"{LevelBaker.Bake(content, output)} levels baked");
                    FileBaker.Bake(Path.Combine(content, "templates"), Path.Combine(output, "templates"));
                    // Comes before the texts are copied, so that an exception from the check keeps
                    // them out of the output.
                    TextCheck.Check(Path.Combine(content, "texts"));
                    FileBaker.Bake(Path.Combine(content, "texts"), Path.Combine(output, "texts"));
                    // They name all the others.
                    Console.WriteLine($"{TableBaker.Bake(content, output)} tables baked");
                    return 0;
                // The atlas names may be missing; the array is then empty.
                case ["art-sheet", var picture, .. var atlases]:
                    return ArtSheet.Draw(Folders.Content, Folders.NodeModules, picture, atlases) ? 0 : 2;
                default:
                    Console.Error.WriteLine(
                        """
                        bake CONTENT NODE_MODULES OUTPUT   bakes everything the game shows and plays
                        art-sheet OUT.png [ATLAS...]       draws all sprites, or those of some atlases, with their names
                        """);
                    return 2;
            }
        }
        // Written like this, a build takes them for errors of its own, and tells them however quiet it is.
        catch (ContentException mistake)
        {
            // Gives file, line and text in the form that MSBuild recognises, such as
            // board.txt(12): error : text.
            Console.Error.WriteLine($"{mistake.File}({mistake.Line}): error : {mistake.Text}");
            return 1;
        }
        catch (Exception trouble)
        {
            // No place in the content is known here, so the whole exception with its stack trace
            // is printed.
            Console.Error.WriteLine($"{nameof(ContentBuilder)} : error : {trouble}");
            return 1;
        }
    }
}
