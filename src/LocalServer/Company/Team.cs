using System.Globalization;
using System.Text.Json;

namespace LocalServer;

/// <summary>
/// A team of invented people. It has a number of places, on each of which one follows another. Those with high numbers are the people
/// who look for a team, from whom the players' own get theirs.
/// </summary>
internal sealed class Team
{
    private const int FewestPlaces = 14;
    private const int MostPlaces = 44;

    /// <summary>The number of the first team that a player founded.</summary>
    public const int FirstFounded = 100;

    /// <summary>The name of the crests' pictures, without their number.</summary>
    public const string LogoName = "Common_icon_team_";

    private static readonly JsonElement Texts = Region.Read("Teams.json");

    private readonly JsonElement text;
    private readonly Lot lot;

    internal Team(Region region, int number)
    {
        (Region, Number, Id) = (region, number, $"{region.Code}-{number}");
        lot = new Lot(Id);
        if (!IsFounded) text = number == 0 ? region.BestKnownTeam : Texts.GetProperty(region.Language)[number - 1];
        Places = lot.Below(MostPlaces - FewestPlaces, Question.Places) + FewestPlaces;
    }

    public Region Region { get; }
    public int Number { get; }
    public string Id { get; }
    public int Places { get; }

    /// <summary>A player founded it, who gave it its name and all else.</summary>
    public bool IsFounded => Number >= FirstFounded;

    public string Name => text[0].GetString()!;
    public string Description => text[1].GetString()!;
    public string Logo => $"{LogoName}{lot.Below(5, Question.Logo) + 1}";
    public bool IsOpen => lot.Share(Question.Door) < 0.9;

    /// <summary>Most take everybody.</summary>
    public int RequiredLevel => lot.Below(8, Question.RequiredLevel) switch { 7 => 200, 6 => 100, 5 => 50, _ => 0 };

    /// <summary>Who is in the team at that time; the leader comes first.</summary>
    public IEnumerable<Person> MembersAt(DateTimeOffset time) =>
        Enumerable.Range(0, Places).Select(place => Person.At(this, place, time)).Where(person => person.IsInTeam(time));

    /// <summary>Whoever was, is or will be on a place; null when there is no such place.</summary>
    public Person? Find(string place, string turn) =>
        int.TryParse(place, NumberStyles.None, CultureInfo.InvariantCulture, out var placeNumber) && placeNumber < Places
        && int.TryParse(turn, NumberStyles.None, CultureInfo.InvariantCulture, out var turnNumber) && turnNumber < 10_000
            ? new Person(this, placeNumber, turnNumber)
            : null;
}
