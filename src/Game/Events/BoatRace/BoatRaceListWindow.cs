namespace Game;

/// <summary>The lake with its five boats, and the chests that wait for the first three.</summary>
public sealed class BoatRaceListWindow : RaceListWindow
{
    protected override Race Race => ActivitiesBoatRace.Instance;
}
