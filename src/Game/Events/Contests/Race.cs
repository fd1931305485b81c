using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>A contest of a few players, who are seen on their way to a goal.</summary>
public abstract class Race(string functions, string idMember, string record) : Contest(functions, idMember, record)
{
    private StateCode stateCode;

    /// <summary>In the server's order.</summary>
    public List<RaceUser> Users { get; private set; } = [];

    /// <summary>The player's own part; null while they take none.</summary>
    public RaceUser? Mine { get; private set; }

    public LastCups LastCups { get; } = new(Record, record + "LastCount");

    /// <summary>The cups with which somebody has arrived.</summary>
    public abstract int Goal { get; }

    // The last cup is shown at home before the race ends there.
    protected override bool IsDecided => stateCode == StateCode.End && WinCounts.Get(GetType().Name) == 0;

    protected override bool IsClaimed => Mine is { GetReward: true };

    protected override bool ShowsCups => stateCode == StateCode.Start || Mine is { WinRank: > 0 };

    /// <summary>What the player has won, as a reward string; empty for nothing.</summary>
    public virtual string GetPrize() => Mine is { WinRank: > 0 and var place } ? GetPrize(place).Content : "";

    /// <summary>What a place brings.</summary>
    public abstract RewardObjs GetPrize(int place);

    // A race is the server's, whatever record the player goes on with.
    public override void Clear() { }

    /// <summary>The place for which somebody gets a prize, or 0.</summary>
    protected abstract int GetWinRank(RaceUser user);

    protected override void TakeStandings(JsonNode data)
    {
        var state = (StateCode)int.Parse(data["state"]?.ToString() ?? $"{(int)StateCode.Start}", CultureInfo.InvariantCulture);
        var users = data["users"].Deserialize(ContestJson.Default.ListRaceUser) ?? Users;
        foreach (var user in users) user.WinRank = GetWinRank(user);
        (stateCode, Users) = (state, users);
        Mine = users.Find(static user => user.IsMine) ?? Mine;
    }

    protected override void Forget()
    {
        base.Forget();
        Users = [];
        Mine = null;
        LastCups.Clear();
        IsInvited = false;
    }
}
