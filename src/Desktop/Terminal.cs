using System.Net.Sockets;
using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Whoever reads what the program prints, if anybody does.</summary>
internal static class Terminal
{
    private const int OfParent = -1, Output = -11, Error = -12;

    /// <summary>How the files begin in which desktops keep the words of all that was started from them.</summary>
    private static readonly string[] DesktopLogs = [".xsession-errors", "xorg-session.log", "wayland-session.log"];

    /// <summary>
    /// Speaks into the terminal from which the game was started. Windows gives none by itself to a program that has windows of its own.
    /// What is led into a file goes there all the same.
    /// </summary>
    public static void Join()
    {
        if (!OperatingSystem.IsWindows()) return;
        var (output, error) = (GetStdHandle(Output), GetStdHandle(Error));
        if (!AttachConsole(OfParent)) return;
        if (GetFileType(output) != 0) SetStdHandle(Output, output);
        if (GetFileType(error) != 0) SetStdHandle(Error, error);
    }

    /// <summary>
    /// False when the game was started from an icon. macOS opens a terminal for that. Wherever it isn't certain, somebody reads, since a test
    /// would wait for ever on a click.
    /// </summary>
    public static bool IsRead() => OperatingSystem.IsWindows()
        ? Console.OpenStandardError() != Stream.Null
        : Environment.GetEnvironmentVariable("XDG_CURRENT_DESKTOP") is null || !(IsLeftToDesktop(1) && IsLeftToDesktop(2));

    private static bool IsLeftToDesktop(int stream) => new FileInfo($"/dev/fd/{stream}").LinkTarget is { } target
        && (target == "/dev/null" || DesktopLogs.Any(Path.GetFileName(target).StartsWith) || target.StartsWith("socket:") && IsJournal(stream));

    private static bool IsJournal(int stream)
    {
        using var socket = new Socket(new SafeSocketHandle(stream, ownsHandle: false));
        return socket.RemoteEndPoint?.ToString() == "/run/systemd/journal/stdout";
    }

    [DllImport("kernel32")] private static extern nint GetStdHandle(int which);
    [DllImport("kernel32")] private static extern bool SetStdHandle(int which, nint handle);
    [DllImport("kernel32")] private static extern int GetFileType(nint handle);
    [DllImport("kernel32")] private static extern bool AttachConsole(int process);
}
