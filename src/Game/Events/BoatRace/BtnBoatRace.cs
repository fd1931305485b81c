namespace Game;

/// <summary>The boat race on the home page.</summary>
public sealed class BtnBoatRace : ContestButton
{
    protected override Contest Contest => ActivitiesBoatRace.Instance;
}
