using System.Diagnostics;
using Engine;
using Game;

namespace Desktop;

internal static class Program
{
    private static int Main(string[] arguments)
    {
        Terminal.Join();
        try
        {
            var options = Options.Parse(arguments);
            if (options.Help)
            {
                Console.WriteLine(Options.Usage);
                return 0;
            }
            options.CheckPlaces();
            DrawingLibrary.Choose();
            Play(options);
            return 0;
        }
        catch (Exception e)
        {
            // Of a fault that nobody has foreseen, whoever mends it wants to know all.
            Console.Error.WriteLine(e is OptionException or DesktopException ? $"velbrook: {e.Message}" : e);
            // Nobody is there to close a box where the game was to end by itself.
            if (!Terminal.IsRead() && !arguments.Contains("--run-for"))
                DesktopWindow.ShowFault(ApplicationManager.Name, $"{ApplicationManager.Name} can't run: {e.Message}");
            return e is OptionException ? 2 : 1;
        }
    }

    private static void Play(Options options)
    {
        WarmUp.Begin();
        using var progress = ProgressLock.Take(options.DataFolder);
        var remote = options.ServerFile is null ? null : ReadServer(options.ServerFile);
        using var outside = new DesktopOutside(options.AccountFolder, options.DeveloperFolder);
        if (options.Clock is { } time) outside.TravelTo(time);
        // The desktop's libraries start helpers of their own while the window is made, and would wait for ever on a server that
        // starts in the same moment and inherits their pipes. After that it starts beside everything else.
        using var window = new DesktopWindow(ApplicationManager.Name, options.InMemory ? DrawnWith.Memory : DrawnWith.Fastest);
        using var local = remote is null ? new ServerProcess(Path.Combine(options.AccountFolder, "Server"), outside.Travelled) : null;
        if (options.Timing) window.PictureShown += PrintTiming;
        window.PictureShown += WarmUpOnce;
        var game = GameStart.Open(options.DataFolder, outside, findServer: () => remote ?? local!.Access);
        if (options.Level is { } level) BeginAt(level);
        window.Run(game, options.RunFor);
        if (options.Picture != null) window.SavePicture(game, options.Picture);

        void WarmUpOnce(TimeSpan _)
        {
            window.PictureShown -= WarmUpOnce;
            WarmUp.Start();
        }

        void PrintTiming(TimeSpan _)
        {
            window.PictureShown -= PrintTiming;
            Console.WriteLine($"first picture after {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds:0} ms");
        }
    }

    /// <exception cref="OptionException">There is no such level.</exception>
    private static void BeginAt(int level)
    {
        // The level after the last one stands for the stages. Far beyond lie some that only developers see.
        if (level > Progress.MaxLevel + 1 && !LevelDataManage.CheckLevelExist(level))
            throw new OptionException($"there is no level {level}; the last one is {Progress.MaxLevel}, and {Progress.MaxLevel + 1} begins the stages");
        Shortcut.ToLevel(level);
    }

    /// <exception cref="OptionException">The file describes no server that the game can speak with.</exception>
    private static Task<ServerAccess> ReadServer(string file)
    {
        try
        {
            return Task.FromResult(ServerAccess.Parse(File.ReadAllText(file)));
        }
        catch (NotSupportedException)
        {
            throw new OptionException($"the address in {file} must begin with https, since it is not on this computer");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new OptionException($"{file} cannot be read");
        }
        catch (FormatException)
        {
            throw new OptionException($"{file} does not describe a game server");
        }
    }
}
