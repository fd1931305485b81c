namespace Game;

/// <summary>The chest for a place in the boat race.</summary>
public sealed class BoatRaceChest : RaceChest
{
    protected override Race Race => ActivitiesBoatRace.Instance;
}
