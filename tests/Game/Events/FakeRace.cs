using System.Text.Json.Nodes;

namespace Game.Tests;

/// <summary>A race on a server: the player and the others, who have the cups that a test gives them.</summary>
internal sealed class FakeRace
{
    private const string Refused = """{"code":1001,"data":{"errorCode":"no"}}""";

    private readonly FakeServer server;
    private readonly string functions;
    private int number;

    public FakeRace(FakeServer server, string functions = "boat", string idMember = "boatRaceID")
    {
        (this.server, this.functions) = (server, functions);
        Answer("getinfo", _ => Say(new()
        {
            ["openTime"] = new JsonArray(new JsonObject
            {
                ["index"] = 1, ["startDay"] = OpenTime.From.Day, ["startHour"] = OpenTime.From.Hour, ["startMin"] = OpenTime.From.Minute,
                ["endDay"] = OpenTime.To.Day, ["endHour"] = OpenTime.To.Hour, ["endMin"] = OpenTime.To.Minute,
            }),
            ["endTime"] = EndTime, [idMember] = Id, ["users"] = Rows(), ["state"] = State, ["winTimes"] = Goal, ["level"] = Stage, ["isWin"] = IsWon,
        }));
        Answer("join", _ =>
        {
            if (Id == "") (Id, Cups, Others) = ($"{functions}-{++number}", 0, [0, 0, 0, 0]);
            return Say(new() { ["data"] = Id, ["endTime"] = EndTime, ["users"] = Rows(), ["winTimes"] = Goal, ["level"] = Stage });
        });
        Answer("addcup", message =>
        {
            if (State == 0) return Refused;
            Cups += (int)message["AddCount"]!;
            return Say(new() { ["users"] = Rows(), ["state"] = State, ["isWin"] = IsWon });
        });
        Answer("getlist", _ => Id == "" ? Refused : Say(new() { ["users"] = Rows(), ["state"] = State, ["isWin"] = IsWon }));
        Answer("getreward", _ =>
        {
            if (Id == "") return Refused;
            if (IsWon) Won++;
            Id = "";
            return Say([]);
        });
    }

    /// <summary>When one can join. Day 1 is Monday.</summary>
    public ((int Day, int Hour, int Minute) From, (int Day, int Hour, int Minute) To) OpenTime { get; set; } = ((1, 0, 0), (7, 23, 59));

    /// <summary>Empty while the player is in no race.</summary>
    public string Id { get; set; } = "";

    public int Cups { get; set; }
    public int[] Others { get; set; } = [];

    /// <summary>Races that ended with the player ahead.</summary>
    public int Won { get; private set; }

    /// <summary>The cups of who has arrived, and how many of these get a prize.</summary>
    public int Goal { get; init; } = 15;
    public int Prizes { get; init; } = 3;

    public int Stage { get; set; } = 1;

    /// <summary>In milliseconds since 1970.</summary>
    public string EndTime { get; set; } = "1799100000000";

    private int State => Id != "" && Cups < Goal && Others.Count(cups => cups >= Goal) < Prizes ? 1 : 0;
    private bool IsWon => Cups >= Goal && Cups > Others.Max();

    /// <summary>How often a function was called.</summary>
    public int CountCalls(string function) => server.CountCalls($"activities/{functions}_{function}");

    /// <summary>Lets the connection break off, before or after the server has done what it was asked for.</summary>
    public void BreakOff(string function, bool isHeard) => server.BreakOff($"activities/{functions}_{function}", isHeard);

    private void Answer(string function, Func<JsonObject, string?> answer) => server.Answers[$"activities/{functions}_{function}"] = answer;

    private static string Say(JsonObject data) => new JsonObject { ["code"] = 0, ["data"] = data }.ToJsonString();

    private JsonArray Rows()
    {
        if (Id == "") return [];
        string[] names = ["Marigold", "Otto the Great", "小麦", "Captain Turnip"];
        var rows = Others.Select((cups, index) => (Name: names[index], Id: $"someone_{index}", Cups: cups, Head: $"{index + 2}"))
            .Append((Name: "Rosie", Id: LoginService.UserID.Value, Cups, Head: "5")).OrderByDescending(static row => row.Cups).ToList();
        return new JsonArray([.. rows.Select(static (row, index) => new JsonObject
        {
            ["Name"] = row.Name, ["UserID"] = row.Id, ["CupNum"] = row.Cups, ["FarmPassEndTime"] = row.Head == "3" ? int.MaxValue : 0, ["Rank"] = index + 1,
            ["WinRank"] = 0, ["GetReward"] = false, ["DisplayHead"] = row.Head, ["HeadFrame"] = "",
        })]);
    }
}
