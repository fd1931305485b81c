using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The display of most Linux desktops.</summary>
internal static unsafe class XServer
{
    /// <summary>
    /// Lets the game live on when the server refuses something, as it does where OpenGL is broken: its library would end the process
    /// without a word, though the game can draw in memory. Whoever asked learns of it by what is missing. To be called before the display is opened.
    /// </summary>
    public static void SurviveRefusals()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libX11.so.6", out var library)) return;
        if (NativeLibrary.TryGetExport(library, "XSetErrorHandler", out var setHandler))
            ((delegate* unmanaged<delegate* unmanaged<nint, nint, int>, nint>)setHandler)(&Ignore);
    }

    [UnmanagedCallersOnly]
    private static int Ignore(nint display, nint error) => 0;
}
