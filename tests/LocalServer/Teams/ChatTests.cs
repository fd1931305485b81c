/*
 * Checks a team's chat, both between two players and with the mates that the server plays itself.
 * A player asks chat_init for the kept messages and for an address whose key opens one WebSocket,
 * and writes through handleWebSocketHttp, not through the socket. New messages then arrive on the
 * line. Time moves only when a test changes Now, and LiveOn lets the server act on it. In these
 * tests type 100 is a text, 101 a request for lives, 1000 a help and 104 the notice that somebody
 * was kicked out.
 */
using System.Net.WebSockets;
using System.Text;
using System.Text.Json.Nodes;

namespace LocalServer.Tests;

public sealed class ChatTests : TeamTest
{
    [Fact]
    public async Task TwoPlayersWriteToEachOtherAndHelp()
    {
        var id = await Meet();
        using var mia = await Listen("Mia");
        using var leo = await Listen("Leo");
        await Write("Mia", 100, "Hello Leo");
        // The writer gets the message back on the own line as well.
        foreach (var line in new[] { mia, leo })
        {
            var message = await Next(line);
            Assert.Equal(("Mia", "Hello Leo", id, 100), ((string)message["UserName"]!, (string)message["MessageData"]!, (string)message["TeamID"]!, (int)message["MessageType"]!));
        }
        await Write("Leo", 101, "");
        var request = await Next(mia);
        Assert.Equal((5, ""), ((int)request["MaxHelpCount"]!, (string)request["MessageData"]!));
        await Write("Mia", 1000, "", (string)request["MessageID"]!);
        var help = await Next(mia);
        // A help comes as the request itself, with the same MessageID and Leo still as its UserID.
        // MessageData now names those who helped.
        Assert.Equal(("Leo", "Mia", "Mia", 5, (string)request["MessageID"]!), ((string)help["UserID"]!, (string)help["ActionUserID"]!, (string)help["MessageData"]!, (int)help["MaxHelpCount"]!, (string)help["MessageID"]!));
        Assert.Equal("Mia", (string?)(await Ask("Leo", "users/getAllHelpList")).AsArray().Single()!["userName"]);
        Assert.Equal(1, (int)(await Ask("Mia", "team/getInfo", new() { ["TeamID"] = id }))["users"]!.AsArray().Single(static user => (string?)user!["ID"] == "Mia")!["Help"]!);

        // Nobody helps twice or helps themselves, and a new request has to wait. The rest are
        // texts that are too long (121 characters), rude in spite of the spaces, or blank, then a
        // notice that only the server may send, and half of a surrogate pair.
        await Refuse("Mia", "handleWebSocketHttp", Message(1000, "", (string)request["MessageID"]!));
        await Refuse("Leo", "handleWebSocketHttp", Message(1000, "", (string)request["MessageID"]!));
        await Refuse("Leo", "handleWebSocketHttp", Message(101, ""));
        await Refuse("Leo", "handleWebSocketHttp", Message(100, new string('x', 121)));
        await Refuse("Leo", "handleWebSocketHttp", Message(100, "you a s s h o l e"));
        await Refuse("Leo", "handleWebSocketHttp", Message(100, " "));
        await Refuse("Leo", "handleWebSocketHttp", Message(104, "Mia"));
        await Refuse("Leo", "handleWebSocketHttp", new() { ["chat_message"] = """{"MessageType":100,"MessageData":"\ud83d"}""" });
        Now = Now.AddHours(4);
        await Write("Leo", 101, "");

        await Ask("Mia", "team/kickout", new() { ["KickoutUID"] = "Leo" });
        JsonNode last;
        // Leo's line was not read since the first message, so the request and the help come before
        // the notice.
        do last = await Next(leo);
        while ((int)last["MessageType"]! != 104);
        Assert.Equal("Leo", (string?)last["MessageData"]);
        await Refuse("Leo", "chat_init", []);
        await Ask("Leo", "team/join", new() { ["TeamID"] = id });
        // The notice was for the line only. If it were kept, Leo would read of his removal again
        // after each return.
        Assert.DoesNotContain(await Read("Leo"), static message => (int)message["MessageType"]! == 104);
    }

