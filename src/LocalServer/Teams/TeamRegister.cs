namespace LocalServer;

/// <summary>Who is in which team, and the teams that players founded.</summary>
internal sealed class TeamRegister(Store store)
{
    private readonly Shelf<PlayersTeam> founded = new(store, "teams", KeptJson.Default.PlayersTeam);
    private readonly Shelf<Membership> members = new(store, "members", KeptJson.Default.Membership);

    public IEnumerable<(string Id, PlayersTeam Team)> Founded => founded.All();

    public PlayersTeam? FindFounded(string id) => founded[id];

    public void Keep(string id, PlayersTeam? team) => founded[id] = team;

    public Membership Of(string player) => members[player] ?? new Membership();

    public void Keep(string player, Membership membership) => members[player] = membership;

    /// <summary>The players in a team. Those who exist only here are not among them.</summary>
    public IEnumerable<(string Player, Membership Membership)> PlayersIn(string team) => members.All().Where(member => member.Value.Team == team);

    /// <summary>The team that others see beside somebody's name; null for those without one.</summary>
    public (string Id, string Name, string Logo)? TeamOf(string name, DateTimeOffset now)
    {
        if (Company.Find(name) is not { } person) return Of(name).Team is { } id ? Sign(id) : null;
        if (!person.IsInTeam(now)) return null;
        return !person.Team.IsFounded || founded[person.Team.Id]?.Newcomers.Contains(name) == true ? Sign(person.Team.Id) : null;
    }

    private (string, string, string)? Sign(string id) =>
        founded[id] is { } team ? (id, team.Name, team.Logo) : Company.FindTeam(id) is { IsFounded: false } known ? (id, known.Name, known.Logo) : null;
}
