namespace Game;

/// <summary>The boat race in the start window of a level.</summary>
public sealed class GameStartBoatRaceList : GameStartRace
{
    protected override Race Race => ActivitiesBoatRace.Instance;
    protected override string Title => Texts.Get("txt_boat_race");
}