    [Fact]
    public async Task AKeyOpensTheLineOnceAndAFreshOneEndsTheFormer()
    {
        await Meet();
        var address = (string)(await Ask("Mia", "chat_init"))["url"]!;
        // This is written before Mia's line is open, and must reach her as soon as it is.
        await Write("Leo", 100, "Hello?");
        using var first = await Connect(address);
        Assert.Equal("Hello?", (string?)(await Next(first))["MessageData"]);
        await Assert.ThrowsAsync<WebSocketException>(() => Connect(address));
        await Assert.ThrowsAsync<WebSocketException>(() => Connect(address[..^1]));
        using var second = await Listen("Mia");
        // Opening the second line closes the first, so a player has one line at a time.
        Assert.Equal(WebSocketMessageType.Close, (await first.ReceiveAsync(new byte[10], default)).MessageType);
        await Write("Leo", 100, "Anybody?");
        Assert.Equal("Anybody?", (string?)(await Next(second))["MessageData"]);
        await Restart();
        using var third = await Listen("Mia");
        Assert.Equal("Anybody?", (string?)(await Read("Leo"))[^1]["MessageData"]);
    }

    /// <summary>Whoever plays listens all the time, and a disk lives longer when it rests.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task OnlyWhatHappensInATeamIsWritten(bool isFounded)
    {
        if (isFounded) await Meet();
        else
        {
            await Arrive("Mia");
            await Ask("Mia", "team/join", new() { ["TeamID"] = "SE-1" });
        }
        using var line = await Listen("Mia");
        // SQLite appends its commits to this file, or overwrites it from the start after a
        // checkpoint. The length alone could therefore miss a write, and the time is compared too.
        var (log, writes) = (new FileInfo(Path.Combine(Folder.FullName, "server.db-wal")), 0);
        for (var second = 0; second < 3 * 3600; second += 3)
        {
            var before = (log.Length, log.LastWriteTimeUtc);
            Now = Now.AddSeconds(3);
            LiveOn();
            log.Refresh();
            if ((log.Length, log.LastWriteTimeUtc) != before) writes++;
        }
        // Three hours in steps of 3 seconds are 3600 turns, and at most 60 of them may touch the
        // disk.
        Assert.InRange(writes, 1, 60);
    }

    [Theory]
    [InlineData("US", "SE-1")]
    [InlineData("CN", "CN-2")]
    public async Task MatesHelpWithinMinutes(string region, string team)
    {
        await Arrive("Mia", region: region);
        await Ask("Mia", "team/join", new() { ["TeamID"] = team });
        using var line = await Listen("Mia");
        await Write("Mia", 101, "");
        for (var second = 0; second < 12 * 60; second += 3)
        {
            Now = Now.AddSeconds(3);
            LiveOn();
        }
        var lives = (await Ask("Mia", "users/getAllHelpList")).AsArray();
        // Five helps fill a request, and they have to come from five different mates.
        Assert.Equal(5, lives.Select(static life => (string?)life!["userName"]).Distinct().Count());
        var helps = 0;
        while (helps < 5)
            if (await Next(line) is var message && (int)message["MessageType"]! == 1000 && (string?)message["UserID"] == "Mia")
                Assert.Equal(++helps, ((string)message["MessageData"]!).Split('#').Length);
        // A request that got its five helps is no longer shown.
        Assert.DoesNotContain(await Read("Mia"), static message => (int)message["MessageType"]! == 101 && (string?)message["UserID"] == "Mia");
    }

