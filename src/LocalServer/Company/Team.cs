using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>A team of invented people. It has a number of places, on each of which one follows another.</summary>
internal sealed class Team
{
    private const int FewestPlaces = 14;
    private const int MostPlaces = 44;

    private static readonly JsonElement Texts = Region.Read("Teams.json");

    private readonly JsonElement text;
    private readonly Lot lot;

    internal Team(Region region, int number)
    {
        (Region, Number, Id) = (region, number, $"{region.Code}-{number}");
        lot = new Lot(Id);
        text = number == 0 ? region.BestKnownTeam : Texts.GetProperty(region.Language)[number - 1];
        Places = lot.Below(MostPlaces - FewestPlaces, Question.Places) + FewestPlaces;
    }

    public Region Region { get; }
    public int Number { get; }
    public string Id { get; }
    public int Places { get; }
    public string Name => text[0].GetString()!;
    public string Description => text[1].GetString()!;
    public string Logo => $"Common_icon_team_{lot.Below(5, Question.Logo) + 1}";
    public bool IsOpen => lot.Share(Question.Door) < 0.9;

    /// <summary>Most take everybody.</summary>
    public int RequiredLevel => lot.Below(8, Question.RequiredLevel) switch { 7 => 200, 6 => 100, 5 => 50, _ => 0 };

    /// <summary>Who is in the team at that time; the leader comes first.</summary>
    public IEnumerable<Person> MembersAt(DateTimeOffset time) =>
        Enumerable.Range(0, Places).Select(place => Person.At(this, place, time)).Where(person => person.IsInTeam(time));

    /// <summary>The team as the wire tells it.</summary>
    public JsonObject Describe(DateTimeOffset now)
    {
        var members = MembersAt(now).ToList();
        return new JsonObject
        {
            ["Logo"] = Logo, ["Name"] = Name, ["TeamID"] = Id, ["Desc"] = Description, ["Region"] = Region.Code,
            ["Capacity"] = members.Count,
            ["Score"] = members.Sum(member => (int)member.WinsAt(now)),
            ["RequiredLevel"] = RequiredLevel,
            ["Type"] = IsOpen ? "Open" : "Close",
            ["CreateUserId"] = members[0].Id,
            ["Timestamp"] = 0,
            ["HelpCount"] = members.Sum(member => member.HelpsAt(now) - member.HelpsAt(Week.Begin(now))),
            ["HelpTime"] = 0,
        };
    }

    /// <summary>Whoever was, is or will be on a place; null when there is no such place.</summary>
    public Person? Find(string place, string turn) =>
        int.TryParse(place, NumberStyles.None, CultureInfo.InvariantCulture, out var placeNumber) && placeNumber < Places
        && int.TryParse(turn, NumberStyles.None, CultureInfo.InvariantCulture, out var turnNumber) && turnNumber < 10_000
            ? new Person(this, placeNumber, turnNumber)
            : null;
}
