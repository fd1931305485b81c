using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>The rules of one contest. To add one, write its class and put it into the list of <see cref="ContestOffice"/>.</summary>
internal abstract class Contest
{
    private static readonly string[] ShownOfPeople = ["Name", "DisplayHead", "HeadFrame", "FarmPassEndTime"];

    /// <summary>As it stands in the names of its functions.</summary>
    public abstract string Name { get; }

    /// <summary>The member that tells the player's contest when the game asks what is on.</summary>
    public abstract string IdMember { get; }

    /// <summary>The functions for the standings and the claim. Not every contest has them, and not all write them alike.</summary>
    public virtual string? ListFunction => "getlist";
    public virtual string? ClaimFunction => "getreward";

    /// <summary>What a won or lost level may count.</summary>
    public virtual int[] Counts => [1];

    public abstract OpenTime[] OpenTimes { get; }

    /// <summary>Each of these times has one contest, which ends with it. Of other contests one may follow another.</summary>
    public virtual bool EndsWithOpenTime => true;

    /// <summary>When a contest ends that begins now, for somebody who wins so many levels a day.</summary>
    public abstract DateTimeOffset EndOf(DateTimeOffset start, int stage, double pace);

    /// <summary>Finds out who plays against a player: people who play about as much.</summary>
    /// <param name="lot">Of this one contest.</param>
    public abstract void Invite(Entry entry, Region home, Lot lot);

    /// <summary>Whether the player hasn't given up the part in it.</summary>
    public virtual bool IsIn(Entry entry) => true;

    /// <summary>Winners of some contests meet harder ones.</summary>
    public virtual int StageAfter(Entry last) => 1;

    public virtual bool IsOver(Entry entry) => entry.Seen >= entry.End;

    /// <summary>All who take part, best first.</summary>
    public abstract Standing[] Rank(Entry entry);

    /// <summary>What all answers tell.</summary>
    /// <param name="entry">Null for somebody who takes no part.</param>
    /// <param name="look">Tells what others see of a person.</param>
    public virtual JsonObject Describe(Entry? entry, int stage, Func<string, JsonObject> look) => [];

    /// <summary>What is told when somebody asks for the standings.</summary>
    public virtual JsonObject DescribeList(Entry entry, Func<string, JsonObject> look) => Describe(entry, entry.Stage, look);

    /// <summary>
    /// How much is asked for of the player, beside one who plays as most do. Who plays more meets stronger people, but not quite as
    /// much stronger: it still helps to play.
    /// </summary>
    protected static double Demand(Entry entry) => Math.Pow(entry.Pace / LocalServer.Pace.Usual, 0.9);

    /// <summary>What all contests tell of somebody.</summary>
    protected static JsonObject Row(Standing standing, Func<string, JsonObject> look)
    {
        var person = look(standing.Name);
        var row = new JsonObject { ["UserID"] = standing.Name, ["CupNum"] = standing.Cups };
        foreach (var member in ShownOfPeople) row[member] = person[member]?.DeepClone();
        return row;
    }
}
