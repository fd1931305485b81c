/*
 * Writes the goal of the race, 15 won levels, into the invitation once the base window has opened.
 */
namespace Game;

/// <summary>Invites to a boat race.</summary>
public sealed class BoatRaceStartWindow : ContestStartWindow
{
    public Text TxtDesc = null!;

    protected override Contest Contest => ActivitiesBoatRace.Instance;

    public override void OnOpen()
    {
        base.OnOpen();
        TxtDesc.SetKey("txt_boat_race_hint", ActivitiesBoatRace.Instance.Goal);
    }
}
