namespace Game;

/// <summary>The airship race in the start window of a level.</summary>
public sealed class GameStartAirshipRaceList : GameStartRace
{
    protected override Race Race => ActivitiesAirshipRace.Instance;
    protected override string Title => ActivitiesAirshipRace.Instance.GetTitleByLevel("txt_game_start_Gold_Rush");
}
