using System.Net.WebSockets;
using System.Text;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>The player's own computer.</summary>
public sealed class DesktopOutside(string accountFolder, string developerFolder = "") : Outside, IDisposable
{
    /// <summary>No answer that the game waits for comes near this; a longer one is a fault or an attack.</summary>
    private const int LongestAnswer = 4 * 1024 * 1024;

    /// <summary>And of what a server says by itself.</summary>
    private const int LongestText = 64 * 1024;

    // Made with the first call, on whatever thread that runs, since it takes its time.
    private readonly Lazy<HttpClient> web = new(static () =>
        new HttpClient(new SocketsHttpHandler { Proxy = new OuterProxy() }) { MaxResponseContentBufferSize = LongestAnswer });
    private ISoundDevice? sound;
    private readonly (string Language, string Region) place = FindPlace();

    public override int Seed { get; } = Random.Shared.Next();
    public override DateTimeOffset Now => DateTimeOffset.Now + Travelled;
    public override string DeviceName => Environment.MachineName;
    public override string AccountFolder => accountFolder;
    public override string DeveloperFolder => developerFolder;
    public override string Language => place.Language;
    public override string Region => place.Region;

    /// <summary>Opened when the game first asks, since that may take a moment.</summary>
    public override ISoundDevice Sound => sound ??= new SdlSoundDevice();

    public void Dispose() => sound?.Dispose();

    public override SKTypeface? FindFont(int letter) => SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, null, letter);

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

    public override async Task<string> Post(string address, HttpContent content)
    {
        using var answer = await web.Value.PostAsync(address, content).ConfigureAwait(false);
        answer.EnsureSuccessStatusCode();
        return await answer.Content.ReadAsStringAsync().ConfigureAwait(false);
    }

    public override async Task Listen(string address, Action<string> heard, CancellationToken end)
    {
        // Nobody else may listen on the way, unless it doesn't leave this computer.
        var way = new UriBuilder(address);
        if (!way.Uri.IsLoopback) way.Scheme = "wss";
        using var socket = new ClientWebSocket();
        // After a computer has slept, or lost its network, only a missing answer tells that nobody is there any more.
        (socket.Options.KeepAliveInterval, socket.Options.KeepAliveTimeout) = (TimeSpan.FromSeconds(10), TimeSpan.FromSeconds(10));
        await socket.ConnectAsync(way.Uri, end).ConfigureAwait(false);
        var (part, text) = (new byte[4096], new MemoryStream());
        while (await socket.ReceiveAsync(part, end).ConfigureAwait(false) is { MessageType: not WebSocketMessageType.Close } received)
        {
            text.Write(part, 0, received.Count);
            if (text.Length > LongestText) throw new InvalidDataException("The server sends too long a text.");
            if (!received.EndOfMessage) continue;
            heard(Encoding.UTF8.GetString(text.GetBuffer(), 0, (int)text.Length));
            text.SetLength(0);
        }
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
