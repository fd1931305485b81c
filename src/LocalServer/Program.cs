using System.Globalization;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using Microsoft.Data.Sqlite;

namespace LocalServer;

/// <summary>
/// The game server for one computer. It keeps its state in the folder it is given, prints on one line where and with which keys it
/// can be reached, and runs until its input is closed, which also happens when the game that started it crashes, or until it is told to end.
/// </summary>
internal static class Program
{
    /// <summary>Milliseconds after which those who listen hear what is new in their teams.</summary>
    private const int LifeStep = 3000;

    private static async Task<int> Main(string[] arguments)
    {
        if (arguments is not [var folder, ..])
        {
            Console.Error.WriteLine("Usage: velbrook-server FOLDER [SECONDS that its clock is ahead]");
            return 2;
        }
        try
        {
            await Serve(folder, TimeSpan.FromSeconds(arguments.Length > 1 ? double.Parse(arguments[1], CultureInfo.InvariantCulture) : 0));
            return 0;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or SqliteException or CryptographicException)
        {
            Console.Error.WriteLine($"velbrook-server: {error.Message}");
            return 1;
        }
    }

    private static async Task Serve(string folder, TimeSpan ahead)
    {
        var told = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        using var hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, End);
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        Directory.CreateDirectory(folder);
        // The three things that take time do so side by side.
        var keys = Task.Run(() => Keys.Open(folder));
        var server = Task.Run(() => new GameServer(Store.Open(folder), new SetClock(ahead)));
        using var door = await Door.Open(new Gate(keys, server));
        Console.WriteLine((await keys).Describe(door.Address));
        var running = await server;
        var end = Task.WhenAny(Task.Run(AwaitEndOfInput), running.Damaged, told.Task).Unwrap();
        await using (new Timer(_ => LiveOn(running), null, LifeStep, LifeStep)) await end;
        running.Listeners.Close();
        await door.Close();
        running.Dispose();

        // Killed it would leave a journal, which spoils a database that is copied to its place.
        void End(PosixSignalContext signal)
        {
            signal.Cancel = true;
            // What a terminal says also reaches the game that has started this server. It closes the input when it needs it no more.
            if (signal.Signal == PosixSignal.SIGTERM || !Console.IsInputRedirected) told.TrySetResult();
        }
    }

    private static void AwaitEndOfInput()
    {
        try
        {
            Console.In.ReadToEnd();
        }
        catch (IOException)
        {
            // The terminal was closed.
        }
    }

    private static void LiveOn(GameServer server)
    {
        try
        {
            server.LiveOn();
        }
        catch (SqliteException error)
        {
            // As with a full disk. The next time may be better.
            Console.Error.WriteLine($"velbrook-server: {error.Message}");
        }
    }
}
