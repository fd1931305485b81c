namespace Game;

/// <summary>Invites to a boat race.</summary>
public sealed class BoatRaceStartWindow : ContestStartWindow
{
    protected override Contest Contest => ActivitiesBoatRace.Instance;
}
