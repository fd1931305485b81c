using SkiaSharp;

namespace Engine;

/// <summary>Everything the game learns from the computer around it. This one is always the same; a desktop tells the truth.</summary>
public class Outside
{
    public static Outside Current { get; set; } = new();

    /// <summary>First value of the random numbers.</summary>
    public virtual int Seed => 1;

    /// <summary>The wall clock. Here it starts at a fixed day and follows the game's steps.</summary>
    public virtual DateTimeOffset Now => new DateTimeOffset(2027, 1, 4, 9, 0, 0, TimeSpan.Zero).AddSeconds(Clock.RealNow) + Travelled;

    /// <summary>How far developers, tools and tests have set the clock forward.</summary>
    public TimeSpan Travelled { get; set; }

    /// <summary>Sets the clock, which goes on from there.</summary>
    public void TravelTo(DateTimeOffset time) => Travelled += time - Now;

    /// <summary>Where the game is heard. Here nobody listens.</summary>
    public virtual ISoundDevice Sound { get; } = new SilentSoundDevice();

    public virtual string DeviceName => "headless";

    /// <summary>Two letters: "en", "zh" and so on.</summary>
    public virtual string Language => "en";

    /// <summary>Two letters of the country or region.</summary>
    public virtual string Region => "US";

    /// <summary>Where the player's account is kept, which must outlive a lost data folder.</summary>
    public virtual string AccountFolder => Path.Combine(DataFolder.Path, "Account");

    /// <summary>Holds files that go before the game's own, to try out changes; empty unless a developer asked for it.</summary>
    public virtual string DeveloperFolder => "";

    /// <summary>A font of this computer that has a letter which the game's own lack. Here there is none.</summary>
    public virtual SKTypeface? FindFont(int letter) => null;

    public virtual string Clipboard { get; set; } = "";

    public virtual void OpenAddress(string address) { }

    /// <summary>Sends something to a web address; the result is the answer's text. Here there is no network.</summary>
    public virtual Task<string> Post(string address, HttpContent content) =>
        Task.FromException<string>(new HttpRequestException("There is no network."));

    /// <summary>Opens a line on which a server speaks. It is open until the task ends, for whatever reason.</summary>
    /// <param name="heard">Gets each text, on any thread.</param>
    public virtual Task Listen(string address, Action<string> heard, CancellationToken end) =>
        Task.FromException(new HttpRequestException("There is no network."));
}
