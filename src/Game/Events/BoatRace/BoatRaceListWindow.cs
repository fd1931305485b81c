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
        Frame();
    }

    // It may end in sight. Once the result is handed out, the next race runs, but this picture still shows the old one.
    protected override void Frame()
    {
        if (Race.GetState() == ActivitieState.Finished) TxtGoal.SetKey("txt_race_over");
    }
}
