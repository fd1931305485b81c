using System.Runtime.InteropServices;
using SkiaSharp;

namespace Desktop;

/// <summary>
/// On Linux the library that draws comes in two forms. One runs everywhere, but reads all fonts of the computer at the start, which takes seconds
/// where there are many, and can't find a letter in them. The other asks the desktop for both.
/// </summary>
internal static class DrawingLibrary
{
    /// <summary>Takes the desktop's form where there is one. To be called before anything is drawn.</summary>
    public static void Choose()
    {
        if (NativeLibrary.TryLoad(Path.Combine(AppContext.BaseDirectory, "desktop", "libSkiaSharp.so"), out var library))
            NativeLibrary.SetDllImportResolver(typeof(SKObject).Assembly, (name, _, _) => name == "libSkiaSharp" ? library : 0);
    }
}
