using System.Globalization;
using System.Security.Cryptography;
using Microsoft.Data.Sqlite;

namespace LocalServer;

/// <summary>
/// The game server for one computer. It keeps its state in the folder it is given, prints on one line where and with which keys it
/// can be reached, and runs until its input is closed, which also happens when the game that started it crashes.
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
        Directory.CreateDirectory(folder);
        // The three things that take time do so side by side.
        var keys = Task.Run(() => Keys.Open(folder));
        var server = Task.Run(() => new GameServer(Store.Open(folder), new SetClock(ahead)));
        using var door = await Door.Open(new Gate(keys, server));
        Console.WriteLine((await keys).Describe(door.Address));
        var running = await server;
        var end = Task.WhenAny(Task.Run(Console.In.ReadToEnd), running.Damaged).Unwrap();
        await using (new Timer(_ => LiveOn(running), null, LifeStep, LifeStep)) await end;
        running.Listeners.Close();
        await door.Close();
        running.Dispose();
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
