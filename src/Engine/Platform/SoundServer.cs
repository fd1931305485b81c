using System.Net.Sockets;

namespace Engine;

/// <summary>The program that mixes all sounds of a Linux desktop. It may restart, or come after the game.</summary>
internal static class SoundServer
{
    /// <summary>True when one takes calls. Of one that crashed the socket may still lie there.</summary>
    public static bool Answers() => OperatingSystem.IsLinux() && (Answers(Path.Combine(Setting("XDG_RUNTIME_DIR"), "pulse", "native"))
        || Answers(Path.Combine(Setting("XDG_RUNTIME_DIR"), "pipewire-0")) || Answers(Setting("PULSE_SERVER").Replace("unix:", "")));

    private static string Setting(string name) => Environment.GetEnvironmentVariable(name) ?? "";

    private static bool Answers(string path)
    {
        if (!File.Exists(path)) return false;
        try
        {
            // One that stands still would keep the game waiting once enough have called.
            using var line = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified) { Blocking = false };
            line.Connect(new UnixDomainSocketEndPoint(path));
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }
}
