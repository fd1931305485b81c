using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Sees to it that the memory of pictures goes back to the system when they do.</summary>
internal static class LargeMemory
{
    private const int MapThreshold = -3;
    private const int Large = 250_000;

    /// <summary>
    /// Left to itself, Linux keeps what large pictures leave behind, up to 32 MB each. A long visit, or a window that is pulled to ever new
    /// sizes, would take more and more.
    /// </summary>
    public static void GiveBack()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            _ = SetOption(MapThreshold, Large);
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            // Other C libraries than the usual one don't keep it.
        }
    }

    [DllImport("libc", EntryPoint = "mallopt")]
    private static extern int SetOption(int option, int value);
}
