namespace Game;

/// <summary>The air above somebody's mast. The airship is moored by a line of pennants, which grows as it climbs.</summary>
public sealed class AirshipRaceListRow : RaceLane
{
    // How high the ship is above its mast
    private const float StartHeight = 200, EndHeight = 820, WinHeight = 2000;

    /// <summary>Reaches from the mast up to the ship.</summary>
    public RectTransform Way = null!;

    /// <summary>Marks who is ahead.</summary>
    public SceneObject FirstFlag = null!;

    protected override Race Race => ActivitiesAirshipRace.Instance;
    protected override (Vector2 From, Vector2 To) ChestWay => (new Vector2(0, 1100), new Vector2(0, 620));
    protected override AudioKey LeaveSound => AudioKey.Airship_climb;
    protected override AudioKey ArriveSound => AudioKey.Airship_arrive;

    public override void Advance(RaceUser info)
    {
        base.Advance(info);
        FirstFlag.SetActive(info.Rank == 1);
    }

    protected override void Put(int cups)
    {
        SetHeight(GetHeight(cups));
        FirstFlag.SetActive(Info!.Rank == 1);
    }

    protected override Tween Go(int cups, float seconds) => this.CountTo(Way.Size.Y, GetHeight(cups), seconds, SetHeight).Ease(Ease.InOutSine);

    protected override string Write(int cups) => $"{cups}/{Race.Goal}";

    private void SetHeight(float height) => Way.SetSize(Way.Size with { Y = height });

    private float GetHeight(int cups) => cups >= Race.Goal ? WinHeight : StartHeight + (EndHeight - StartHeight) * cups / (Race.Goal - 1);
}
