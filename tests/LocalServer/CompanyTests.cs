/*
 * Checks the made-up people and teams that Company derives from a region, an id and a time. The
 * tests sample teams over more than a year and compare each sample with the one before, so they
 * catch people who lose wins, names that come back too soon and teams that never change. Others
 * look people and teams up by id and expect the same person as in the team's own list.
 */
namespace LocalServer.Tests;

public sealed class CompanyTests
{
    private static readonly DateTimeOffset Start = new(2027, 1, 1, 0, 0, 0, default);

    /// <summary>
    /// Steps of seven hours shift the time of day from sample to sample. The dictionary holds the
    /// wins last seen for each UID, so its size at the end is the number of different people who
    /// were ever in the team.
    /// </summary>
    [Fact]
    public void PeopleComeGetFurtherAndGo()
    {
        Dictionary<string, int> last = [];
        var team = Company.TeamsIn(Region.Of("IS")).First();
        for (var hour = 0; hour < 24 * 400; hour += 7)
        {
            var now = Start.AddHours(hour);
            var members = team.MembersAt(now).ToList();
            Assert.InRange(members.Count, 9, 49);
            foreach (var person in members.Select(member => member.Describe(now)))
            {
                var (name, wins) = (person.Text("UID")!, person.Number("TotalLevelWin")!.Value);
                Assert.InRange(wins, last.GetValueOrDefault(name), 20_000);
                // Somebody new has no earlier wins, so the default makes the difference 0. Anybody
                // else may win at most 100 levels between two samples.
                Assert.InRange(wins - last.GetValueOrDefault(name, wins), 0, 100);
                // Level and Stagelevel both start at 1, hence the 2: with no wins they are 1 + 1 -
                // 2 = 0.
                Assert.Equal(wins, person.Number("Level") + person.Number("Stagelevel") - 2);
                last[name] = wins;
            }
        }
        Assert.InRange(last.Count, team.Places * 2, team.Places * 12);
    }

    /// <summary>Neither like a mate, nor like whoever had the place before: the chat still shows what they said.</summary>
    [Fact]
    public void NobodyComesIntoATeamWithANameThatIsKnownThere()
    {
        foreach (var team in Region.All.SelectMany(Company.TeamsIn))
        {
            var before = team.MembersAt(Start).Select(static member => member.Name).ToHashSet();
            for (var day = 10; day < 800; day += 10)
            {
                var members = team.MembersAt(Start.AddDays(day)).ToList();
                Assert.Distinct(members.Select(static member => member.Name));
                // Only those who joined since the last sample are compared, because whoever stayed
                // is rightly in the earlier set.
                Assert.All(members.Where(member => member.Joined > Start.AddDays(day - 10)), member => Assert.DoesNotContain(member.Name, before));
                before = [.. members.Select(static member => member.Name)];
            }
        }
    }

    /// <summary>These came when there were half as many names.</summary>
    [Theory]
    [InlineData("US-0-0-5", "Emma")]
    [InlineData("GB-9-30-32", "Little Acorn")]
    [InlineData("MX-107-33-28", "Camila")]
    public void WhoeverWasThereKeepsTheirName(string id, string name) => Assert.Equal(name, Company.Find(id)!.Name);

    [Fact]
    public void EverybodyCanBeFoundByNameAndHasOneOfTheirOwn()
    {
        foreach (var region in Region.All)
        {
            var teams = Company.TeamsAround(region).ToList();
            Assert.InRange(teams.Count, 30, 40);
            Assert.Distinct(teams.Select(static team => team.Name));
            foreach (var team in teams)
            {
                Assert.Equal(team.Name, Company.FindTeam(team.Id)!.Name);
                var members = team.MembersAt(Start).ToList();
                Assert.Distinct(members.Select(static member => member.Name));
                // Comparing the JSON text covers all members of the description at once.
                Assert.All(members, static member => Assert.Equal(member.Describe(Start).ToJsonString(), Company.Find(member.Id)!.Describe(Start).ToJsonString()));
            }
        }
        // Malformed ids must give null and not throw: too few parts, an unknown region, numbers
        // out of range, negative or too big for an int, and lower case.
        foreach (var name in new[] { "", "Mia", "SE", "SE-0-0", "XX-0-0-0", "SE-99-0-0", "SE-0-99-0", "SE-0-0--1", "SE-0-0-99999999999", "se-0-0-0" }) Assert.Null(Company.Find(name));
    }
}
