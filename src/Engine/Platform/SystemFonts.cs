using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>The fonts that are installed on this computer.</summary>
internal static unsafe class SystemFonts
{
    private const string Library = "libfontconfig.so.1";

    /// <summary>The desktop's own choice for a sign, as bold as the game's letters. Where no font has it, it may be any.</summary>
    public static SKTypeface? Find(int sign) =>
        OperatingSystem.IsLinux() ? FindFile(sign) : SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, null, sign);

    /// <summary>The drawing library can't look for signs on Linux.</summary>
    private static SKTypeface? FindFile(int sign)
    {
        try
        {
            var wanted = Parse($"sans:bold:charset={sign:x}");
            Substitute(0, wanted, 0);
            AddDefaults(wanted);
            var font = Match(0, wanted, out _);
            Destroy(wanted);
            if (font == 0) return null;
            var found = GetText(font, "file", 0, out var file) == 0 && GetNumber(font, "index", 0, out var index) == 0
                // The upper half tells a variant, which the file has anyway.
                ? SKTypeface.FromFile(Marshal.PtrToStringUTF8((nint)file), index & 0xffff) : null;
            Destroy(font);
            return found;
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            // A computer without a desktop.
            return null;
        }
    }

    [DllImport(Library, EntryPoint = "FcNameParse")] private static extern nint Parse(string pattern);
    [DllImport(Library, EntryPoint = "FcConfigSubstitute")] private static extern int Substitute(nint settings, nint pattern, int kind);
    [DllImport(Library, EntryPoint = "FcDefaultSubstitute")] private static extern void AddDefaults(nint pattern);
    [DllImport(Library, EntryPoint = "FcFontMatch")] private static extern nint Match(nint settings, nint pattern, out int result);
    [DllImport(Library, EntryPoint = "FcPatternGetString")] private static extern int GetText(nint pattern, string name, int which, out byte* text);
    [DllImport(Library, EntryPoint = "FcPatternGetInteger")] private static extern int GetNumber(nint pattern, string name, int which, out int number);
    [DllImport(Library, EntryPoint = "FcPatternDestroy")] private static extern void Destroy(nint pattern);
}
