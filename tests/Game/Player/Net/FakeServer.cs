using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace Game.Tests;

/// <summary>A network with one server behind it, which answers as a test wants. Answers come a step after their call.</summary>
internal class FakeServer : Outside
{
    private static readonly RSA Keys = RSA.Create(2048);
    private static readonly Aes ReplyKey = Aes.Create();

    public const string Complete = """{"code":0,"data":{}}""";

    private (string Function, TaskCompletionSource Gate)? delayed;

    public FakeServer()
    {
        Answers["getGameConfig"] = _ => """
            {"code":0,"data":{"feedbackEmail":"help@here.example","mapEventMaxCount":4,"likeGameLevel":50,"GameMaxLevel":851,"trackRegisterLv":5,"timeStamp":1798999200000}}
            """;
        Answers["users/getUserInfo"] = message =>
        {
            if (Record.Count == 0) Keep(message);
            return new JsonObject { ["code"] = 0, ["data"] = Record.DeepClone() }.ToJsonString();
        };
        Answers["users/updateUserInfo"] = message =>
        {
            Keep(message);
            return Complete;
        };
        Answers["users/getAllHelpList"] = static _ => """{"code":0,"data":[]}""";
        Answers["rankings/get_main"] = static _ => """{"code":0,"data":{"worldPlayers":[],"regionPlayers":[],"worldTeams":[],"regionTeams":[]}}""";
    }

    /// <summary>What each function sends back. Null breaks the connection off; functions that are not here are never answered.</summary>
    public Dictionary<string, Func<JsonObject, string?>> Answers { get; } = [];

    /// <summary>The player's record as the server keeps it.</summary>
    public JsonObject Record { get; set; } = [];

    public List<(string Function, JsonObject Message)> Calls { get; } = [];

    public int CountCalls(string function) => Calls.Count(call => call.Function == function);

    /// <summary>Lets the connection break off at the next call of a function, before or after the server has done what it was asked for.</summary>
    public void BreakOff(string function, bool isHeard)
    {
        var whole = Answers[function];
        Answers[function] = message =>
        {
            Answers[function] = whole;
            if (isHeard) whole(message);
            return null;
        };
    }

    /// <summary>Lets the calls of a function wait until <see cref="Release"/>.</summary>
    public void Delay(string function) => delayed = (function, new TaskCompletionSource());

    public void Release()
    {
        // Without the test's own context the call goes on at once, and not in some later step. A task may run on the thread that waits for it.
        var opener = new Thread(delayed!.Value.Gate.SetResult);
        delayed = null;
        opener.Start();
        opener.Join();
    }

    public Task<ServerAccess> Find() => Task.FromResult(ServerAccess.Parse(new JsonObject
    {
        ["address"] = "https://server.example/api/",
        ["publicKey"] = Keys.ExportSubjectPublicKeyInfoPem(),
        ["replyKey"] = Convert.ToBase64String(ReplyKey.Key),
        ["replyIV"] = Convert.ToBase64String(ReplyKey.IV),
    }.ToJsonString()));

    public static string Encipher(string text) =>
        $$"""{"encryptedData":"{{Convert.ToHexString(ReplyKey.EncryptCbc(Encoding.UTF8.GetBytes(text), ReplyKey.IV))}}"}""";

    public override async Task<string> Post(string address, HttpContent content)
    {
        var function = address["https://server.example/api/".Length..];
        var message = JsonNode.Parse(Decipher(await content.ReadAsByteArrayAsync()))!.AsObject();
        Calls.Add((function, message));
        if (delayed?.Function == function) await delayed.Value.Gate.Task.ConfigureAwait(false);
        return Answers.TryGetValue(function, out var answer)
            ? answer(message) ?? throw new HttpRequestException("The connection broke off.")
            : await new TaskCompletionSource<string>().Task;
    }

    /// <summary>Says something on the line that the game has opened last.</summary>
    public Action<string> Say { get; private set; } = static _ => Assert.Fail("nobody listens");

    /// <summary>Ends that line.</summary>
    public Action HangUp { get; private set; } = static () => { };

    public override Task Listen(string address, Action<string> heard, CancellationToken end)
    {
        var line = new TaskCompletionSource();
        end.Register(() => line.TrySetResult());
        (Say, HangUp) = (heard, () => line.TrySetResult());
        return line.Task;
    }

    private static byte[] Decipher(byte[] body)
    {
        // Both wrapped keys of a server with 2048 bits take 256 bytes.
        Assert.Equal([0, 0, 1, 0, 0, 0, 1, 0], body[..8]);
        using var aes = Aes.Create();
        aes.Key = Unwrap(body.AsSpan(8, 256));
        return aes.DecryptCbc(body.AsSpan(520), Unwrap(body.AsSpan(264, 256)));
    }

    private static byte[] Unwrap(ReadOnlySpan<byte> wrapped) =>
        Convert.FromBase64String(Encoding.ASCII.GetString(Keys.Decrypt(wrapped, RSAEncryptionPadding.OaepSHA1)));

    private void Keep(JsonObject message) => Join(Record, message);

    private static void Join(JsonObject into, JsonObject newer)
    {
        foreach (var (name, value) in newer)
        {
            if (value is JsonObject inner && into[name] is JsonObject old) Join(old, inner);
            else into[name] = value?.DeepClone();
        }
    }
}
