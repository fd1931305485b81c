using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The player's own computer.</summary>
public sealed class DesktopOutside(string developerFolder = "") : Outside, IDisposable
{
    private ISoundDevice? sound;

    private readonly (string Language, string Region) place = FindPlace();

    public override int Seed { get; } = Random.Shared.Next();
    public override DateTimeOffset Now => DateTimeOffset.Now;
    public override string DeviceName => Environment.MachineName;
    public override string DeveloperFolder => developerFolder;
    public override string Language => place.Language;
    public override string Region => place.Region;

    /// <summary>Opened when the game first asks, since that may take a moment.</summary>
    public override ISoundDevice Sound => sound ??= SdlSoundDevice.Open();

    public void Dispose() => sound?.Dispose();

    public override string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    /// <summary>Opens a web page or a letter; any other address could start a program.</summary>
    public override void OpenAddress(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "https" or "http" or "mailto")
            SDL_OpenURL(uri.AbsoluteUri);
    }

    /// <summary>The first language that the player prefers. .NET cannot tell, since it runs without cultures.</summary>
    private static unsafe (string, string) FindPlace()
    {
        int count;
        var locales = SDL_GetPreferredLocales(&count);
        if (locales == null)
            return ("en", "US");
        var place = count == 0 ? ("en", "US") : (Text(locales[0]->language) ?? "en", Text(locales[0]->country) ?? "US");
        SDL_free(locales);
        return place;

        static string? Text(byte* text) => System.Runtime.InteropServices.Marshal.PtrToStringUTF8((nint)text);
    }
}
