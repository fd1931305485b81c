namespace Game;

/// <summary>The chest for the first airship of the player's stage.</summary>
public sealed class AirshipRaceChest : RaceChest
{
    protected override Race Race => ActivitiesAirshipRace.Instance;
}
