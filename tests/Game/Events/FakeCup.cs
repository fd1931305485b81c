using System.Text.Json.Nodes;

namespace Game.Tests;

/// <summary>A contest on a server that ends when a test wants it, with the standings that the test gives it.</summary>
internal sealed class FakeCup
{
    private const string Refused = """{"code":1001,"data":{"errorCode":"no"}}""";

    private readonly FakeServer server;
    private readonly string functions;
    private int number;

    /// <param name="standings">The member that holds the standings.</param>
    public FakeCup(FakeServer server, string functions, string idMember, string standings)
    {
        (this.server, this.functions) = (server, functions);
        Answer("getinfo", _ => Say(new()
        {
            ["openTime"] = new JsonArray(new JsonObject { ["index"] = 1, ["startDay"] = 1, ["startHour"] = 0, ["startMin"] = 0, ["endDay"] = 7, ["endHour"] = 23, ["endMin"] = 59 }),
            ["endTime"] = EndTime, [idMember] = Id, [standings] = Standings(),
        }));
        Answer("join", _ =>
        {
            if (Id == "" || IsOver && standings == "user") (Id, IsOver) = ($"{functions}-{++number}", false);
            var answer = new JsonObject { ["data"] = Id, ["endTime"] = EndTime };
            if (standings != "data") answer[standings] = Standings();
            return Say(answer);
        });
        Answer("addcup", message =>
        {
            if (Id == "" || IsOver) return Refused;
            Cups += (int)message["AddCount"]!;
            return Say([]);
        });
        Answer("getlist", _ => Id == "" ? Refused : Say(new() { [standings] = Standings() }));
        Answer("getreward", _ =>
        {
            if (Id == "") return Refused;
            Id = "";
            return Say([]);
        });
    }

    public Func<JsonArray> Standings { get; set; } = static () => [];

    /// <summary>Empty while the player is in none.</summary>
    public string Id { get; set; } = "";
    public bool IsOver { get; set; }
    public int Cups { get; private set; }

    /// <summary>Of a contest that runs, in milliseconds since 1970.</summary>
    public long End { get; set; } = 1799100000000;

    private string EndTime => IsOver ? "1798000000000" : $"{End}";

    public int CountCalls(string function) => server.CountCalls($"activities/{functions}_{function}");

    public void BreakOff(string function, bool isHeard) => server.BreakOff($"activities/{functions}_{function}", isHeard);

    /// <summary>Players with these cups, of whom one is the one who plays here.</summary>
    public static JsonArray People(int[] cups, int own) => new([.. cups.Select((count, index) => new JsonObject
    {
        ["Name"] = $"Player {index}", ["UserID"] = index == own ? LoginService.UserID.Value : $"player_{index}", ["DisplayHead"] = "2", ["CupNum"] = count, ["TeamID"] = "", ["TeamName"] = "",
    })]);

    private void Answer(string function, Func<JsonObject, string?> answer) => server.Answers[$"activities/{functions}_{function}"] = answer;

    private static string Say(JsonObject data) => new JsonObject { ["code"] = 0, ["data"] = data }.ToJsonString();
}
