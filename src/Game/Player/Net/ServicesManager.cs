using System.Globalization;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>
/// The game's one way to its server. Calls never hold up the game: each ends, at the earliest in the next step, with exactly one
/// answer on the main thread.
/// </summary>
public sealed partial class ServicesManager : Component
{
    /// <summary>
    /// No answer takes so long. The computer has slept meanwhile, or its clock was set: the times in such an answer are worth nothing, so it counts as
    /// lost.
    /// </summary>
    private static readonly TimeSpan LongestWay = TimeSpan.FromMinutes(2);

    private readonly HashSet<string> outstanding = [];

    /// <summary>Functions that have failed since their last answer. Without a server the log would tell nothing else.</summary>
    private readonly HashSet<string> failing = [];

    static ServicesManager() => Statics.OnReset(static () =>
    {
        Instance = null;
        FindServer = null;
    });

    public static ServicesManager? Instance { get; private set; }

    /// <summary>Tells where the server is as soon as that is known. Without it the game plays alone.</summary>
    public static Func<Task<ServerAccess>>? FindServer { get; set; }

    /// <summary>Empty until the player is known.</summary>
    public string Uid { get; private set; } = "";

    /// <summary>Creates everything that speaks with the server, for as long as the game runs.</summary>
    public static void Init()
    {
        var services = new SceneObject("[ServicesManager]", Scenes.Persistent.Root);
        services.Add<ServicesManager>();
        services.Add<LoginService>();
        services.Add<UserService>();
        services.Add<LeaderBoardService>();
    }

    /// <summary>Tells the server who plays, unless that has happened.</summary>
    public void Login()
    {
        if (Uid == "") LoginService.Instance?.Login(LoginEnd);
    }

    /// <summary>
    /// Calls a function of the server. While the answer to an earlier call of the same function is awaited, another one fails at once.
    /// </summary>
    /// <param name="message">Gets members that tell who calls.</param>
    public void ReqServerData(string functionName, JsonObject message, Action<FunctionCode, JsonNode?> callBack)
    {
        if (Uid == "")
        {
            EngineLog.Info("ServicesManager_NoLogin " + functionName);
            callBack(FunctionCode.Failure, null);
            Login();
            return;
        }
        if (!outstanding.Add(functionName))
        {
            callBack(FunctionCode.Failure, null);
            return;
        }
        message.TryAdd("UID", Uid);
        message.TryAdd("adid", "");
        message.TryAdd("Version", ApplicationManager.Version);
        var sent = message.DeepClone();
        sent["Token"] = LoginService.Instance?.Token;
        Run(Request(functionName, sent.ToJsonString(), callBack));
    }

    protected override void Created() => Instance = this;

    protected override void Started()
    {
        Channel.Current.Open();
        Login();
    }

    protected override void AppPaused(bool paused)
    {
        if (paused) return;
        EventService.Instance.OpenGame();
        if (NetWorkState == NetWorkState.ConnectionLost) GetGameConfig();
    }

    private void LoginEnd(string id)
    {
        Uid = id;
        GetGameConfig();
    }

    private Steps Request(string functionName, string text, Action<FunctionCode, JsonNode?> callBack)
    {
        // The server must not learn of anything that a killed game would take back, so this step is saved first.
        var isStepOver = false;
        Loop.AtEndOfStep(() => isStepOver = true);
        yield return Wait.Until(() => isStepOver);
        var sentAt = Outside.Current.Now;
        var reply = Send(functionName, text);
        yield return Wait.Until(() => reply.IsCompleted);
        outstanding.Remove(functionName);
        var (code, data) = Read(functionName, reply);
        if ((Outside.Current.Now - sentAt).Duration() > LongestWay) (code, data) = (FunctionCode.Failure, null);
        try
        {
            callBack(code, data);
        }
        catch (Exception error)
        {
            EngineLog.Error(Describe(functionName, error));
        }
    }

    // After the first wait this goes on beside the main thread, so that ciphers cost the game nothing.
    private static async Task<JsonNode?> Send(string functionName, string text)
    {
        if (FindServer is null) return null;
        var server = await FindServer().ConfigureAwait(false);
        var body = new ByteArrayContent(server.EncryptData(text));
        body.Headers.ContentType = new("application/octet-stream");
        body.Headers.Add("x-encrypted", "true");
        var reply = JsonNode.Parse(await Outside.Current.Post(server.Address + functionName, body).ConfigureAwait(false));
        return reply?["encryptedData"] is { } hidden ? JsonNode.Parse(server.DecryptData((string)hidden!)) : reply;
    }

    // Logs never tell what was in a message: it holds the player's token and record.
    private (FunctionCode, JsonNode?) Read(string functionName, Task<JsonNode?> reply)
    {
        if (FindServer is null) return (FunctionCode.Failure, null);
        try
        {
            var envelope = reply.GetAwaiter().GetResult()!.AsObject();
            var code = (FunctionCode)int.Parse(envelope["code"]!.ToString(), CultureInfo.InvariantCulture);
            switch (code)
            {
                case FunctionCode.Complete:
                    if (!envelope.TryGetPropertyValue("data", out var data)) throw new FormatException("The answer has no data.");
                    failing.Remove(functionName);
                    return (code, data);
                case FunctionCode.Failure:
                    failing.Remove(functionName);
                    EngineLog.Info($"Result:{(int)code}  {functionName}");
                    return (code, envelope["data"]);
                case FunctionCode.AuthFailure:
                    LogOnce(functionName, "用户没有登录或者失效 " + functionName);
                    return (code, null);
                default:
                    throw new FormatException($"The answer has the unknown code {(int)code}.");
            }
        }
        catch (Exception error)
        {
            LogOnce(functionName, Describe(functionName, error));
            return (FunctionCode.Failure, null);
        }
    }

    private static string Describe(string functionName, Exception error) => $"请求错误  {functionName}  _  {error.GetType().Name}: {error.Message}";

    private void LogOnce(string functionName, string fault)
    {
        if (failing.Add(functionName)) EngineLog.Error(fault);
    }
}
