/*
 * Fills the invitation from the player's stage at the time of opening: at stage 2 it speaks of 6 -
 * 2 = 4 ships.
 */
namespace Game;

/// <summary>Invites to the airship race of the player's stage.</summary>
public sealed class AirshipRaceStartWindow : ContestStartWindow
{
    public Text TitleTxt = null!, TxtDesc = null!;

    protected override Contest Contest => ActivitiesAirshipRace.Instance;

    public override void OnOpen()
    {
        base.OnOpen();
        var race = ActivitiesAirshipRace.Instance;
        TitleTxt.Value = race.Title;
        TxtDesc.SetKey("txt_airship_hint", ActivitiesAirshipRace.GetShips(race.Stage));
    }
}
