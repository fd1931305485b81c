namespace Game;

/// <summary>Shows the stages of the airship race, and which the player has reached.</summary>
public sealed class AirshipRaceInfoWindow : UIWindowBase
{
    public AirshipRaceStage Stage = null!;

    public override void OnOpen() => Stage.Fill([.. Enumerable.Range(1, ActivitiesAirshipRace.LastStage)], static (row, stage) => row.InitData(stage));
}
