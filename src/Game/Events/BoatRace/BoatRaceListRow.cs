namespace Game;

/// <summary>The lane of a boat. Who arrives sails on out of the picture, and a chest comes in.</summary>
public sealed class BoatRaceListRow : RaceLane
{
    // Places of the boat, from the middle of the lane
    private const float StartX = -280, EndX = 280, WinX = 850;

    protected override Race Race => ActivitiesBoatRace.Instance;
    protected override (Vector2 From, Vector2 To) ChestWay => (new Vector2(725, 0), new Vector2(372, 0));
    protected override AudioKey LeaveSound => AudioKey.Boat_row;
    protected override AudioKey ArriveSound => AudioKey.Boat_arrive;

    protected override void Put(int cups) => Vehicle.Object.Rect!.AnchoredPosition = new Vector2(GetX(cups), 0);

    protected override Tween Go(int cups, float seconds) => Vehicle.Object.Rect!.MoveXTo(GetX(cups), seconds).Ease(Ease.InOutSine);

    private float GetX(int cups) => cups >= Race.Goal ? WinX : StartX + (EndX - StartX) * cups / (Race.Goal - 1);
}
