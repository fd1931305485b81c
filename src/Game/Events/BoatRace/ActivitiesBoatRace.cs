namespace Game;

/// <summary>Five boats race to fifteen won levels; the first three to arrive get a chest.</summary>
public sealed class ActivitiesBoatRace() : Race("boat", "boatRaceID", "BoatRace")
{
    /// <summary>How many places get a chest.</summary>
    public const int Prizes = 3;

    static ActivitiesBoatRace() => Statics.OnReset(static () => Instance = new());

    public static ActivitiesBoatRace Instance { get; private set; } = new();

    public override int Level => 28;
    public override int Goal => 15;
    public override string Button => "Scenes/Home/Events/BoatRace";
    public override string StartList => "UI/GameStartWindow/BoatRace";
    public override IEnumerable<(int Rank, Func<bool> Show)> PopUps => [(89, Invite)];

    public override string GetWindow(ActivitieState state) => state == ActivitieState.Open ? nameof(BoatRaceStartWindow) : nameof(BoatRaceListWindow);

    public override RewardObjs GetPrize(int place) => ContestPrizeRow.Get($"Boat_{place}").Reward;

    protected override int GetWinRank(RaceUser user) => user.CupNum >= Goal && user.Rank <= Prizes ? user.Rank : 0;
}
