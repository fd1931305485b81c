using System.Threading.Channels;

namespace LocalServer;

/// <summary>On it a player's game hears what is written in the team.</summary>
internal sealed class Line(string player, string key)
{
    /// <summary>A game that doesn't take what it is sent gets all of it when it comes back.</summary>
    private const int MostWaiting = 200;

    private int isOpen;

    public string Player => player;
    public string Key => key;
    public Channel<string> Texts { get; } = Channel.CreateBounded<string>(MostWaiting);

    /// <summary>Null when it has been opened before.</summary>
    public Line? Open() => Interlocked.Exchange(ref isOpen, 1) == 0 ? this : null;
}
