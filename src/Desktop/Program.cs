using System.Diagnostics;
using Engine;
using Game;

namespace Desktop;

internal static class Program
{
    private static int Main(string[] arguments)
    {
        try
        {
            var options = Options.Parse(arguments);
            if (options.Help)
            {
                Console.WriteLine(Options.Usage);
                return 0;
            }
            options.CheckPlaces();
            Play(options);
            return 0;
        }
        catch (OptionException e)
        {
            Console.Error.WriteLine($"velbrook: {e.Message}");
            return 2;
        }
        catch (DesktopException e)
        {
            Console.Error.WriteLine($"velbrook: {e.Message}");
            return 1;
        }
    }

    private static void Play(Options options)
    {
        using var outside = new DesktopOutside(options.DeveloperFolder);
        using var window = new DesktopWindow(GameStart.Name, options.InMemory);
        if (options.Timing) window.PictureShown += PrintTiming;
        window.Run(GameStart.Open(options.DataFolder, outside), options.RunFor);
        if (options.Picture != null) window.SavePicture(options.Picture);

        void PrintTiming(TimeSpan _)
        {
            window.PictureShown -= PrintTiming;
            Console.WriteLine($"first picture after {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds:0} ms");
        }
    }
}
