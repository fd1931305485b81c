namespace Game;

/// <summary>The lake with its five boats, and the chests that wait for the first three.</summary>
public sealed class BoatRaceListWindow : RaceListWindow
{
    public Text TxtGoal = null!;

    protected override Race Race => ActivitiesBoatRace.Instance;

    public override void OnOpen()
    {
        base.OnOpen();
        TxtGoal.SetKey("txt_boat_race_goal", Race.Goal);
    }
}
