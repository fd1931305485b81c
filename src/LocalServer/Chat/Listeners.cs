using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;

namespace LocalServer;

/// <summary>
/// The games that hear at once what is written in their players' teams. What is put here is sent once all that belongs to it is on the
/// disk, and forgotten if that fails.
/// </summary>
internal sealed class Listeners
{
    private readonly ConcurrentDictionary<string, Line> lines = [];
    private readonly CancellationTokenSource end = new();
    private readonly List<(string Player, string Text)> written = [];

    public IEnumerable<string> Players => lines.Keys;

    /// <summary>
    /// Gives a player a new line, and with it a key that opens it once, in place of a name and a token. What is written from now on
    /// waits there, so that nothing is missed between the question for all messages and the first one of the line.
    /// </summary>
    public string Invite(string player)
    {
        var line = new Line(player, RandomNumberGenerator.GetHexString(32, lowercase: true));
        if (lines.TryGetValue(player, out var former)) former.Texts.Writer.TryComplete();
        lines[player] = line;
        return line.Key;
    }

    /// <summary>Null when nobody was given this key, or it was used.</summary>
    public Line? Admit(string key) => lines.Values.FirstOrDefault(line => line.Key == key)?.Open();

    public void Write(string player, string text) => written.Add((player, text));

    public void Send()
    {
        foreach (var (player, text) in written)
            if (lines.TryGetValue(player, out var line) && !line.Texts.Writer.TryWrite(text)) End(line);
        written.Clear();
    }

    public void Forget() => written.Clear();

    /// <summary>Hangs up on everybody.</summary>
    public void Close() => end.Cancel();

    /// <summary>Sends what comes on a line until the connection ends, or the player gets another line.</summary>
    public async Task Serve(Line line, WebSocket socket)
    {
        using var over = CancellationTokenSource.CreateLinkedTokenSource(end.Token);
        var hearing = Hear(socket, over);
        try
        {
            await foreach (var text in line.Texts.Reader.ReadAllAsync(over.Token))
                await socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, endOfMessage: true, over.Token);
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, over.Token);
        }
        catch (Exception error) when (error is OperationCanceledException or WebSocketException or IOException)
        {
        }
        finally
        {
            End(line);
            await over.CancelAsync();
            await hearing;
        }
    }

    private void End(Line line)
    {
        line.Texts.Writer.TryComplete();
        lines.TryRemove(new(line.Player, line));
    }

    // Games say nothing here, but only who listens notices that they hang up.
    private static async Task Hear(WebSocket socket, CancellationTokenSource over)
    {
        var ignored = new byte[256];
        try
        {
            while ((await socket.ReceiveAsync(ignored, over.Token)).MessageType != WebSocketMessageType.Close) ;
        }
        catch (Exception error) when (error is OperationCanceledException or WebSocketException or IOException)
        {
        }
        await over.CancelAsync();
    }
}