    [Theory]
    [InlineData("SE-1", 1)]
    [InlineData("CN-4", 0.01)]
    public async Task AMonthInATeamIsNeverSilentAndNobodyRepeatsThemselves(string team, double daysBetweenLooks)
    {
        await Arrive("Mia");
        await Ask("Mia", "team/join", new() { ["TeamID"] = team });
        Dictionary<string, JsonNode> all = [];
        // A look a day covers 30 days, while a look every 14.4 minutes covers 3. What was said
        // must not depend on how often somebody looks.
        for (var end = Now.AddDays(daysBetweenLooks < 0.1 ? 3 : 30); Now < end; Now = Now.AddDays(daysBetweenLooks))
        {
            var read = await Read("Mia");
            Assert.Equal(read.Select(static message => (long)message["Timestamp"]!).Order(), read.Select(static message => (long)message["Timestamp"]!));
            // Successive looks overlap, so messages are collected by their id and none is counted
            // twice.
            foreach (var message in read) all[(string)message["MessageID"]!] = message;
        }
        var texts = all.Values.Where(static message => (int)message["MessageType"]! == 100).ToList();
        // Timestamps are in milliseconds, so this groups by day. The first and the last day may be
        // incomplete and are left out.
        foreach (var day in texts.GroupBy(static message => (long)message["Timestamp"]! / 86_400_000).Skip(1).SkipLast(1))
        {
            Assert.InRange(day.Count(), 2, 30);
            Assert.Distinct(day.Select(static message => (string?)message["MessageData"]));
        }
        Assert.All(texts, static message => Assert.NotEqual("", (string?)message["UserName"]));
    }

    [Fact]
    public async Task AClockSetBackSilencesNobody()
    {
        await Meet();
        Now = Now.AddYears(1);
        await Write("Mia", 101, "");
        Now = Now.AddYears(-1);
        // The former request now lies a year ahead. If the wait were simply counted from it, Mia
        // couldn't ask again for a year.
        await Write("Mia", 101, "");
        var before = (await Read("Mia")).Count;
        Now = Now.AddDays(1);
        Assert.InRange((await Read("Mia")).Count, before + 1, 80);
    }

    /// <summary>
    /// The message travels as JSON text inside JSON. The sender, team and time in it are wrong on
    /// purpose, because the server must take them from the caller and its own clock.
    /// </summary>
    private static JsonObject Message(int type, string data, string? id = null) => new()
    {
        ["chat_uid"] = "whatever",
        ["chat_message"] = new JsonObject { ["MessageID"] = id, ["TeamID"] = null, ["MessageType"] = type, ["MessageData"] = data, ["UserID"] = "somebody else", ["Timestamp"] = 0 }.ToJsonString(),
    };

    private static async Task<ClientWebSocket> Connect(string address)
    {
        var socket = new ClientWebSocket();
        await socket.ConnectAsync(new Uri(address), default);
        return socket;
    }

    /// <summary>
    /// Expects a message to arrive in one piece of at most 5000 bytes, and gives up with an
    /// exception after ten seconds.
    /// </summary>
    private static async Task<JsonNode> Next(ClientWebSocket line)
    {
        using var patience = new CancellationTokenSource(10_000);
        var text = new byte[5000];
        var received = await line.ReceiveAsync(text, patience.Token);
        return JsonNode.Parse(Encoding.UTF8.GetString(text, 0, received.Count))!;
    }

    /// <summary>Mia founds a team, and Leo joins it.</summary>
    private async Task<string> Meet()
    {
        await Arrive("Mia");
        await Arrive("Leo");
        var id = await Found("Mia", "Moonlight");
        await Ask("Leo", "team/join", new() { ["TeamID"] = id });
        return id;
    }

    private async Task<ClientWebSocket> Listen(string player) => await Connect((string)(await Ask(player, "chat_init"))["url"]!);

    /// <summary>
    /// Reads the kept messages without opening a line.
    /// </summary>
    private async Task<List<JsonNode>> Read(string player) => [.. (await Ask(player, "chat_init"))["mgsList"]!.AsArray().Select(static message => message!)];

    private Task<JsonNode> Write(string player, int type, string data, string? id = null) => Ask(player, "handleWebSocketHttp", Message(type, data, id));
}
